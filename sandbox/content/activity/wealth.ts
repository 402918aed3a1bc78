/*
 * Defines two wealth events: a jade-fed bowl with a shared prize pool, and a draw paid with jade
 * or tickets that has its own exchange, team buy, charge, login and ranking activities. Tickets
 * are handed out by several of these activities and spent on draws, and coins are spent in the
 * exchange. The order of the code matters: the activities are built first, the ticket's sources
 * are then found in their finished table, and the goods need those sources. Races are prepared
 * once so that their tiers and previews agree.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { WEALTH_COIN, WEALTH_TICKET } from "@/activity/wealth/rules";
import { getFunny10193Icon } from "@/activity/wealth/wealthArt";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { RankType } from "@/social/ranks/RankType";
import { redEnvelope } from "../art/keepsakes";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { pageScenery } from "../art/recipes/pageScenery";
import { treasure } from "../art/recipes/treasure";
import { defineContent } from "../build/defineContent";
import { defineGoods } from "../core/goods/defineGoods";
import { barButtons, barIcons } from "../mainui/barButtons";
import { card, chests, food, gold, join, points } from "../shop/growthGoods";
import { activitySources } from "./activitySources";
import { calendar } from "./calendar";
import { activitiesFrom } from "./defineActivity";
import { raceSteps } from "./raceSteps";
import { teamBuyTiers } from "./teamBuyTiers";

const OPENS_AT = 24;
/**
 * The least number of draws for both rankings, passed as their p2.
 */
const LEAST_DRAWS = 10;

/**
 * Builds a reward string that join can combine with others: tickets(3) is the ticket's id, a comma
 * and 3.
 */
const tickets = (count: number) => `${WEALTH_TICKET},${count}`;
/**
 * The price is a goods string in p7, so these wares cost coins and not jade. The chest, for
 * instance, asks for 6 coins and has a limit of 20.
 */
const forCoins = (title: string, price: number, limit: number, rewards: string) => ({
  title,
  p7: `${WEALTH_COIN},${price}`,
  limit,
  rewards,
});

/** A prize, and how likely it is in a thousand. */
const prize = (weight: number, rewards: string) => ({ title: "", p3: weight, rewards });
/** So much of the pool, in per mille. */
const share = (weight: number, perMille: number) => ({ ...prize(weight, points(perMille)), p4: perMille });

/**
 * Clockwise from the middle of the top. The rarest share of the pool comes first, and the certain one last. Even the
 * fullest pool must give back less jade than the draws take, or else jade would grow without end.
 */
const ring = [
  share(1, 10),
  prize(80, gold(50_000)),
  prize(70, food(petSystem, 15)),
  prize(20, chests(6)),
  prize(90, points(20)),
  prize(70, food(wingSystem, 15)),
  share(6, 1),
  prize(90, gold(30_000)),
  prize(70, food(rideSystem, 15)),
  prize(5, card(wingSystem, 3)),
  prize(90, chests(1)),
  prize(70, food(bladeSystem, 15)),
  share(1, 3),
  prize(167, gold(20_000)),
  prize(80, points(40)),
  prize(90, chests(2)),
];

const schedule = calendar.newWealth;
/**
 * This race passes two wing cards of its own to raceSteps, while the cross-server race goes
 * without that argument.
 */
const giftRace = raceSteps(RankType.WEALTH_GIFT_RANK, [card(wingSystem, 4), card(wingSystem, 3)]);
const crossRace = raceSteps(RankType.WEALTH_CROSS_RANK);
/**
 * The weights of the ring add up to 1000, and so do those of the god draw: 5 + 60 + 140 + 120 +
 * 225 + 190 + 120 + 140. Raise one and another must fall by as much, or the chances are no longer
 * per mille. The god draw's points prizes return (60 * 60 + 190 * 15) / 1000 = 6.45 jade on
 * average, far below the 28 a draw costs in a set of ten. Tickets from charging grow as 2, 6 and
 * 10, and each login day has two tiers with the same target.
 */
