/*
 * Draws the lettering, badges and cards for a team's climb of a tower, and supplies the texts that
 * go with them. Two lists, the grades and the card qualities, are run through small drawing
 * functions, and the place or number of an entry ends up in its frame and text keys.
 * difficultyPlate stands apart: it is exported for callers to draw a plate with a mood and sign of
 * their own.
 */
import { qualityColor } from "@/widgets/theme/tokens";
import { darken, mix, shades, type Tone } from "../art/color";
import { halo, metal, vertical } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { type Picture, picture, place } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { textBadge } from "../art/recipes/badge";
import { card } from "../art/recipes/card";
import { lettering } from "../art/recipes/lettering";
import { circle, clipped, rect } from "../art/svg";
import { defineContent } from "../build/defineContent";

/** The grades of a climb, from the lowest. */
const GRADES: readonly [name: string, tone: Tone][] = [
  ["丁", "silver"],
  ["丙", "jade"],
  ["乙", "blue"],
  ["甲", "violet"],
  ["仙", "gold"],
  ["神", "red"],
];
/**
 * Keys count from 1 in the order of GRADES, so ff_score_1 is 丁 and ff_score_6 is 神. Letters,
 * badges and names all pass through here and stay matched.
 */
const byGrade = <Value>(key: string, value: (grade: (typeof GRADES)[number]) => Value) =>
  Object.fromEntries(GRADES.map((grade, index) => [`${key}_${index + 1}`, value(grade)]));

/**
 * Shared by back and face, so a card keeps its size when turned over.
 */
const CARD = { width: 118, height: 168 };
/**
 * Each quality yields a back, a face and a text: 3 makes ff_card_3, ff_card_open_3 and fallf11_3.
 */
const CARD_QUALITIES = [3, 4, 5, 6, 7];

/**
 * Coloured by quality, so a card tells its worth before it is turned.
 */
const cardBack = (quality: number): Picture => card("yin-yang", qualityColor(quality), CARD);

/** The side of a card that holds a prize. */
function cardFace(quality: number): Picture {
  const { width, height } = CARD;
  const { light, base, dark } = shades(qualityColor(quality));
  const fill = vertical(mix(base, dark, 0.5), darken(dark, 0.4));
  // The glow comes second, or the filled frame would cover it. Its radius of 56 fits the frame's
  // half width of 57.
  return picture(width, height, () => [
    rect(2, 2, width - 4, height - 4, { rx: 9, fill, stroke: metal("gold"), strokeWidth: 2.4 }),
    circle(width / 2, height / 2, 56, { fill: halo(light, 0.8) }),
  ]);
}

const PLATE = { width: 124, height: 150 };

/** The plate of a difficulty: its land, with a sign. */
export const difficultyPlate = (mood: Mood, sign: Subject, seed: string): Picture => {
  const { width, height } = PLATE;
  // Without pagoda and orb, and dimmed, the land leaves the middle to the sign.
  const land = backdrop(mood, { ...PLATE, seed, pagoda: false, orb: false, dim: 0.3 });
  // Painted from back to front. The border comes last to cover the clipped edge of the land, and
  // has no fill, since that would hide everything beneath.
  return picture(width, height, () => [
    clipped(rect(2, 2, width - 4, height - 4, { rx: 8 }), place(land, width / 2, height / 2)),
    circle(width / 2, 62, 44, { fill: halo(0xffe6b0, 0.55) }),
    emblem(sign, width / 2, 62, 62),
    rect(2, 2, width - 4, height - 4, { rx: 8, fill: "none", stroke: metal("gold"), strokeWidth: 3 }),
  ]);
};

/** What the climbs of all teams share: grades and cards. */
export default defineContent({
  sheets: {
    fallfairymap: {
      group: "screens",
      frames: {
        ...byGrade("ff_score", ([name, tone]) => lettering(`${name}级`, { size: 62, tone, clouds: true })),
        ...byGrade("ff_score_s", ([name, tone]) => textBadge(name, tone)),
        ...Object.fromEntries(
          CARD_QUALITIES.flatMap((quality) => [
            [`ff_card_${quality}`, cardBack(quality)],
            [`ff_card_open_${quality}`, cardFace(quality)],
          ]),
        ),
      },
    },
  },
  texts: {
    ...byGrade("fallf_grade", ([name]) => name),
    ...Object.fromEntries(CARD_QUALITIES.map((quality) => [`fallf11_${quality}`, "再破几层，才能翻开这张仙卡"])),
    fallf04: "已破<font color=#f5c65a>{}</font>层<br/>再破{}层升至{}级",
    fallf05: "已登顶！",
    fallf12: "登上第<font color=#f5c65a>{}</font>层",
    fallf21: "{}邀请你组队闯塔",
    fallf24: "喊话",
    chatitem14: '坠仙塔【{}】难度尚有空位，<a href="event:team"><u>速来同闯</u></a>！',
    fallf25: "你已倒下，<font color=#f5c65a>{}</font>秒后复活<br/>使用回春术可让全队立即起身",
    fallf30: "{}、{}暂时无法前往",
    fallf31: "{}暂时无法前往",
    fallf_nobody_down: "队中无人倒下",
    fallf_cards: "仙卡",
    fallf_cards_left: "还可翻开{}张，奖励均已放入背包",
    fallf_turn_all: "全部翻开",
    fallf_starts_in: "{}秒后自动出发",
    fallf_closed: "登顶上一难度后开启",
    bt78: "用时：{}",
    bt79: "得分：<font color=#f5c65a>{}</font>",
    bt81: "翻取仙卡（消耗次数）",
    bt88: "{}难度 · 第{}层",
  },
});
