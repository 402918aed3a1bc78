/*
 * Draws two round pictures for a world: the portal through which it is seen, and the dial with its
 * three ways. Both take their colours from the world's tone and use its icon as a sign, and both
 * list their shapes from back to front, so that later ones cover the edges of earlier ones. The
 * dial's sectors lie the same for each world.
 */
import { DIAL_SIZE, PORTAL_SIZE } from "@/pve/timePlay/timeArt";
import { alpha, darken, shades, type Tone, WHITE } from "../art/color";
import { halo, metal, radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { glints, luckyCloud, rays } from "../art/ornaments";
import { type Picture, picture, place } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { circle, clipped, type Paint, path, polar } from "../art/svg";
import { text } from "../art/text";

/** What tells the three worlds behind the door apart. */
export interface WorldLook {
  icon: string;
  tone: Tone;
  mood: Mood;
}

/** A round gate in the clouds, through which its world is seen. */
export function portal({ icon, tone, mood }: WorldLook): Picture {
  const { light, base } = shades(tone);
  const middle = PORTAL_SIZE / 2;
  // This radius, the clouds and the badge at the top are fixed numbers. Another PORTAL_SIZE moves
  // the centre and widens the glow, but leaves these as they are.
  const radius = 112;
  // The gold ring lies on the radius of the clip and is 9 wide, so it hides the cut edge of the
  // landscape.
  const ring = (distance: number, stroke: Paint, strokeWidth: number) =>
    circle(middle, middle, distance, { fill: "none", stroke, strokeWidth });
  return picture(PORTAL_SIZE, PORTAL_SIZE, () => [
    circle(middle, middle, middle, { fill: halo(base, 0.8) }),
    rays(middle, middle, middle - 6, light, 24),
    clipped(
      circle(middle, middle, radius, {}),
      place(backdrop(mood, { width: 2 * radius, height: 2 * radius, pagoda: false }), middle, middle),
    ),
    ring(radius, metal("gold"), 9),
    ring(radius + 12, alpha(light, 0.7), 2),
    luckyCloud(66, 236, -110, vertical(WHITE, light), base),
    luckyCloud(236, 240, 110, vertical(WHITE, light), base),
    circle(middle, 38, 26, { fill: base, stroke: metal("gold"), strokeWidth: 4 }),
    emblem(icon, middle, 38, 34, "gold"),
  ]);
}

const MIDDLE = DIAL_SIZE / 2;
const RADIUS = 218;

/** Where each sector begins and ends, clockwise from the top. */
const SECTORS = [
  { from: 288.5, to: 429.5, icon: "pagoda", label: "时空营地", across: 0, down: -128 },
  { from: 180.5, to: 288.5, icon: "tiger-head", label: "时兽讨伐", across: -112, down: 62 },
  { from: 69.5, to: 180.5, icon: "crossed-swords", label: "时空决战", across: 112, down: 62 },
] as const;

/** A dial with the three ways into a world. */
export function dial({ icon, tone }: WorldLook): Picture {
  const { light, base, dark } = shades(tone);
  return picture(DIAL_SIZE, DIAL_SIZE, () => [
    circle(MIDDLE, MIDDLE, 228, { fill: halo(base, 0.55) }),
    SECTORS.map(({ from, to, icon: sign, label, across, down }, index) => {
      // The first sector ends at 429.5, which is 69.5 after a full turn, so its end stays greater
      // than its start. The three span 141, 108 and 111 degrees; each must stay under 180, because
      // the arc is drawn with the large-arc flag at 0.
      const [x1, y1] = polar(MIDDLE, MIDDLE, RADIUS, from);
      const [x2, y2] = polar(MIDDLE, MIDDLE, RADIUS, to);
      // Each sector is darker than the one before it: the upper colour is darkened by 0, 0.15 and
      // 0.3, the lower by 0.35, 0.45 and 0.55.
      const fill = vertical(darken(base, 0.15 * index), darken(dark, 0.35 + 0.1 * index));
      return [
        path(`M${MIDDLE} ${MIDDLE} L${x1} ${y1} A${RADIUS} ${RADIUS} 0 0 1 ${x2} ${y2}Z`, {
          fill,
          stroke: metal("gold"),
          strokeWidth: 4,
        }),
        emblem(sign, MIDDLE + across, MIDDLE + down - 14, 74, "gold"),
        text(label, MIDDLE + across, MIDDLE + down + 38, {
          size: 21,
          fill: "#fff4d0",
          stroke: "#1a1420",
          strokeWidth: 4,
        }),
      ];
    }),
    glints(DIAL_SIZE, DIAL_SIZE, 18, light, icon),
    circle(MIDDLE, MIDDLE, 46, { fill: radial(base, darken(dark, 0.5)), stroke: metal("gold"), strokeWidth: 5 }),
    emblem(icon, MIDDLE, MIDDLE, 58, tone),
  ]);
}
