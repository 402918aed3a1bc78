/*
 * Draws the login screens' lettered and ornamental pieces: a name plate, gold buttons with moving
 * glints, server state tags, an age notice, a lotus and the game's logo. The plate and the buttons
 * take their outline from cartouche, which returns path data rather than a drawing, so one outline
 * can serve several layers. shiningButton and stateTag are factories that callers give their
 * words, while the others are finished pictures. Within each picture, later entries lie on top.
 */
import { colors } from "@/widgets/theme/tokens";
import { alpha, darken, shades, type Tone, WHITE } from "../art/color";
import { FULL_TURN } from "../art/effects/animate";
import { glow, shadow } from "../art/filters";
import { halo, horizontal, metal, vertical } from "../art/gradients";
import { glint, luckyCloud } from "../art/ornaments";
import { type Picture, picture } from "../art/picture";
import { raisedText } from "../art/recipes/lettering";
import { ellipse, group, path, rect, times } from "../art/svg";
import { text } from "../art/text";

/** A long tablet with pointed, bracketed ends around the middle of a picture. */
function cartouche(width: number, height: number, insetX: number, insetY: number): string {
  const [left, right, top, bottom, middle] = [insetX, width - insetX, insetY, height - insetY, height / 2];
  const reach = (bottom - top) * 0.45;
  // Traces one pointed end from the edge it starts on to the opposite one. Inward is -1 on the
  // right and 1 on the left. On the plate, 400 by 58 with insets of 2, the reach is 24.3, so the
  // right end leaves the top edge at 373.7, narrows to a waist at 387.8 and comes to its point at
  // 398, 29.
  const end = (x: number, inward: number, from: number, to: number) => {
    const [shoulder, waist] = [x + inward * reach, x + inward * reach * 0.42];
    const [upper, lower] = [from + (middle - from) * 0.5, to + (middle - to) * 0.5];
    return `L${shoulder} ${from}Q${waist} ${from} ${waist} ${upper}Q${waist - inward * 2} ${(upper + middle) / 2} ${x} ${middle}Q${waist - inward * 2} ${(lower + middle) / 2} ${waist} ${lower}Q${waist} ${to} ${shoulder} ${to}`;
  };
  // The outline runs clockwise, so the right end goes from top to bottom and the left from bottom
  // to top. Swapping either pair would make the path cross itself.
  return `M${width / 2} ${top}${end(right, -1, top, bottom)}${end(left, 1, bottom, top)}Z`;
}

/** Behind the chosen server and the name field. */
export const plate = picture(400, 58, () => [
  path(cartouche(400, 58, 2, 2), { fill: alpha(colors.well, 0.78), stroke: metal("gold"), strokeWidth: 1.6 }),
  path(cartouche(400, 58, 9, 6), { fill: "none", stroke: alpha(colors.goldLight, 0.2) }),
]);

const BUTTON = { width: 300, height: 84 };
const SHINE_PERIOD = 6;
const SHINE_FRAMES = 8;
const GLINTS = [
  [62, 15],
  [244, 68],
  [206, 14],
] as const;

/** A large gold button, and its glints as `<art>_1` and so on. They loop after six frames and after eight. */
export function shiningButton(art: string, words: string): Record<string, Picture> {
  const { width, height } = BUTTON;
  const outline = cartouche(width, height, 14, 11);
  const style = { size: 31, font: "heavySerif", spacing: 6 } as const;
  // The words are drawn twice, a pale copy 1.5 lower and then the dark one, which makes them look
  // pressed into the gold.
  const plaque = picture(width, height, () => [
    glow(alpha(0xffc860, 0.7), 8, path(outline, { fill: colors.gold })),
    path(outline, { fill: vertical(0xfff6d2, 0xf5cb68, 0xd98f24), stroke: 0x7a4a10, strokeWidth: 2 }),
    path(cartouche(width, height, 22, 15.5), { fill: "none", stroke: alpha(0xfffbe6, 0.85), strokeWidth: 1.2 }),
    [1, -1].map((side) => luckyCloud(width / 2 + side * 98, 45, side * 34, alpha(0xfff6d2, 0.55), 0xb87a22)),
    text(words, width / 2, 42, { ...style, fill: alpha(WHITE, 0.6) }),
    text(words, width / 2, 40.5, { ...style, fill: colors.textOnGold }),
  ]);
  // The glints are a third of a turn apart, so they don't swell together. Their size swings
  // between 4 and 10; at time 0 they measure 7, about 9.6 and about 4.4.
  const shine = (time: number) =>
    picture(width, height, () =>
      GLINTS.map(([x, y], index) => glint(x, y, 7 + 3 * Math.sin(FULL_TURN * (time + index / GLINTS.length)))),
    );
  // The first six frames step through one period. For indexes 6 and 7 the time is capped at 1 and
  // wraps to 0, so they repeat the first frame, and a loop of either length returns to its start
  // without a jump.
  const frames = times(SHINE_FRAMES, (index) => shine(Math.min(index / SHINE_PERIOD, 1) % 1));
  // The plaque carries no glints, and the frames hold nothing else, so they are meant to be laid
  // over it. Their numbering starts at 1 and ends at 8.
  return { [art]: plaque, ...Object.fromEntries(frames.map((drawing, index) => [`${art}_${index + 1}`, drawing])) };
}