const activities = activitiesFrom(OPENS_AT, [
  {
    type: ActivityType.WealthGift,
    schedule: calendar.wealthGift,
    describe: "财神聚宝",
    art: ["jewel-bowl", "gold"],
    p4: [Currency.point, 50, 0, 480].join(),
    tiers: ring,
  },
  {
    type: ActivityType.WealthGiftRank,
    schedule: calendar.wealthGift,
    describe: "聚宝榜",
    p2: LEAST_DRAWS,
    tiers: giftRace.tiers,
  },
  {
    type: ActivityType.WealthGodDraw,
    schedule,
    describe: "财神赐福",
    art: ["wealth-god", "red"],
    p4: [
      [1, Currency.point, 30],
      [10, Currency.point, 280],
      [1, WEALTH_TICKET, 1],
      [10, WEALTH_TICKET, 10],
    ].join("|"),
    tiers: [
      prize(5, card(rideSystem, 4)),
      prize(60, points(60)),
      prize(140, food(wingSystem, 12)),
      prize(120, chests(2)),
      prize(225, gold(30_000)),
      prize(190, points(15)),
      prize(120, chests(1)),
      prize(140, food(rideSystem, 12)),
    ],
  },
  {
    type: ActivityType.WealthExchange,
    schedule,
    describe: "招财兑换",
    art: ["abacus", "cyan"],
    tiers: [
      forCoins("兑换坐骑", 240, 1, card(rideSystem, 4)),
      forCoins("兑换仙翼", 120, 1, card(wingSystem, 3)),
      forCoins("兑换宝箱", 6, 20, chests(1)),
      forCoins("兑换灵羽", 5, 20, food(wingSystem, 20)),
      forCoins("兑换御灵草", 5, 20, food(rideSystem, 20)),
      forCoins("兑换灵兽粮", 5, 20, food(petSystem, 20)),
      forCoins("兑换仙玉", 8, 20, points(20)),
      forCoins("兑换铜钱", 2, 50, gold(20_000)),
    ],
  },
  {
    type: ActivityType.WealthGroupBuy,
    schedule,
    describe: "招财拼团",
    art: ["three-friends", "jade"],
    tiers: teamBuyTiers(
      [60, 140, 220].map((boughtByAll, index) => [
        boughtByAll,
        join(tickets(3 * (index + 1)), points(30 * (index + 1))),
      ]),
      [
        ["拼团符袋", 80, 10, tickets(3)],
        ["拼团宝箱", 40, 20, chests(1)],
        ["拼团灵羽", 60, 10, food(wingSystem, 25)],
      ],
    ),
  },
  {
    type: ActivityType.WealthDayCharge,
    schedule,
    restType: 1,
    describe: "招财累充",
    art: ["gold-stack", "orange"],
    tiers: [6, 30, 98].map((yuan, index) => ({
      title: "",
      target: yuan,
      rewards: join(tickets(2 + 4 * index), points(yuan * 2)),
    })),
  },
  {
    type: ActivityType.WealthLogin,
    schedule,
    describe: "财神送礼",
    art: ["present", "violet"],
    tiers: [1, 2, 3, 4].flatMap((day) => [
      { title: `累计登录${day}天`, target: day, rewards: join(tickets(day + 1), gold(20_000 * day)) },
      { title: `第${day}天 `, target: day, p1: 3, rewards: join(tickets(2), chests(day)) },
    ]),
  },
  {
    type: ActivityType.WealthCrossRank,
    schedule,
    describe: "跨服财神榜",
    art: ["honour-roll", "gold"],
    p2: LEAST_DRAWS,
    tiers: crossRace.tiers,
  },
]);

/**
 * Reads the finished activity table, so it cannot move above the activities. Its jumpid goes on
 * the ticket below and its links into the exported content, and both are needed for the ticket to
 * lead to its sources.
 */
const sources = activitySources(WEALTH_TICKET, activities.tables.funnytemp);
/**
 * jumpid points to where an item is earned and fucjumpid to where it is used. The coin therefore
 * leads to the god draw for the first and to the exchange for the second. jumpid is a string,
 * hence the conversion of the activity type.
 */
const goods = defineGoods([
  {
    tid: WEALTH_TICKET,
    name: "招财符",
    qua: 5,
    desc: "向财神求福一次所用。",
    jumpid: sources.jumpid,
    fucjumpid: ActivityType.WealthGodDraw,
    art: goodsIcon(redEnvelope, "orange", { mark: "财" }),
  },
  {
    tid: WEALTH_COIN,
    name: "招财铜钱",
    qua: 4,
    desc: "每次求福所得，可在招财兑换中换取珍宝。",
    jumpid: String(ActivityType.WealthGodDraw),
    fucjumpid: ActivityType.WealthExchange,
    art: goodsIcon("two-coins", "gold"),
  },
]);

