/*
 * Builds the lucky wheel: the prizes and odds of each page, its pictures, the bar buttons and the
 * texts. Prizes and looks are held in two records with the same `LuckyPage` keys, and names made
 * from those keys tie the parts together. A ring of cells is split into an odds string for the
 * config and preview rows for the prizes, linked by generated keys. The looks become a background
 * and a wheel picture per page.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { GoldGoods } from "@/draw/gold/protocol";
import { LUCKY_SWITCH, LuckyPage } from "@/draw/lucky/protocol";
import { CELLS, ringName } from "@/draw/lucky/rules";
import { SkgmType } from "@/shikigami/model/protocol";
import { colors } from "@/widgets/theme/tokens";
import { itemOf } from "../advance/shared/RowBook";
import { alpha, shades, type Tone } from "../art/color";
import { halo, metal } from "../art/gradients";
import { emblem, type Subject } from "../art/icon";
import { rays } from "../art/ornaments";
import { atResolution, picture } from "../art/picture";
import { backdrop, type Mood } from "../art/recipes/backdrop";
import { circle, polar, times } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { mailTexts } from "../social/mail/mailTexts";

const OPENS_AT = 35;
const { whetstone, evolutionStone } = ForgingGoods;

/**
 * Fields are read by position further down. The twelve chances in `ring` add up to 1000, so
 * raising one means lowering another by as much.
 */
type Cell = [quality: number, perMille: number, tid: number, count: number];

/** Clockwise from the top left. The rare ones lie apart. */
const ring = (wealth: number, finest: number, second: number): Cell[] => [
  [7, 10, finest, 1],
  [3, 140, Currency.gold, 50_000 * wealth],
  [4, 90, GoldGoods.ticket, 2 * wealth],
  [3, 140, whetstone, 20 * wealth],
  [5, 60, Currency.point, 50 * wealth],
  [3, 130, itemOf(167), 20 * wealth],
  [6, 20, second, 1],
  [3, 130, itemOf(169), 20 * wealth],
  [4, 80, evolutionStone, 4 * wealth],
  [3, 120, itemOf(171), 20 * wealth],
  [5, 30, GoldGoods.ticket, 5 * wealth],
  [4, 50, itemOf(223), 2 * wealth],
];
/**
 * The first argument multiplies the counts of the ten ordinary cells, but neither the chances nor
 * the two single prizes: gold is 50,000 on the `Power` page and 150,000 on `ThirdCard`. The two
 * tids that follow fill the cells with chances 10 and 20, which lie opposite each other, at
 * positions 0 and 6 of twelve.
 */
const RINGS: Record<LuckyPage, Cell[]> = {
  [LuckyPage.Power]: ring(1, itemOf(bladeSystem.types.card, 4), itemOf(SkgmType.Card, 5)),
  [LuckyPage.Recharge]: ring(2, itemOf(rideSystem.types.card, 4), itemOf(rideSystem.types.card, 3)),
  [LuckyPage.SecondCard]: ring(2, itemOf(petSystem.types.card, 4), itemOf(petSystem.types.card, 3)),
  [LuckyPage.ThirdCard]: ring(3, itemOf(wingSystem.types.card, 4), itemOf(wingSystem.types.card, 3)),
};
/**
 * `Object.entries` turns the numeric page into a string, so it is converted back for `ringName`,
 * while the keys can use it as it is.
 */
const rings = Object.entries(RINGS).map(([page, cells]) => {
  // Cells are counted from 1. The odds name these keys and the preview rows are stored under them,
  // so both have to come from this one list.
  const keys = cells.map((_, index) => `lucky_${page}_${index + 1}`);
  // `odds` is one config entry, a name with its value, in which the first cell reads `7,10,` and
  // then its key, and bars part the cells. `previews` is a list of such pairs, one per cell, which
  // is why the export flattens it.
  return {
    odds: [
      ringName(Number(page) as LuckyPage),
      cells.map(([qua, chance], index) => [qua, chance, keys[index]].join(",")).join("|"),
    ],
    previews: cells.map(([, , tid, count], index) => [keys[index], `${tid},${count}`]),
  };
});

