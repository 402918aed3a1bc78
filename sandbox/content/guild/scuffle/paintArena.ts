/*
 * Paints the arena's ground as one layered picture, from the fire at the bottom to a soft light on
 * top. Positions come from the arena rules, so seats and banners follow the bosses and birth
 * places when those move. Small motifs are drawn round their own origin and placed by a `Loop`,
 * while the floor, its joints and the seats are drawn directly.
 */
import { ARENA, ARENA_BOSSES, BIRTHS, MIDDLE } from "@/guild/scuffle/arena";
import { alpha, darken, lighten, mix } from "../../art/color";
import { halo, radial, vertical } from "../../art/gradients";
import { atResolution, type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, type Markup, path, polar, rect, times } from "../../art/svg";
import { Loop, level, type Motif } from "../../world/maps/paint/brush";
import { rock } from "../../world/maps/paint/landmarks";
import { groundShadow } from "../../world/maps/paint/plants";

const STONE = { light: 0xe0b088, base: 0xb47c5c, dark: 0x5c3430 };
const LAVA = { deep: 0x6a1410, bright: 0xff8a2c };
const BRONZE = 0xd8a04c;
/**
 * Half the width and half the height of the floor's ellipse, so the floor spans 1400 by 1280. The
 * rim, the bronze ring and the brazier positions are all derived from it.
 */
const FLOOR = { x: 700, y: 640 };
/** The colours of the birth places, round the edge. */
const HUES = [0x3f97ee, 0xe8504a, 0x3dd09a, 0xf0b040, 0xb04cff, 0xff7ab0, 0x5ad0e6, 0xd8d8e8];

/**
 * The origin lies at the foot and the parts rise into negative y, so placing the motif sets where
 * it stands. The flame comes last to cover the bowl's rim.
 */
const brazier: Motif = () => [
  groundShadow(26, 0.4),
  circle(0, -52, 60, { fill: halo(LAVA.bright, 0.45) }),
  path("M-7 0L-4-30H4L7 0Z", { fill: darken(BRONZE, 0.45) }),
  path("M-22-42H22L13-26H-13Z", { fill: vertical(lighten(BRONZE, 0.2), darken(BRONZE, 0.4)) }),
  path("M-15-43Q-20-62-4-82Q-2-68 6-70Q12-78 9-88Q26-62 15-43Z", { fill: vertical(0xffe07a, LAVA.bright) }),
];

/**
 * Takes the colour first and returns the motif, because `loop.put` is handed a motif and each
 * birth place needs its own banner colour.
 */
const spear =
  (color: number): Motif =>
  () => [
    groundShadow(16, 0.35),
    rect(-2.5, -124, 5, 126, { fill: darken(BRONZE, 0.35) }),
    path("M-7-122L0-148L7-122Z", { fill: 0xe8eef6 }),
    path("M3-116L48-104L30-92L44-74L3-66Z", { fill: vertical(lighten(color, 0.2), darken(color, 0.25)) }),
  ];

/** Cracked flagstones in rings, which grow wider outwards. */
function flagstones(): Markup {
  const joint = { fill: "none", stroke: alpha(STONE.dark, 0.4), strokeWidth: 3 };
  // The shares are 0.18 apart, the same step by which the joints reach outwards, so each joint
  // ends on the next ring. The last set ends at 1.02 of 600, or 612. Stretched by 1.1 across, that
  // is about 673, still inside the floor's 700 by 640.
  const rings = [0.3, 0.48, 0.66, 0.84];
  return rings.map((share, ring) => [
    circle(0, 0, 600 * share, joint),
    times(12 + 6 * ring, (index) => {
      // Rings hold 12, 18, 24 and 30 joints, and each ring starts 9 degrees further round. In the
      // second ring the joints stand 20 degrees apart, beginning at 9.
      const degrees = (index * 360) / (12 + 6 * ring) + ring * 9;
      const [x1, y1] = polar(0, 0, 600 * share, degrees);
      const [x2, y2] = polar(0, 0, 600 * (share + 0.18), degrees);
      return path(`M${x1} ${y1}L${x2} ${y2}`, joint);
    }),
  ]);
}