/**
 * These names come back as keys of the bar icons in the export, where the same art is listed
 * again. Change both places together.
 */
const buttons = barButtons("top", {
  wealth: { art: ["jewel-bowl", "聚宝", "gold"], index: 112, chapter: OPENS_AT, isTemp: 1 },
  new_wealth: { art: ["wealth-god", "财神", "red"], index: 113, chapter: OPENS_AT, isTemp: 1 },
});

/**
 * Cuts a resource name down to its frame name: "sheet_json.bowl_png" becomes "bowl". The pattern
 * matches at both ends, so without the g flag the "_png" ending would stay. A name with neither
 * part passes through unchanged.
 */
const frameOf = (source: string) => source.replace(/^.*_json\.|_png$/g, "");

/**
 * The bowl's frame names are derived from the path function the game itself uses, so the drawn
 * frames match the names it asks for. The gems grow from none to 2 to 5 over the three pictures.
 * The rule texts state guarantees of 300 and 60 draws as plain words; no value here feeds them, so
 * they must be edited by hand when those rules change. The same goes for the "three" marked
 * prizes, which stand for the three share entries in the ring.
 */
export default defineContent(activities, goods, buttons, sources.links, {
  tables: {
    previewtemp: { ...giftRace.previews, ...crossRace.previews, ...raceSteps(RankType.WEALTH_TEAMBUY_RANK).previews },
  },
  config: { VETERAN_WEALTH_GOODS: `${WEALTH_TICKET},12|${WEALTH_COIN},30` },
  images: pageScenery({ wealth_gift: ["inferno", 0.55], wealth_god: ["dusk", 0.5, "hall"] }),
  sheets: {
    ...barIcons({
      wealth: ["jewel-bowl", "聚宝", "gold"],
      new_wealth: ["wealth-god", "财神", "red"],
      new_wealth_cross: ["wealth-god", "跨服财神", "violet"],
    }),
    wealthgift: {
      group: "WealthgodGiftView",
      frames: {
        [frameOf(getFunny10193Icon(1))]: treasure("jewel-bowl", "orange", { size: 200 }),
        [frameOf(getFunny10193Icon(2))]: treasure("jewel-bowl", "gold", { size: 200, gems: 2 }),
        [frameOf(getFunny10193Icon(3))]: treasure("jewel-bowl", "gold", { size: 200, gems: 5 }),
      },
    },
    wealthgod: {
      group: "WealthGodDrawView",
      frames: { wealth_god: treasure("wealth-god", "gold", { size: 260, gems: 4 }) },
    },
  },
  texts: {
    wgg_1: "聚宝盆",
    wgg_2: "再聚宝<font color=#41ff28>{}</font>次必得奖池分红",
    wgg_3: "聚宝一次",
    wgg_4: "聚宝十次",
    wgg_7: "正在聚宝，请稍候",
    wealth28: "再求福<font color=#41ff28>{}</font>次必得大奖",
    wealth_one: "求福一次",
    wealth_ten: "求福十次",
    wealth_gift_rank: "聚宝榜",
    wealth_cross_rank: "跨服财神榜",
    wealth_draws: "求福次数",
    wealth_gift_draws: "聚宝次数",
    wealth_gift_news: "分红喜讯",
    wealth_gift_won: "<font color=#f5c65a>{}</font>分得奖池<font color=#41ff28>{}</font>仙玉",
    wealth_race_how: "活动期间求福越多，名次越高",
    wealth_race_go: "前往求福",
  },
  json: {
    output: { [ActivityType.WealthGodDraw]: "财神赐福" },
    desc: {
      WEALTH_GIFT: [
        "每次聚宝消耗仙玉，必得一格奖品。",
        "标有“珍”字的三格，分得奖池中的仙玉。",
        "全服每聚宝一次，奖池都会上涨。",
        "每聚宝300次，必得一次奖池分红。",
      ].join("\n"),
      WEALTH_GOD: [
        "招财符足够时，求福优先消耗招财符。",
        "每求福一次，另得一枚招财铜钱。",
        "连续60次求福，必得大奖。",
      ].join("\n"),
    },
  },
});