const functions = defineFunctions([{ id: LUCKY_SWITCH, name: "幸运轮盘", opens: atChapter(OPENS_AT) }]);
const buttons = barButtons("top", {
  lucky_draw: { art: ["fortune", "轮盘", "jade"], index: 28 },
  pp_lucky_draw: { art: ["fortune", "日充轮", "violet"], index: 29, isTemp: 1 },
});
/** What stands on the wheel of each page, and where it is turned. */
const LOOKS: Record<LuckyPage, { sign: Subject; tone: Tone; mood: Mood }> = {
  [LuckyPage.Power]: { sign: "fortune", tone: "gold", mood: "forest" },
  [LuckyPage.Recharge]: { sign: "gold-stack", tone: "gold", mood: "mystic" },
  [LuckyPage.SecondCard]: { sign: "lion", tone: "gold", mood: "dusk" },
  [LuckyPage.ThirdCard]: { sign: "phoenix", tone: "red", mood: "inferno" },
};
const looks = Object.entries(LOOKS);

const gold = shades("gold");
/**
 * Layers are painted in order: the glow, the dark plate with its gold rim, the rays, the studs and
 * last the emblem, which must stay on top.
 */
const wheel = (sign: Subject, tone: Tone) =>
  picture(210, 210, () => [
    circle(105, 105, 104, { fill: halo(colors.gold, 0.8) }),
    circle(105, 105, 84, { fill: alpha(colors.bar, 0.85), stroke: metal("gold"), strokeWidth: 6 }),
    rays(105, 105, 78, gold.base, 12),
    times(CELLS, (index) => {
      // Steps of 30 degrees close the circle after twelve cells, 12 * 30 = 360, so another number
      // of cells needs another angle. Radius 70 keeps the studs within the rim at 84.
      const [x, y] = polar(105, 105, 70, index * 30);
      return circle(x, y, 4, { fill: gold.light });
    }),
    emblem(sign, 105, 105, 84, tone),
  ]);
const scene = (mood: Mood) =>
  atResolution(backdrop(mood, { height: 756, seed: "lucky", dim: 0.65, pagoda: false }), 0.75);

/**
 * Each value in `LUCKY_DRAW_POWERS` is 1.18 times the one before, rounded only when written:
 * 150,000, then 177,000, then 208,860, for 24 steps in all.
 */
export default defineContent(functions, buttons, {
  tables: { previewtemp: Object.fromEntries(rings.flatMap(({ previews }) => previews)) },
  config: {
    ...Object.fromEntries(rings.map(({ odds }) => odds)),
    LUCKY_DRAW_POWERS: times(24, (index) => Math.round(150_000 * 1.18 ** index)).join(","),
    LUCKY_DRAW_CHARGES: "6,30,68",
  },
  images: Object.fromEntries(looks.map(([page, { mood }]) => [`scenery_lucky_${page}.jpg`, scene(mood)])),
  sheets: {
    luckydraw: {
      group: ["LuckyDrawFrame", "PurpleLuckyDrawFrame"],
      frames: Object.fromEntries(looks.map(([page, { sign, tone }]) => [`ld_wheel_${page}`, wheel(sign, tone)])),
    },
  },
  staticData: {
    DAILY_RECHARGE_SPEED: [
      [0, 12],
      [2, 6],
      [5, 3],
    ],
  },
  texts: {
    ld_title: "幸运轮盘",
    ld_draw: "转动",
    ld_tab_1: "战力",
    ld_tab_2: "日充",
    ld_tab_3: "金狮卡",
    ld_tab_4: "凤凰卡",
    ld_title_1: "战力所至，鸿运自来",
    ld_title_2: "每日充值，转运一次",
    ld_title_3: "金狮卡专享，每日一转",
    ld_title_4: "凤凰卡专享，每日一转",
    ld_round: "本轮已得{}/{}，已得之物不再出现，余者概率依比例提升",
    ld_13: "下一轮",
    ld_all_won: "全部抽中",
    ld_over: "所有次数均已用尽",
    ld_power: "可转<font color=#41ff28>{}</font>次，战力达到{}再得一次",
    ld_power_last: "可转<font color=#41ff28>{}</font>次",
    ld_done: "今日已转动，明日再来",
    ld_next: "距下次转动 {}",
    ld_get_card: "激活特权卡",
    ld_card: "激活对应特权卡后可参与",
    ld_charge: "今日已充值<font color=#41ff28>{}</font>/{}元",
    ...mailTexts({ lucky_missed: ["幸运轮盘", "仙友已充值得转，却未及转动轮盘。轮盘代为转动，所得随信奉上。"] }),
  },
});
