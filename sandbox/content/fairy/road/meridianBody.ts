/*
 * Draws a seated figure with glowing lines and points, in a manner that depends on the discipline
 * and the tone. The shapes are fixed paths on a square of 340, and most are given for the left
 * side only, with `both` adding the mirrored right. `meridianBody` stacks the layers from back to
 * front and leaves the lines to `lights`.
 */
import { alpha, darken, lighten, mix, shades, type Tone } from "../../art/color";
import { glow } from "../../art/filters";
import { halo, vertical } from "../../art/gradients";
import { luckyCloud } from "../../art/ornaments";
import { type Picture, picture } from "../../art/picture";
import { circle, ellipse, group, type Markup, path } from "../../art/svg";

const SIDE = 340;
const MIDDLE = SIDE / 2;

/** What a discipline wakes in one who meditates. */
export type Discipline = "flesh" | "breath" | "spirit" | "unknown";

/**
 * The mirror sends x to 340 - x, so 104 lands on 236 and the middle, 170, stays in place. Whatever
 * touches the middle therefore joins its other half without a gap.
 */
const both = (half: Markup): Markup => [half, group({ transform: `translate(${SIDE}) scale(-1 1)` }, half)];

const HEAD = "M170 34C145 34 137 54 139 76C141 98 156 110 170 110S199 98 201 76C203 54 195 34 170 34Z";
const TORSO = "M156 98H184Q186 116 204 121Q236 128 242 152L226 276H114L98 152Q104 128 136 121Q154 116 156 98Z";
/**
 * Half a figure, like the leg, and meant for `both`. The head and the torso are whole outlines.
 */
const ARM =
  "M115 126Q88 134 80 174Q66 214 72 238Q80 256 150 268L164 258Q162 246 146 242Q112 232 106 222Q118 190 120 164Q122 142 115 126Z";
const LEG = "M170 254Q96 254 52 282Q30 300 44 316Q66 330 128 322L186 300Z";

const FACE = "M150 74Q156 79 162 74M170 96Q166 97 164 95";

/** The way of the breath from the throat to the belly, along the arms and round the crossed legs. */
const SPINE = "M170 114V262";
/**
 * Both strokes start on the spine at x 170, at heights 128 and 262, so the mirrored limbs branch
 * from it.
 */
const LIMBS = "M170 128Q118 130 104 160Q84 214 92 232Q108 248 160 256M170 262Q112 268 66 296Q70 314 160 304";
/**
 * Points of the left side only. Those on the middle line are drawn singly in `lights`, since
 * `both` would lay a second one over the first and double its halo.
 */
const POINTS = [
  [104, 160],
  [88, 206],
  [100, 239],
  [130, 251],
  [112, 274],
  [66, 296],
  [118, 309],
] as const;

/**
 * The wide faint stroke goes under the thin bright one and gives it a soft edge. A point's halo is
 * 3.4 times its radius, so the one at the belly, of radius 7, shines out to 23.8.
 */
function lights(color: number): Markup {
  const bright = lighten(color, 0.6);
  const line = (strokeWidth: number, stroke: string) =>
    group({ fill: "none", stroke, strokeWidth, strokeLinecap: "round" }, path(SPINE, {}), both(path(LIMBS, {})));
  const point = (x: number, y: number, radius: number) => [
    circle(x, y, radius * 3.4, { fill: halo(color, 0.9) }),
    circle(x, y, radius, { fill: lighten(color, 0.85) }),
  ];
  return [
    line(6, alpha(color, 0.35)),
    line(1.8, alpha(bright, 0.95)),
    both(POINTS.map(([x, y]) => point(x, y, 3.2))),
    both(path(FACE, { fill: "none", stroke: alpha(bright, 0.8), strokeWidth: 1.8, strokeLinecap: "round" })),
    [point(MIDDLE, 58, 3), point(MIDDLE, 262, 7)],
  ];
}

/** An immortal who sits in meditation, with his meridians alight. */
export function meridianBody(discipline: Discipline, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // An unknown discipline gets a weaker halo, a fainter body and no lights.
  const isKnown = discipline !== "unknown";
  const skin = {
    fill: vertical(mix(light, base, 0.35), mix(base, dark, 0.35), mix(base, dark, 0.75)),
    stroke: darken(dark, 0.35),
    strokeWidth: 2.4,
    strokeLinejoin: "round",
  };
  // Later entries cover earlier ones: the rings of "spirit" lie behind the head, the arms over the
  // legs, and the clouds of "breath" in front of the body. A condition that fails leaves `false`
  // in the list instead of a shape.
  return picture(SIDE, SIDE, () => [
    circle(MIDDLE, 180, MIDDLE, { fill: halo(base, isKnown ? 0.5 : 0.25) }),
    discipline === "spirit" && [
      circle(MIDDLE, 74, 66, { fill: halo(light, 0.5), stroke: alpha(light, 0.8), strokeWidth: 2 }),
      circle(MIDDLE, 74, 58, { fill: "none", stroke: alpha(light, 0.6), strokeWidth: 4, strokeDasharray: "1.5 8" }),
    ],
    group(
      { opacity: isKnown ? 0.92 : 0.6 },
      ellipse(MIDDLE, 24, 15, 13, skin),
      path(TORSO, skin),
      path(HEAD, skin),
      both(path(LEG, skin)),
      both(path(ARM, skin)),
    ),
    discipline === "breath" &&
      both([
        luckyCloud(66, 112, 74, alpha(light, 0.55), alpha(light, 0.9)),
        luckyCloud(36, 236, 56, alpha(light, 0.45), alpha(light, 0.8)),
      ]),
    isKnown && glow(base, 3, lights(light)),
  ]);
}
