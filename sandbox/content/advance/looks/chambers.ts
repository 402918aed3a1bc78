/*
 * Paints three rooms as still backgrounds of one size. Each room lists its shapes from back to
 * front and passes them to chamber, which lays a common shade over them and makes the picture.
 * Shapes for the left half go through bothSides, which adds their mirror image, and the shared
 * measures keep floors and middles in the same place from room to room.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, lighten, mix } from "../../art/color";
import { halo, horizontal, vertical } from "../../art/gradients";
import { glints } from "../../art/ornaments";
import { atResolution, type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, type Markup, path, rect, times } from "../../art/svg";
import { text } from "../../art/text";

// The rooms in which the player's dress and arms are kept. Text and panels lie on their lower halves.

export const [WIDTH, HEIGHT] = [540, 756];
export const MIDDLE = WIDTH / 2;
/**
 * The height at which wall meets ground, measured from the top; 286 of the 756 units remain below
 * it.
 */
export const FLOOR = 470;

/**
 * The shade is drawn last so that it dims the whole room: faint at the top, 0.35 at half height,
 * and 0.8 at the bottom, where text has to stay readable.
 */
export function chamber(...drawing: Markup[]): Picture {
  const shade = vertical(alpha(colors.bar, 0.1), [0.5, alpha(colors.bar, 0.35)], alpha(colors.bar, 0.8));
  return atResolution(
    picture(WIDTH, HEIGHT, () => [drawing, rect(0, 0, WIDTH, HEIGHT, { fill: shade })]),
    1.5,
  );
}

/**
 * Maps x to 540 - x, so a lantern at 128 gets a twin at 412. Lettering would come out reversed and
 * must be drawn outside.
 */
export const bothSides = (...content: Markup[]): Markup => [
  content,
  group({ transform: `translate(${WIDTH} 0) scale(-1 1)` }, content),
];

/** A dressing room: a moon window, gauze curtains and lanterns. */
export function boudoir(): Picture {
  const [wall, wood, silk, lamp] = [0x5a2a4e, 0x3a1530, 0xd06a98, 0xffc27a];
  // Four overlapping folds gather as if tied back and then widen again. The last one, with x = 81,
  // reaches 105 at the top, about 24 at height 330 and 55 at the floor. Later folds take more of
  // the wall's colour, from 0.2 up to 0.65.
  const folds = times(4, (index) => {
    const x = index * 27;
    const fold = `M${x - 10} 0H${x + 24}Q${x + 8} 200 ${x * 0.35 - 4} 330Q${x * 0.5 + 2} 420 ${x * 0.8 - 10} ${FLOOR}H${x * 0.2 - 40}V0Z`;
    return path(fold, { fill: alpha(mix(silk, wall, 0.2 + 0.15 * index), 0.55) });
  });
  // The height given is where the cord ends; the lamp's middle hangs 20 lower. The two wooden bars
  // come last, to cover the top and bottom of the glowing oval.
  const lantern = (x: number, y: number) => [
    path(`M${x} 0V${y}`, { fill: "none", stroke: darken(wood, 0.3), strokeWidth: 2 }),
    circle(x, y + 20, 70, { fill: halo(lamp, 0.55) }),
    ellipse(x, y + 20, 19, 23, { fill: vertical(lighten(lamp, 0.4), lamp, 0xd8603c) }),
    rect(x - 11, y - 5, 22, 5, { fill: wood, rx: 2 }),
    rect(x - 11, y + 40, 22, 5, { fill: wood, rx: 2 }),
  ];
  // The wooden disc is 12 wider than the sky drawn on it, which leaves the window's frame. The
  // moon's halo reaches beyond the sky and so lights a part of that frame too.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(wall, 0.3), [0.6, wall], darken(wall, 0.45)) }),
    circle(MIDDLE, 200, 196, { fill: wood }),
    circle(MIDDLE, 200, 184, { fill: vertical(0x33306e, 0xb878a8, 0xffc9a8) }),
    circle(MIDDLE + 66, 116, 34, { fill: 0xfff3d8 }),
    circle(MIDDLE + 66, 116, 100, { fill: halo(0xfff3d8, 0.5) }),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, { fill: vertical(mix(wood, silk, 0.25), darken(wood, 0.4)) }),
    ellipse(MIDDLE, FLOOR + 10, 230, 40, { fill: alpha(silk, 0.3) }),
    bothSides(folds, lantern(128, 56)),
  );
}

