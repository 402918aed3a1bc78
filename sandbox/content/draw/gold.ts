/*
 * Defines a card draw that is paid for in points or tickets, along with its two goods, its
 * activities and its button on the bar. Small helpers turn qualities and item types into pairs of
 * item and count, and the pools, the guarantee and the preview are all put together from them. The
 * opening chapter feeds the function, the ticket drop, the weekly tasks, the guide and the static
 * data, so it is changed in one place. Everything is merged in the default export.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { GuideId } from "@/core/guide/GuideId";
import { GoldGoods } from "@/draw/gold/protocol";
import { DRAW_GROUP, DRAW_JUMP, DRAW_SWITCH } from "@/draw/hub/protocol";
import { LuckType } from "@/draw/shared/protocol";
import { DRAW_SHOP_JUMP } from "@/draw/shop/protocol";
import { SourceJump } from "@/items/tips/protocol";
import { type DropTemp, LEVELS_PER_CHAPTER } from "@/world/drops/rules";
import { calendar } from "../activity/calendar";
import { defineActivities } from "../activity/defineActivity";
import { itemOf } from "../advance/shared/RowBook";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { medallion } from "../art/recipes/medallion";
import { defineContent, rowsBy } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { defineGoods } from "../core/goods/defineGoods";
import { atChapter } from "../core/privilegeRows";
import { guideList } from "../guide/guideList";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { COMPANIONS, companionCard } from "../shikigami/roster";
import { join, points } from "../shop/growthGoods";
import { defineDraw } from "./shared/defineDraw";

const OPENS_AT = 22;
/**
 * Handed over as the reward in the preview of the function, written as "ticket,5".
 */
const PREVIEW_TICKETS = 5;

const { ticket, coin } = GoldGoods;
const { whetstone } = ForgingGoods;
/**
 * Filters the roster, so the cards come in roster order whatever the order of the arguments. A
 * quality that nobody has adds nothing.
 */
const companions = (...qualities: number[]) =>
  COMPANIONS.filter(({ quality }) => qualities.includes(quality)).map(({ id }) => [companionCard(id), 1] as const);
/** Wings, pets, mounts, swords, talismans and fires, the higher the rarer. */
const cards = (sonType: number) => [153, 168, 170, 172, 174, 176].map((type) => [itemOf(type, sonType), 1] as const);
/** What feeds them. */
const food = [152, 167, 169, 171, 173].map((type) => [itemOf(type), 10] as const);
/** The companions that come for a number of draws. */
const TARGETS = [
  [10, 3],
  [30, 4],
  [60, 5],
  [100, 12],
] as const;
/**
 * The same goods as the two rarest pools together. When a card group is added to either pool, it
 * has to be added here too for the guarantee to cover it.
 */
const BIG = [...companions(6, 7, 8, 9), ...cards(4), ...cards(3)];

/**
 * The chances add up to 1000, so the rarest pool's 4 stands for 0.4 percent; a change to one pool
 * needs a balancing change in another to keep that sum. Points get cheaper in bulk, 280 instead of
 * 300 for ten and 2700 instead of 3000 for a hundred, while tickets stay at one a draw. The
 * preview takes the last three companions of qualities 7 to 9 and the first three cards of the
 * fourth kind, as bare ids.
 */
const draw = defineDraw({
  type: LuckType.Gold,
  oddsName: "LUCK_CARD_GOLD_DESC",
  prices: { 1: [Currency.point, 30], 10: [Currency.point, 280], 100: [Currency.point, 2700] },
  itemPrices: { 1: [ticket, 1], 10: [ticket, 10], 100: [ticket, 100] },
  pools: [
    { quality: 7, chance: 4, goods: [...companions(7, 8, 9), ...cards(4)] },
    { quality: 6, chance: 16, goods: [...companions(6), ...cards(3)] },
    { quality: 5, chance: 80, goods: [...companions(5), ...cards(2)] },
    { quality: 4, chance: 300, goods: [...companions(3, 4), ...food] },
    {
      quality: 3,
      chance: 600,
      goods: [
        [Currency.gold, 20_000],
        [whetstone, 10],
        [gemId(1, 1), 2],
      ],
    },
  ],
  guarantees: [{ id: 101, draws: 50, goods: BIG }],
  preview: [...companions(7, 8, 9).slice(-3), ...cards(4).slice(0, 3)].map(([tid]) => tid).join(","),
});