/** A server's state. */
export function stateTag(words: string, tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  return picture(50, 26, () => [
    rect(1, 1, 48, 24, { rx: 12, fill: vertical(darken(base, 0.1), dark), stroke: alpha(light, 0.7) }),
    text(words, 25, 12.5, { size: 14, fill: WHITE }),
  ]);
}

export const ageRating = picture(52, 66, () => [
  rect(1, 1, 50, 64, { rx: 7, fill: alpha(colors.well, 0.7), stroke: metal("gold"), strokeWidth: 1.4 }),
  rect(5, 5, 42, 38, { rx: 4, fill: metal("gold") }),
  text("16+", 26, 23, { size: 21, font: "heavy", fill: colors.textOnGold }),
  text("适龄提示", 26, 53, { size: 11, fill: colors.text }),
]);

/**
 * The petals turn about a point near their base. The widest pair comes first and the upright petal
 * last, so the flower closes towards the front.
 */
export const lotus = picture(40, 34, () => [
  ellipse(20, 19, 20, 15, { fill: halo(0xffd0dc, 0.7) }),
  [-68, 68, -34, 34, 0].map((turn) =>
    path("M20 27Q10 17 20 6Q30 17 20 27Z", {
      transform: `rotate(${turn} 20 26)`,
      fill: vertical(0xff8fb4, 0xfff4f6),
      stroke: 0xa83c68,
      strokeWidth: 0.7,
    }),
  ),
]);

/** Each character of the title, with its place and size. */
const TITLE = [
  ["云", 78, 82, 112],
  ["岫", 176, 104, 92],
  ["长", 266, 78, 96],
  ["歌", 364, 100, 112],
] as const;

const rule = (x: number, from: number, to: number) =>
  rect(x, 182, 64, 1.4, { fill: horizontal(alpha(colors.goldLight, from), alpha(colors.goldLight, to)) });

/**
 * The clouds come before the title so that the characters stand in front of them. The two
 * characters of the red seal are set one below the other, at y = 107 and 131.
 */
export const logo = picture(470, 204, () => [
  ellipse(235, 96, 235, 96, { fill: halo(0x8fc4ff, 0.4) }),
  group(
    { opacity: 0.9 },
    luckyCloud(72, 146, -104, vertical(0xe4f4ff, 0x6f9fd0), 0x27497c),
    luckyCloud(352, 36, 92, vertical(0xe4f4ff, 0x6f9fd0), 0x27497c),
  ),
  shadow(
    4,
    TITLE.map(([character, x, y, size]) => raisedText(character, x, y, "gold", { size, font: "heavySerif" })),
  ),
  rect(428, 92, 28, 56, { rx: 5, fill: vertical(0xd8402f, 0x9c1f1c), stroke: 0xffd9a8 }),
  [..."问仙"].map((character, index) =>
    text(character, 442, 107 + index * 24, { size: 21, font: "heavySerif", fill: 0xfff2dc }),
  ),
  glint(112, 42, 14),
  glint(398, 66, 10),
  rule(42, 0, 1),
  rule(364, 1, 0),
  text("一念入云深 · 万里踏歌行", 235, 182, { size: 17, font: "serif", spacing: 4, fill: colors.goldLight }),
]);
