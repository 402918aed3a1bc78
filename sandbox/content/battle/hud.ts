/*
 * Draws what the screen of a fight shows around a boss: the layers of the life bar, labels,
 * titles, warnings and the red border, together with their texts. Small helpers draw one item of a
 * kind, and lists of words and tones are turned into numbered frames. The position in a list
 * therefore decides the name of a frame. The larger pictures are built once at load and placed
 * into the sheets at the end.
 */
import { HP_BAR } from "@/battle/hud/hudArt";
import { SCREENS_GROUP } from "@/engine/resources/formats";
import { colors } from "@/widgets/theme/tokens";
import { alpha, mix, shades, type Tone, WHITE } from "../art/color";
import { blur } from "../art/filters";
import { fadingEnds, horizontal, metal, radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { atResolution, nineSlice, type Picture, picture } from "../art/picture";
import { raisedText } from "../art/recipes/lettering";
import { circle, group, path, polar, polygon, rect, star, times } from "../art/svg";
import { text } from "../art/text";
import { defineContent } from "../build/defineContent";

const DANGER = 0xff3324;
/** From the last layer upwards. */
const LAYER_TONES: Tone[] = ["red", "orange", "green", "blue", "violet"];
/**
 * The order is the numbering: the first entry becomes `hp_lab_1`. Add new ones at the end, since
 * one put in between renames those that follow.
 */
const WEAKNESSES: [string, Tone][] = [
  ["畏火", "red"],
  ["畏冰", "blue"],
  ["畏雷", "violet"],
  ["畏毒", "green"],
];
/**
 * Numbered from 1 by position as well, up to `hp_title_5`. A tone may occur twice, as it plays no
 * part in the name.
 */
const TITLES: [string, Tone][] = [
  ["精英", "blue"],
  ["首领", "orange"],
  ["魔王", "red"],
  ["妖王", "violet"],
  ["天魔", "red"],
];

function layer(tone: Tone): Picture {
  const { light, base, dark } = shades(tone);
  // The stops at 0.45 and 0.55 lie close together, which draws a visible step across the middle,
  // like light on a glossy bar.
  const fill = vertical(mix(light, base, 0.35), [0.45, base], [0.55, mix(base, dark, 0.18)], mix(base, dark, 0.45));
  return nineSlice(
    picture(16, HP_BAR.height, () => rect(0, 0, 16, HP_BAR.height, { rx: 3, fill })),
    0,
    5,
  );
}

/**
 * The plate is inset by 1 and 2 so that its rim, half of which falls outside the rectangle, is not
 * cut off.
 */
function tag(word: string, tone: Tone): Picture {
  const { light, dark } = shades(tone);
  return picture(40, 26, () => [
    rect(1, 2, 38, 22, { rx: 6, fill: dark, stroke: metal(tone), strokeWidth: 1.5 }),
    text(word, 20, 13, { size: 15, fill: light }),
  ]);
}

/** The labels of the weaknesses, from kind 1 on. */
export const WEAKNESS_TAGS = WEAKNESSES.map(([word, tone]) => tag(word, tone));

const rim = { stroke: metal("gold"), strokeWidth: 2 };

const well = picture(374, 30, () => [
  path("M1 1H360L372 15L360 29H1Z", { fill: alpha(colors.well, 0.88), ...rim, strokeLinejoin: "round" }),
  star(365, 15, 4, 2.2, 4, { fill: colors.goldLight }),
]);

/**
 * The star's points differ little in depth, 38 against 33, and so form a toothed edge. The disc of
 * 33.5 just covers the inner corners.
 */
const headGround = picture(76, 76, () => [
  star(38, 38, 38, 33, 16, { fill: metal("gold"), stroke: colors.goldDark, strokeWidth: 0.6 }),
  circle(38, 38, 33.5, { fill: radial(0x7a2420, 0x2a0c0c), ...rim }),
]);

/**
 * The dashes are fitted to their circle: its girth is 2π · 58, about 364.4, and twelve times 20 +
 * 10.4 is 364.8. So twelve dashes close almost without a seam, matching the twelve wedges. A new
 * radius needs new dashes.
 */
const warningBack = picture(160, 160, () => [
  circle(80, 80, 77, { fill: radial([0.2, alpha(DANGER, 0.14)], [0.8, alpha(DANGER, 0.34)], alpha(DANGER, 0.62)) }),
  group(
    { fill: "none", stroke: 0xff5a3c },
    circle(80, 80, 77, { strokeWidth: 3 }),
    circle(80, 80, 58, { strokeWidth: 2, strokeDasharray: "20 10.4" }),
    star(80, 80, 56, 32, 6, { strokeWidth: 1.4, opacity: 0.8 }),
  ),
  times(12, (index) => {
    // A wedge is 8 degrees wide at distance 74 and comes to a point at 62, so it points to the
    // centre.
    const at = (distance: number, turn: number) => polar(80, 80, distance, index * 30 + turn);
    return polygon([at(74, -4), at(74, 4), at(62, 0)], { fill: 0xffd9a0 });
  }),
]);

/**
 * Clear up to 0.6 of the radius, brightest at 0.96 and clear again at the rim. On the circle of 55
 * that leaves the inner 33 empty.
 */
const warningRing = radial([0.6, alpha(DANGER, 0)], [0.9, alpha(DANGER, 0.75)], [0.96, 0xffe0b8], alpha(DANGER, 0));

const fading = (color: number, opacity: number) => horizontal(...fadingEnds(color, opacity, 0.2));
const warningBand = picture(120, 46, () => [
  rect(0, 0, 120, 46, { fill: fading(0x6e0f0c, 0.88) }),
  [0, 44].map((y) => rect(0, y, 120, 2, { fill: fading(0xff8a5c, 1) })),
]);

/**
 * The stroke is centred on the edge of the picture, so 22 of its 44 lie inside, and the blur
 * carries the red further in. The deep slices at the export keep that fade from being stretched,
 * and so soft a picture loses little at half resolution.
 */
const redBorder = picture(212, 214, () =>
  blur(40, rect(0, 0, 212, 214, { fill: "none", stroke: DANGER, strokeWidth: 44 })),
);

/**
 * The inner brackets matter: without them the numbers would be joined as text, and `hp_lab_` with
 * 1 and 0 would give `hp_lab_10` in place of `hp_lab_1`.
 */
const numbered = <T>(prefix: string, first: number, items: readonly T[], draw: (item: T) => Picture) =>
  Object.fromEntries(items.map((item, index) => [prefix + (first + index), draw(item)]));

/**
 * The placeholders are filled in the order colour, own power, boss's power. The three texts share
 * this frame, so they take the same values.
 */
const godForceText = (lead: string) => `${lead}<br>我的神力：<font color={}>{}</font><br>首领神力：{}`;

export default defineContent({
  texts: {
    warning1: "首领即将施放<font color=#ffe241>{}</font>！",
    map35: "你正在遭受攻击！",
    playerInfo01: "×{}",
    godforce0: godForceText("神力胜过守护者，不战即可将其镇压"),
    godforce1: godForceText("神力会化作攻击，神力越高，征途越顺"),
    godforce2: godForceText("神力会化作攻击，神力越高，对首领伤害越高"),
  },
  sheets: {
    hpbar: {
      group: SCREENS_GROUP,
      frames: {
        ...numbered("hb_bar_", 0, LAYER_TONES, layer),
        ...numbered("hp_lab_", 1, WEAKNESS_TAGS, (picture) => picture),
        ...numbered("hp_title_", 1, TITLES, ([word, tone]) =>
          picture(64, 64, () => raisedText(word, 32, 32, tone, { size: 26, font: "heavySerif" })),
        ),
        hb_trail: picture(4, 4, () => rect(0, 0, 4, 4, { fill: alpha(WHITE, 0.85) })),
        hp_well: well,
        hp_head_bg: headGround,
        hp_attack: picture(32, 32, () => emblem("crossed-swords", 16, 16, 28)),
        hp_reward: picture(40, 40, () => emblem("open-treasure-chest", 20, 20, 34)),
        warning_back: warningBack,
        warning_circle: picture(110, 110, () => circle(55, 55, 55, { fill: warningRing })),
        warning_band: warningBand,
      },
    },
    core: { frames: { core_god3: tag("神力", "gold"), core_god5: tag("神力", "red") } },
  },
  images: { "core_redBorder.png": atResolution(nineSlice(redBorder, 99, 96), 0.5) },
});