/**
 * The two goods point in opposite directions: the ticket comes from the shop among others and
 * leads to the draw, the coin comes from the draw and leads to the shop.
 */
const goods = defineGoods([
  {
    tid: ticket,
    name: "召灵符",
    qua: 5,
    desc: "点燃后可召请一次式神。挂机时偶有所得。",
    jumpid: [SourceJump.Road, DRAW_SHOP_JUMP].join(),
    fucjumpid: DRAW_JUMP,
    art: goodsIcon("scroll-unfurled", "violet", { precious: true }),
  },
  {
    tid: coin,
    name: "灵缘",
    qua: 4,
    desc: "每次召请都会结下一份灵缘。",
    jumpid: String(DRAW_JUMP),
    fucjumpid: DRAW_SHOP_JUMP,
    art: goodsIcon("knot", "pink"),
  },
]);

const functions = defineFunctions([
  {
    id: DRAW_SWITCH,
    name: "召灵",
    opens: atChapter(OPENS_AT),
    preview: {
      desc: "焚符召灵，结识式神与奇珍",
      art: medallion("yin-yang", "", { size: 120, tone: "violet" }),
      reward: `${ticket},${PREVIEW_TICKETS}`,
    },
  },
]);

const drops: DropTemp[] = [{ id: 33101, fromLevel: OPENS_AT * LEVELS_PER_CHAPTER, chance: 4, goods: [ticket] }];
/**
 * The daily tiers pair an amount with a number of tickets, so 68 brings 12. The weekly tiers count
 * by position instead: 80 draws have index 2 and bring 3 tickets and 30 points. The last activity
 * has no tiers and so lists no rewards.
 */
const activities = defineActivities([
  {
    type: ActivityType.DayCharge,
    id: 100_021,
    p5: DRAW_GROUP,
    schedule: calendar.drawCharge,
    restType: 1,
    describe: "召灵日充",
    art: ["yin-yang", "violet"],
    backicon: "draw_charge",
    backbanner: "draw_charge",
    tiers: [
      [6, 2],
      [30, 6],
      [68, 12],
      [128, 25],
    ].map(([yuan = 0, tickets]) => ({ title: "", target: yuan, rewards: `${ticket},${tickets}` })),
  },
  {
    type: ActivityType.SummonTasks,
    opensAt: OPENS_AT,
    schedule: calendar.everyWeek,
    describe: "召灵盛会",
    art: ["yin-yang", "jade", "全周召灵皆计数，盛会三日领赏"],
    tiers: [10, 30, 80, 150].map((times, index) => ({
      title: `本周召灵${times}次`,
      target: times,
      rewards: join(`${ticket},${index + 1}`, points(10 * (index + 1))),
    })),
  },
  { type: ActivityType.SummonDays, schedule: calendar.summonDays, describe: "召灵吉日", tiers: [] },
]);
const button = barButtons("top", { LOTTERY_SKGM: { art: ["yin-yang", "召灵", "violet"], index: 25 } });

/**
 * The targets become text of the form "draws,card", joined by bars, with each companion's id
 * turned into the id of its card on the way.
 */
export default defineContent(functions, activities, draw, goods, button, {
  tables: {
    droptemp: rowsBy("id", drops),
    chapter_guide: guideList({ [OPENS_AT]: { gid: GuideId.LotterySkgm } }),
  },
  config: {
    LSKGM_TARGETS: TARGETS.map(([draws, id]) => `${draws},${companionCard(id)}`).join("|"),
    VETERAN_DRAW_GOODS: `${ticket},45|${coin},200`,
  },
  staticData: { EX_SHOP: OPENS_AT },
  json: { output: { [DRAW_JUMP]: "召灵" } },
});
