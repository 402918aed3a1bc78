/*
 * Builds two offers for those who have charged: chests that give goods over seven days, and a draw
 * grid of sixteen cells in two levels. TREASURES drives the chest side, where a chest's number
 * scales its goods, forms part of its pack tids, and picks its banner and name text. The grids are
 * plain strings in previewtemp, with the big prizes set on the cells that FEATURED_CELLS names.
 * Both offers share one sheet of frames.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { sequence } from "@/core/utils/lists";
import { FirstChargePacks } from "@/shop/first/protocol";
import { FEATURED_CELLS, TREASURES, treasureCondition } from "@/shop/first/rules";
import { itemOf } from "../advance/shared/RowBook";
import type { Tone } from "../art/color";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { SampleGoods } from "../core/goods/sampleGoods";
import { ForgingGoods } from "../items/forging/goods";
import { OutputPills } from "../items/pills";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "./definePacks";

const { gold, point } = Currency;
const { treasureChest, travelChest } = SampleGoods;
const { evolutionStone, whetstone } = ForgingGoods;

interface Chest {
  name: string;
  /** The total charge that wins it. */
  yuan: number;
  /**
   * Spread into banner right after the name, so the order of subject and tone has to match that
   * function's parameters.
   */
  art: [subject: string, tone: Tone];
}

/**
 * The yuan here becomes value1 of the chest's seven packs, and the name appears both on the banner
 * and in the texts.
 */
const CHESTS: Record<(typeof TREASURES)[number], Chest> = {
  1: { name: "青玉匣", yuan: 6, art: ["chest", "jade"] },
  2: { name: "紫金匣", yuan: 68, art: ["locked-chest", "violet"] },
  3: { name: "流霞匣", yuan: 198, art: ["open-chest", "orange"] },
  4: { name: "九天匣", yuan: 648, art: ["open-treasure-chest", "red"] },
};
/**
 * Must stay below ten, since the day fills the last digit of a pack's tid. The banner subtitle and
 * the closing text spell out seven days in words and do not follow this number.
 */
const DAYS = 7;
const CELLS = 16;

/**
 * Points and gold come daily and grow with the chest's number, while one extra rotates by day.
 * Days start at 1, so the rotation opens with the second entry, whetstones, and comes to travel
 * chests on day 4. Chest 2 on day 3 gives 40 points, 40,000 gold and 2 treasure chests.
 */
const dailyGoods = (treasure: number, day: number): string => {
  const extras = [
    `${travelChest},${2 * treasure}`,
    `${whetstone},${20 * treasure}`,
    `${evolutionStone},${4 * treasure}`,
    `${treasureChest},${treasure}`,
  ];
  return `${point},${20 * treasure}|${gold},${20_000 * treasure}|${extras[day % extras.length]}`;
};

/**
 * One pack for each chest and day. Chest 4 on day 7 has the tid Treasures * 1000 + 47. The day
 * condition is made per chest by treasureCondition, so its type differs from the single
 * FIRST_CHARGE_DAY used by the charge tiers.
 */
const packs = definePacks(
  TREASURES.flatMap((treasure) =>
    sequence(DAYS, 1).map(
      (day): PackRecipe => ({
        tid: FirstChargePacks.Treasures * 1000 + treasure * 10 + day,
        mastype: FirstChargePacks.Treasures,
        sontype: treasure,
        price: 0,
        p1: day,
        type1: ConditionType.Charge,
        value1: CHESTS[treasure].yuan,
        type2: treasureCondition(treasure),
        value2: day,
        goods: dailyGoods(treasure, day),
      }),
    ),
  ),
);

/** The prizes of a draw grid, cell by cell. */
function grid(level: number): string {
  const plain = [
    `${gold},${30_000 * level}`,
    `${travelChest},${2 * level}`,
    `${whetstone},${20 * level}`,
    `${point},${20 * level}`,
    `${evolutionStone},${3 * level}`,
    `${OutputPills.experience},${level}`,
  ];
  // Matched by position with FEATURED_CELLS: the first featured cell holds the treasure chests,
  // the last of four the card. Level 1 offers a mount card, higher levels a pet card.
  const grand = [
    `${treasureChest},${5 * level}`,
    `${point},${200 * level}`,
    `${evolutionStone},${30 * level}`,
    `${itemOf((level > 1 ? petSystem : rideSystem).types.card, 3)},1`,
  ];
  // For an ordinary cell indexOf gives -1, grand[-1] is undefined, and the plain list takes over,
  // repeating after six cells. An ordinary cell 8 thus holds plain[2], the whetstones.
  const prize = (cell: number) => grand[FEATURED_CELLS.indexOf(cell)] ?? plain[cell % plain.length];
  return sequence(CELLS).map(prize).join("|");
}

const banners = TREASURES.map((treasure) => {
  const { name, art } = CHESTS[treasure];
  return [`treasure_${treasure}`, banner(name, ...art, { subtitle: "七日开匣，日日有宝" })];
});
const buttons = barButtons("top", {
  first_treasure: { art: ["locked-chest", "宝匣", "red"], index: 40 },
  first_draw: { art: ["cycle", "转运", "violet"], index: 41 },
});

export default defineContent(buttons, packs, {
  tables: {
    previewtemp: { first_draw_1: grid(1), first_draw_2: grid(2) },
  },
  sheets: {
    firsttreasure: {
      group: ["FirstTreasureFrame", "FirstRechargeFrame"],
      frames: {
        ...Object.fromEntries(banners),
        first_draw: banner("时来运转", "cycle", "violet", { subtitle: "首充之后，每日一抽" }),
      },
    },
  },
  texts: {
    ...Object.fromEntries(TREASURES.map((treasure) => [`first_treasure_${treasure}`, CHESTS[treasure].name])),
    first_treasure_day: "开匣第{}天可领",
    first_treasure_title: "首充宝匣",
    first_treasure_pack: "第{}日",
    first_treasure_open: "宝匣开启第<font color=#41ff28>{}</font>日",
    first_treasure_over: "七日之礼均已开启",
    first_treasure_tomorrow: "宝匣已得，明日零点开启",
    first_treasure_locked: "累计充值{}元可得此匣",
    first_draw_title: "时来运转",
    first_draw_desc: "每日可抽一次，中央四格藏有大奖",
    first_draw_next: "{}后可再抽",
    firstRecharge_1: "转运",
  },
});