/** The tomb of swords: blades of the fallen in the ground, under a shaft of light. */
export function swordTomb(): Picture {
  const [stone, steel, light] = [0x1d3440, 0x6f93a6, 0xa6f0ff];
  // The origin is the point where the blade enters the ground, so turning leans the sword without
  // moving its foot. Steel takes the lower 0.66 of the height, then come guard, handle and pommel.
  // A higher nearness gives more steel and less stone in the colour.
  const blade = (x: number, y: number, height: number, turn: number, nearness: number) => {
    const color = mix(stone, steel, nearness);
    return group(
      { transform: `translate(${x} ${y}) rotate(${turn})` },
      path(`M-6 0V${-height * 0.66}H6V0Z`, { fill: horizontal(lighten(color, 0.25), color, darken(color, 0.3)) }),
      rect(-19, -height * 0.7, 38, 6, { fill: darken(color, 0.2), rx: 3 }),
      rect(-3.5, -height, 7, height * 0.3, { fill: darken(color, 0.45) }),
      circle(0, -height, 6, { fill: color }),
    );
  };
  // The scatter comes from sines of index and height instead of random numbers, so the same tomb
  // is drawn each time. Swords shift by up to 13 units and lean by up to 16 degrees. The factor
  // grows from 0.6 in the middle towards 1.1 at the edges: with a height of 200, from 120 towards
  // 220, which leaves the shaft of light open.
  const row = (count: number, y: number, height: number, nearness: number) =>
    times(count, (index) => {
      const x = ((index + 0.5) / count) * WIDTH + 13 * Math.sin(index * 5 + y);
      const fromMiddle = Math.abs(x - MIDDLE) / MIDDLE;
      return blade(x, y, height * (0.6 + 0.5 * fromMiddle), 16 * Math.sin(index * 3.1 + y), nearness);
    });
  // The far row stands at 420 and is drawn before the mound, which rises to 395 in the middle and
  // buries the feet there. The near row follows the mound and stands in front of it.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, { fill: vertical(darken(stone, 0.6), [0.55, stone], darken(stone, 0.5)) }),
    path(`M${MIDDLE - 60} 0H${MIDDLE + 60}L${MIDDLE + 220} ${FLOOR}H${MIDDLE - 220}Z`, {
      fill: vertical(alpha(light, 0.5), alpha(light, 0.05)),
    }),
    row(13, FLOOR - 50, 130, 0.25),
    path(`M0 ${FLOOR - 40}Q${MIDDLE} ${FLOOR - 110} ${WIDTH} ${FLOOR - 40}V${HEIGHT}H0Z`, {
      fill: vertical(mix(stone, steel, 0.2), darken(stone, 0.4)),
    }),
    row(8, FLOOR + 10, 200, 0.55),
    glints(WIDTH, FLOOR, 22, light, "tomb"),
  );
}

/** Where the stage's doors begin: their names hang there, below the swords that masks are shown with. */
const LINTEL = 236;

