/*
 * Supplies the screens that close a fight: titles, crests, bands, texts, and the settings for
 * revival. A crest is stacked from wings, a disc with an emblem, a ribbon and optional ornaments,
 * most of it drawn for the right half and mirrored. Victory and defeat use the same builders and
 * differ in tones, emblem and the spread of the wings. The default export names the finished
 * pictures and lists the frames that use them.
 */
import { FREE_REVIVAL_PRIVILEGE } from "@/battle/results/rules";
import { colors, cssColor } from "@/widgets/theme/tokens";
import { alpha, darken, shades, type Tone } from "../art/color";
import { glow, shadow } from "../art/filters";
import { halo, horizontal, metal, radial, vertical } from "../art/gradients";
import { emblem } from "../art/icon";
import { glint, luckyCloud } from "../art/ornaments";
import { atResolution, nineSlice, type Picture, picture } from "../art/picture";
import { lettering } from "../art/recipes/lettering";
import { skillIcon } from "../art/recipes/skillIcon";
import { circle, group, type Markup, path, rect, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { inOrder } from "../core/inOrder";
import { allOf, atVip, privilegeRows } from "../core/privilegeRows";

const CREST = { width: 480, height: 230 };
const MIDDLE = CREST.width / 2;

/**
 * Draws a half as it is and once more flipped about the middle of the crest: x becomes 480 - x, so
 * a point at 370 also appears at 110. The half must be given in the coordinates of the whole
 * crest.
 */
const withMirror = (...half: Markup[]): Markup => [
  half,
  group({ transform: `translate(${CREST.width} 0) scale(-1 1)` }, half),
];

/** The right wing: feathers that fan from `lift` degrees above the level. */
function wing(tone: Tone, lift: number, feathers: number): Markup {
  // Each further feather is 13 shorter and turned 8 degrees further down. With a lift of 26 and
  // six feathers, the angles run from -26 to 14 and the lengths from 196 to 131.
  const { light, base, dark } = shades(tone);
  const feather = (index: number) => {
    const length = 196 - index * 13;
    return path(`M0 0 Q${length * 0.5} 14 ${length} -16 Q${length * 0.72} 34 0 18Z`, {
      transform: `translate(${MIDDLE + 30} 104) rotate(${index * 8 - lift})`,
      fill: horizontal(dark, base, light),
      stroke: darken(dark, 0.4),
      strokeWidth: 1.2,
    });
  };
  // Reversed so that the longest, topmost feather is painted last and overlaps those below it.
  return times(feathers, feather).toReversed();
}

/**
 * The tails come first and in the dark tone, as the cloth has to cover their inner ends: they
 * begin near x 370, and the cloth reaches 396. The cloth needs no mirroring, because its own
 * corners are symmetrical, 84 and 396 adding up to 480.
 */
function ribbon(cloth: Tone, trim: Tone): Markup {
  const { base, dark } = shades(cloth);
  const edge = { stroke: metal(trim), strokeWidth: 2.5, strokeLinejoin: "round" };
  return [
    withMirror(path("M370 138 Q410 140 452 152 L430 176 L446 206 Q410 194 366 194Z", { fill: dark, ...edge })),
    shadow(3, path("M84 128 Q240 106 396 128 L388 198 Q240 178 92 198Z", { fill: vertical(base, dark), ...edge })),
  ];
}

/**
 * Painted from back to front, so the order of the list counts. The disc reaches down to y 136,
 * while the ribbon's upper edge passes the middle at 117, and so the ribbon hides the foot of the
 * disc. `extras` lie on top of everything.
 */
function crest(metalTone: Tone, cloth: Tone, subject: string, wings: Markup, ...extras: Markup[]): Picture {
  const { base, dark } = shades(cloth);
  return picture(CREST.width, CREST.height, () => [
    shadow(3, withMirror(wings)),
    circle(MIDDLE, 76, 60, { fill: metal(metalTone), stroke: shades(metalTone).dark, strokeWidth: 2 }),
    circle(MIDDLE, 76, 52, { fill: radial(base, darken(dark, 0.3)) }),
    emblem(subject, MIDDLE, 72, 76, metalTone),
    ribbon(cloth, metalTone),
    extras,
  ]);
}

const victoryCrest = crest(
  "gold",
  "red",
  "dragon-head",
  wing("gold", 26, 6),
  withMirror(luckyCloud(392, 196, 64, metal("gold"), colors.goldDark), glint(420, 30, 11), glint(318, 34, 7)),
);
/**
 * Four feathers with a lift of 6 stand at -6, 2, 10 and 18 degrees, so the wings hang where those
 * of victory rise.
 */
const defeatCrest = crest("silver", "ink", "broken-sword", wing(0x6f8594, 6, 4));

/** A dark band with bright edges, lit from its top. */
function band(light: Tone, trim: Tone): Picture {
  // The light is a halo centred on the upper edge: its rectangle runs from -130 to 130, and the
  // upper half falls outside the picture.
  const { base } = shades(trim);
  const edge = horizontal(alpha(base, 0.1), shades(trim).light, alpha(base, 0.1));
  const art = picture(540, 200, () => [
    rect(0, 0, 540, 200, { fill: vertical(alpha(colors.pageTop, 0.96), alpha(colors.bar, 0.96)) }),
    rect(0, -130, 540, 260, { fill: halo(shades(light).base, 0.45) }),
    [1, 197].map((y) => glow(base, 2, rect(0, y, 540, 2, { fill: edge }))),
  ]);
  // The slices keep the upper 130, as deep as the light reaches, and the lowest 10 with the bright
  // line at 197. A taller band stretches the plain part between them.
  return atResolution(nineSlice(art, 130, 0, 10, 0), 1);
}

const title = (words: string, tone: Tone) => lettering(words, { size: 50, tone });
/**
 * Leaves a `{}` inside the colour tag, so the value that is filled in later takes the colour, and
 * text around it does not.
 */
const coloured = (color: number) => `<font color="${cssColor(color)}">{}</font>`;
export const GOLD_VALUE = coloured(colors.textGold);

/**
 * The two privilege rows, for grades 4 and 7, set `reward` after the spread, so that 1 holds
 * whatever `allOf` gives.
 */
export default defineContent({
  sheets: {
    results: {
      frames: {
        results_title_01: title("战斗胜利", "gold"),
        results_title_02: title("战斗失败", "silver"),
        results_title_03: title("挑战结束", "gold"),
        results_challenge_won: lettering("挑战成功", { size: 40, tone: "jade", clouds: true }),
        results_crest_win: victoryCrest,
        results_crest_lose: defeatCrest,
        results_band_win: band("orange", "gold"),
        results_band_lose: band("blue", "silver"),
        results_advice_level: skillIcon("meditation", "jade"),
      },
      group: [
        "ResultWinFrame",
        "ResultWinNoItemFrame",
        "ResultLoseFrame",
        "PvPWinFrame",
        "PvPLoseFrame",
        "NoRewardResultFrame",
      ],
    },
  },
  tables: {
    privilegetemp: privilegeRows(
      FREE_REVIVAL_PRIVILEGE,
      1,
      [4, 7].map((grade) => ({ ...allOf(atVip(grade)), reward: 1 })),
    ),
  },
  config: { REVIVE_TIME: inOrder({ seconds: 5, price: 10 }) },
  texts: {
    result3: "获得奖励",
    result_confirm: "确定",
    result_pvp_win: `你击败了 ${GOLD_VALUE}`,
    result_pvp_loss: `你惜败于 ${GOLD_VALUE}`,
    result_points: `积分 ${GOLD_VALUE}`,
    result_timeout: "时间已到，未能击败首领",
    result_fallen: "你已力竭倒下",
    result_advice: "变强之道",
    result_advice_level: "挂机升级",
    cptrial7: `造成伤害：${GOLD_VALUE}`,
    cptrial8: `首领剩余生命：${GOLD_VALUE}%`,
    cptrial13: `当前层数：${GOLD_VALUE}`,
    revival_title: "你已倒下，等待复活",
    map2: "立即复活({})",
    map22: "是否花费{}仙玉立即复活？",
    public017: "仙玉不足",
  },
});
