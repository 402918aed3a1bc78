import { Currency } from "@/core/goods/currencies";
import { ALTAR_SWITCH } from "@/guild/altar/protocol";
import { oddsName, STEP_LEVELS } from "@/guild/altar/rules";
import { GUILD_COIN } from "@/guild/model/rules";
import { itemOf } from "../advance/shared/RowBook";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { SampleGoods } from "../core/goods/sampleGoods";
import { atChapter } from "../core/privilegeRows";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { DonationGoods } from "./donationGoods";

const { whetstone, evolutionStone } = ForgingGoods;

type Slot = [quality: number, perMille: number, tid: number, count: number];

/** Clockwise from the top. Each step of the altar is richer than the one before. */
const slotsOf = (step: number): Slot[] => [
  [6, 20, SampleGoods.treasureChest, step],
  [3, 200, Currency.gold, 20_000 * step],
  [4, 120, evolutionStone, 3 * step],
  [3, 200, whetstone, 15 * step],
  [5, 50, DonationGoods.timber, step],
  [3, 200, itemOf(167), 10 * step],
  [5, 40, Currency.point, 30 * step],
  [4, 170, gemId(1, step), 2],
];

/** What one draw costs on each step, and ten together. */
const priceOf = (step: number): string => {
  const price = 50 * step;
  return `1,${GUILD_COIN},${price}|10,${GUILD_COIN},${9 * price}`;
};

const steps = STEP_LEVELS.map((_, index) => index + 1);
const keyOf = (step: number, index: number): string => `altar_${step}_${index + 1}`;

const functions = defineFunctions([{ id: ALTAR_SWITCH, name: "仙盟祭坛", opens: atChapter(23) }]);

export default defineContent(functions, {
  tables: {
    previewtemp: Object.fromEntries(
      steps.flatMap((step) => slotsOf(step).map(([, , tid, count], index) => [keyOf(step, index), `${tid},${count}`])),
    ),
  },
  config: {
    ...Object.fromEntries(steps.map((step) => [`SECT_ALTAR_AWARD${step}`, priceOf(step)])),
    ...Object.fromEntries(
      steps.map((step) => [
        oddsName(step),
        slotsOf(step)
          .map(([qua, chance], index) => [qua, chance, keyOf(step, index)].join(","))
          .join("|"),
      ]),
    ),
  },
  sheets: {
    familyaltar: { group: "SectAltarFrame", frames: { altar: treasure("star-altar", "gold", { size: 210 }) } },
  },
  images: pageScenery({ guild_altar: ["mystic", 0.6, "terrace"] }),
  texts: {
    family260: "每日可祈福二十次，零点重置",
    family303: "今日祈福次数已用完",
    family324: "以下奇珍，有缘者得之",
    family_altar_done: "今日已抽完",
    family_altar_coins: "获取仙盟币",
    family_altar_step: "祭坛·第{}重",
    family_altar_young: "仙盟达到{}级后，祭坛方可更上一重",
  },
});
