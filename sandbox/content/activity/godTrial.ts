/*
 * Sets up a trial with two lines of packs to earn, one by draws and one by chapters, and a line of
 * packs for sale. All of them share one `mastype`, and `sontype` tells the lines apart. The ids
 * carry the order of the page, so the arithmetic on FIRST_PACK matters more than the order in
 * which the packs are listed.
 */
import { GOD_TRIAL_PACKS, GOD_TRIAL_SWITCH, TrialLine } from "@/activity/godTrial/rules";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { GoldGoods } from "@/draw/gold/protocol";
import { banner } from "../art/recipes/banner";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks } from "../shop/definePacks";
import { chests, gold, join } from "../shop/growthGoods";

/**
 * Earned packs take 10 ids per line above this base, and those for sale start 100 above it. A line
 * number of 10 or more would push earned packs in among the ones for sale.
 */
const FIRST_PACK = GOD_TRIAL_PACKS * 1000;
/** The page lists packs by their ids, so that those to earn come first. */
const FIRST_FOR_SALE = FIRST_PACK + 100;

/** Three packs to earn. The last one waits for the other two. */
const earned = (line: number, type1: number, goals: readonly number[], name: (goal: number) => string) =>
  goals.map((value1, index) => ({
    tid: FIRST_PACK + 10 * line + index,
    mastype: GOD_TRIAL_PACKS,
    sontype: line,
    name: name(value1),
    type1,
    value1,
    after: index === goals.length - 1 ? FIRST_PACK + 10 * line + index - 1 : undefined,
    goods: join(`${GoldGoods.ticket},${index + 1}`, chests(index + 1), gold(20_000 * (index + 1))),
  }));

/**
 * Tickets, chests and price grow in step: 60 buys 3 tickets, 180 buys 9. A fourth price also needs
 * a fourth name, since names are picked by index.
 */
const forSale = [60, 120, 180].map((price, index) => ({
  tid: FIRST_FOR_SALE + index,
  mastype: GOD_TRIAL_PACKS,
  sontype: TrialLine.Sale,
  name: ["召灵小礼", "召灵大礼", "封神豪礼"][index],
  buytype: Currency.point,
  price,
  limit: 2,
  goods: join(`${GoldGoods.ticket},${3 * (index + 1)}`, chests(2 * (index + 1))),
}));

/**
 * Each earned line gives 1, 2 and 3 tickets, and its last pack names the id just before its own in
 * `after`. The chapter goal of 8 lies below the chapter at which the trial opens, so it is already
 * behind whoever sees it.
 */
const packs = definePacks([
  ...earned(TrialLine.Draws, ConditionType.DrawScore, [10, 30, 60], (goal) => `召灵${goal}次`),
  ...forSale,
  ...earned(TrialLine.Power, ConditionType.Chapter, [8, 15, 25], (goal) => `到达第${goal}关`),
]);

const functions = defineFunctions([{ id: GOD_TRIAL_SWITCH, name: "封神试炼", opens: atChapter(14) }]);
const button = barButtons("top", {
  god_trial: { art: ["honour-roll", "试炼", "violet"], index: 116, isTemp: 1 },
});

/**
 * The banner's subtitle promises seven days in words, so it has to change together with
 * GOD_TRIAL_TIME.
 */
export default defineContent(functions, button, packs, {
  config: { GOD_TRIAL_TIME: 7 },
  sheets: { lotteryskgm: { frames: { lskgm_trial: goodsIcon("honour-roll") } } },
  images: {
    "god_trial.jpg": banner("封神试炼", "honour-roll", "violet", { subtitle: "七日之约，召灵有礼", opaque: true }),
  },
  texts: {
    god_trial: "封神试炼",
    god_trial_tab: "试炼",
    god_trial_bond: "推荐羁绊",
    god_trial_bond_note: "集齐二灵，即可激活羁绊「{}」，属性更强",
  },
});