/** A stage for masked plays, with the doors by which the players come and go, and a board for the mask's name. */
export function maskStage(): Picture {
  const [lacquer, gold, jade, night] = [0xa82c2c, 0xe8b04c, 0x1f7a70, 0x2a1638];
  const pillar = [
    rect(6, 40, 40, FLOOR - 40, {
      fill: horizontal(darken(lacquer, 0.5), lighten(lacquer, 0.12), darken(lacquer, 0.45)),
    }),
    rect(0, FLOOR - 4, 52, 26, { fill: vertical(0xe8dcc8, 0x8a7c70), rx: 6 }),
  ];
  // Everything centres on x = 128, where the name is written later. Four folds of 19 fill the span
  // from 90 to 166 that the gold lines cross, and the name board ends 2 units above the lintel.
  const door = [
    rect(84, LINTEL, 88, FLOOR - LINTEL, { fill: darken(lacquer, 0.55) }),
    times(4, (fold) =>
      rect(90 + fold * 19, LINTEL + 6, 19, FLOOR - LINTEL - 6, {
        fill: horizontal(lighten(jade, 0.16), jade, darken(jade, 0.4)),
      }),
    ),
    path(`M90 ${FLOOR - 26}H166M90 ${FLOOR - 20}H166M90 ${LINTEL + 12}H166`, {
      fill: "none",
      stroke: gold,
      strokeWidth: 3,
    }),
    circle(128, 330, 25, { fill: "none", stroke: gold, strokeWidth: 3 }),
    circle(128, 330, 15, { fill: gold }),
    rect(92, LINTEL - 34, 72, 32, { fill: night, stroke: gold, strokeWidth: 3, rx: 3 }),
  ];
  const lamp = [
    path("M160 50V84", { fill: "none", stroke: gold, strokeWidth: 2 }),
    circle(160, 106, 64, { fill: halo(0xffb05c, 0.6) }),
    ellipse(160, 106, 23, 20, { fill: vertical(0xff8a5c, 0xd8382c) }),
    [84, 123].map((y) => rect(149, y, 22, 5, { fill: gold, rx: 2 })),
    path("M154 128v16M160 128v20M166 128v16", { stroke: gold, strokeWidth: 2 }),
  ];
  // Nine pieces of 60 make up the full width of 540; a new width needs another count.
  const fret = times(9, (index) =>
    path(`M${index * 60} 52h60v22h-12v-10h-10v18h-16v-18h-10v10h-12Z`, {
      fill: "none",
      stroke: gold,
      strokeWidth: 3,
    }),
  );
  // The door names are written after bothSides and apart from it, since mirroring would reverse
  // the characters; 218 is the middle of their boards. On the beam, the inner plaque ends at 172
  // and the central board begins at 184, so a wider board would soon run into the plaques.
  return chamber(
    rect(0, 0, WIDTH, HEIGHT, {
      fill: vertical(darken(night, 0.2), [0.6, mix(night, lacquer, 0.45)], darken(night, 0.4)),
    }),
    circle(MIDDLE, 230, 250, { fill: halo(gold, 0.7) }),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, { fill: vertical(0x7a4626, 0x2c160e) }),
    ellipse(MIDDLE, FLOOR + 34, 200, 30, { fill: alpha(lacquer, 0.7), stroke: gold, strokeWidth: 3 }),
    bothSides(door, lamp, pillar),
    text("出将", 128, LINTEL - 18, { size: 23, font: "heavySerif", fill: gold }),
    text("入相", WIDTH - 128, LINTEL - 18, { size: 23, font: "heavySerif", fill: gold }),
    fret,
    rect(0, 0, WIDTH, 50, { fill: vertical(lighten(jade, 0.1), darken(jade, 0.35)) }),
    bothSides(
      times(2, (index) =>
        rect(index * 90 + 8, 10, 74, 28, {
          fill: index % 2 ? 0x2c4a9c : lacquer,
          stroke: gold,
          strokeWidth: 3,
          rx: 14,
        }),
      ),
    ),
    rect(MIDDLE - 86, 3, 172, 42, { fill: darken(night, 0.4), stroke: gold, strokeWidth: 3, rx: 5 }),
    rect(0, 47, WIDTH, 5, { fill: gold }),
  );
}