/**
 * The vertical scale of 0.62 flattens the circles so that they seem to lie on the ground. The
 * eight marks turn in steps of 45 degrees with their tips 24 inside the edge: for radius 84 the
 * tip is at -60 and its base at -42. A radius below 24 would put the tips past the centre.
 */
const seat = (x: number, y: number, radius: number, color: number): Markup =>
  group({ transform: `translate(${x} ${y}) scale(1 0.62)` }, [
    circle(0, 0, radius, { fill: alpha(color, 0.22), stroke: BRONZE, strokeWidth: 6 }),
    circle(0, 0, radius - 18, { fill: "none", stroke: alpha(color, 0.8), strokeWidth: 5 }),
    times(8, (index) =>
      path(`M0 ${24 - radius}l9 18h-18Z`, { fill: alpha(color, 0.85), transform: `rotate(${index * 45})` }),
    ),
  ]);

/** A round of red stone in a sea of fire, with a place for each guild along its edge. */
export function paintArena(): Picture {
  const { width, height } = ARENA;
  const { x, y } = MIDDLE;
  const loop = new Loop(width, "guildScuffle");
  // A unit circle gives the direction, then each axis is stretched by its own radius less 14. The
  // foot thus lands at 686 across or 626 down, on the bronze ring drawn 16 inside the edge.
  const onRim = (degrees: number, motif: Motif, scale = 1) => {
    const [across, along] = polar(0, 0, 1, degrees);
    return loop.put(x + across * (FLOOR.x - 14), y + along * (FLOOR.y - 14), motif, scale);
  };
  const ember: Motif = (dice) =>
    ellipse(0, 0, dice(30, 120), dice(6, 18), { fill: alpha(mix(LAVA.bright, 0xffe07a, dice(0, 0.7)), 0.55) });
  // Later shapes cover earlier ones, so the order matters. Embers and rocks lie under the floor,
  // which hides those that fall within it. Two darker ellipses, 46 and 22 lower, show below the
  // floor as its thickness. Seats come after the flagstones, and banners and braziers after the
  // seats. Sixteen braziers at 22.5 degrees close the full round. A birth place beyond the eight
  // hues falls back to bronze.
  const drawing = picture(width, height, () => [
    rect(0, 0, width, height, { fill: radial(LAVA.bright, [0.75, 0xc83c1c], LAVA.deep) }),
    loop.paint(loop.scatter(90, level(0), level(height), ember)),
    loop.paint(loop.scatter(26, level(30), level(height), rock({ light: 0x8a5a54, base: 0x54343c, dark: 0x24161c }))),
    ellipse(x, y + 46, FLOOR.x + 8, FLOOR.y, { fill: darken(STONE.dark, 0.45) }),
    ellipse(x, y + 22, FLOOR.x + 4, FLOOR.y, { fill: STONE.dark }),
    ellipse(x, y, FLOOR.x, FLOOR.y, { fill: radial(STONE.light, [0.7, STONE.base], darken(STONE.base, 0.25)) }),
    group({ transform: `translate(${x} ${y}) scale(1.1 1)` }, flagstones()),
    ellipse(x, y, FLOOR.x - 16, FLOOR.y - 16, { fill: "none", stroke: BRONZE, strokeWidth: 8 }),
    ellipse(x, y, 420, 380, { fill: "none", stroke: alpha(BRONZE, 0.7), strokeWidth: 6 }),
    ARENA_BOSSES.map((boss) => seat(boss.x, boss.y, boss.isMain ? 150 : 108, boss.isMain ? 0xd8301c : 0x2f6a8c)),
    BIRTHS.map((birth, index) => seat(birth.x, birth.y, 84, HUES[index] ?? BRONZE)),
    loop.paint(
      BIRTHS.map((birth, index) => loop.put(birth.x + 66, birth.y - 26, spear(HUES[index] ?? BRONZE), 0.95)),
      times(16, (index) => onRim(index * 22.5, brazier, 1.1)),
    ),
    ellipse(x, y, 300, 260, { fill: halo(0xffd08a, 0.3) }),
  ]);
  return atResolution(drawing, 1);
}
