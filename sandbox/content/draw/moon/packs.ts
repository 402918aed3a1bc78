/*
 * Builds the moon draw's shop packs, its box-opening activity, and the banner, config and mail
 * rows that go with them. Short offer tuples pass through offers, which spreads them into recipes
 * with computed ids; the privilege and the track rewards are written out as objects with ids on
 * the same base. weekPacks stands apart from packs because the banner features just those two
 * weekly lists, while definePacks receives the whole set.
 */
import { ActivityType } from "@/activity/model/ActivityType";
import { Currency } from "@/core/goods/currencies";
import { MOON_BANNER } from "@/draw/moon/moonBanners";
import { MOON_DRAWS_CONDITION, MoonGoods, MoonPack } from "@/draw/moon/protocol";
import { FOR_MONEY, type Renewal } from "@/shop/packs/rules";
import { BannerType } from "@/widgets/progress/bannerKinds";
import { calendar } from "../../activity/calendar";
import { defineActivities } from "../../activity/defineActivity";
import { itemOf } from "../../advance/shared/RowBook";
import { defineContent } from "../../build/defineContent";
import { definePacks, type PackRecipe } from "../../shop/definePacks";
import { featuredPacks } from "../../shop/featuredPacks";
import { chests, gold, join, points } from "../../shop/growthGoods";
import { mailTexts } from "../../social/mail/mailTexts";

/**
 * A pack id is mastype * 1000 + sontype * 10 + index, so the third offer of sontype 2 ends in 022.
 * A list longer than ten offers would run into the ids of the next sontype.
 */
const IDS_PER_TYPE = 1000;
const IDS_PER_LIST = 10;
const { Week, TimeTreasure, Upgrade, Vip, Track } = MoonPack;

const tickets = (count: number) => `${MoonGoods.ticket},${count}`;
const coins = (count: number) => `${MoonGoods.wheelCoin},${count}`;
const feed = (masType: number, count: number) => `${itemOf(masType)},${count}`;

type Offer = readonly [name: string, buytype: number, price: number, goods: string, limit?: number];

/**
 * The place in the list is part of the id, so inserting or reordering offers renumbers those after
 * them. A tuple without a limit, or a call without renews, leaves that field undefined.
 */
const offers = (mastype: number, sontype: number, list: readonly Offer[], renews?: Renewal): PackRecipe[] =>
  list.map(([name, buytype, price, goods, limit], index) => ({
    tid: mastype * IDS_PER_TYPE + sontype * IDS_PER_LIST + index,
    mastype,
    sontype,
    name,
    buytype,
    price,
    goods,
    limit,
    renews,
  }));

/**
 * Fills the buytype and price places of an offer at once. The const tuple keeps its length known,
 * which lets it be spread inside an Offer.
 */
const FREE = [FOR_MONEY, 0] as const;

/** They take turns from week to week. */
const weekPacks = [
  ...offers(
    Week,
    1,
    [
      ["月牙礼包", Currency.point, 80, join(tickets(2), chests(1)), 3],
      ["桂香礼包", Currency.point, 200, join(coins(2), tickets(3)), 2],
      ["玉兔礼包", FOR_MONEY, 6, join(tickets(3), coins(1), gold(50_000)), 2],
      ["广寒礼包", FOR_MONEY, 30, join(tickets(15), coins(3), points(100)), 2],
    ],
    "week",
  ),
  ...offers(
    Week,
    2,
    [
      ["弦月礼包", Currency.point, 80, join(tickets(2), gold(50_000)), 3],
      ["折桂礼包", Currency.point, 200, join(coins(2), chests(5)), 2],
      ["金蟾礼包", FOR_MONEY, 6, join(tickets(3), coins(1), chests(2)), 2],
      ["瑶台礼包", FOR_MONEY, 68, join(tickets(35), coins(6), points(300)), 1],
    ],
    "week",
  ),
];

/**
 * Goods and prices grow with the stage: the second offer of stage 3 costs 160 points and holds 5
 * tickets and chests(3). Track rows number themselves from 1 to 10, and that tenth id is the one
 * offers would give to the first offer of sontype 1, so the two ways must not be mixed within a
 * mastype. Even indexes bring chests and odd ones a coin: index 3 gives 1 coin, 5 tickets and
 * points(60).
 */
const packs = [
  ...weekPacks,
  ...[1, 2, 3, 4].flatMap((stage) =>
    offers(TimeTreasure, stage, [
      ["时光馈赠", ...FREE, join(tickets(1), gold(30_000 * stage))],
      ["流年礼匣", Currency.point, 100 + 20 * stage, join(tickets(2 + stage), chests(stage)), 2],
      ["岁华珍匣", FOR_MONEY, 12, join(tickets(5 + stage), coins(2), points(50)), 2],
    ]),
  ),
  ...[155, 158, 308].flatMap((food, index) =>
    offers(Upgrade, index + 1, [
      ["望月馈赠", ...FREE, feed(food, 20)],
      ["进阶礼匣", Currency.point, 120, feed(food, 100), 3],
      ["登月珍匣", FOR_MONEY, 18, join(feed(food, 300), tickets(5)), 2],
    ]),
  ),
  {
    tid: Vip * IDS_PER_TYPE + 1,
    mastype: Vip,
    sontype: 1,
    name: "揽月特权",
    buytype: FOR_MONEY,
    price: 68,
    p1: 328,
    renews: "month" as const,
    goods: tickets(5),
  },
  ...[10, 20, 30, 50, 80, 120, 160, 200, 250, 300].map((value1, index) => ({
    tid: Track * IDS_PER_TYPE + index + 1,
    mastype: Track,
    sontype: 1,
    type1: MOON_DRAWS_CONDITION,
    value1,
    goods: join(index % 2 ? coins(1) : chests(1 + index), tickets(2 + index), points(30 + 10 * index)),
  })),
];

/**
 * Rewards follow the index, not the target: the third tier, at 60, gives 6 tickets, 3 coins and
 * 150,000 gold.
 */
const activities = defineActivities([
  {
    type: ActivityType.MoonTreasure,
    schedule: calendar.moonTreasure,
    describe: "月华盛会",
    art: ["moon-orbit", "blue"],
    tiers: [10, 30, 60, 100, 150].map((target, index) => ({
      title: `累计开启月光宝盒${target}次`,
      target,
      rewards: join(tickets(2 + 2 * index), coins(1 + index), gold(50_000 * (index + 1))),
    })),
  },
]);

export default defineContent(activities, definePacks(packs), {
  tables: {
    bannertemp: {
      [MOON_BANNER.packs]: { maintype: BannerType.NextPack, giftList: featuredPacks(weekPacks) },
    },
  },
  config: {
    INDUL_GIFT_CONTINUED_CYCLE_68: "1,3|2,4|3,7|4,7",
    INDUL_GIFT_CONTINUED_CYCLE_69: "1,3|2,3|3,4",
  },
  texts: mailTexts({
    moon_track: ["揽月之路奖励", "上一程揽月之路中尚未领取的奖励已为道友送达，新的旅程已经开启。"],
  }),
});
