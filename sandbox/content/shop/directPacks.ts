import { ActivityType } from "@/activity/model/ActivityType";
import { petSystem } from "@/advance/pet/petSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { CAMP_LINE, PackType } from "@/shop/packs/rules";
import { defineActivity } from "../activity/defineActivity";
import { redEnvelope } from "../art/keepsakes";
import { textBadge } from "../art/recipes/badge";
import { lettering } from "../art/recipes/lettering";
import { defineContent, rowsBy } from "../build/defineContent";
import { barButtons, barIcons } from "../mainui/barButtons";
import { BATCH_CHAPTER } from "../pve/camps";
import { PLANE_CHAPTER } from "../pve/godsPlane/plane";
import { MONSTER_CHAPTER } from "../pve/monsterCamp";
import { definePacks } from "./definePacks";
import { PET_DANCE } from "./giftDances";
import { card, chests, food, join, points } from "./growthGoods";
import { offerBackdrop } from "./offerBackdrop";

const button = barButtons("top", {
  direct_buy_gift: { art: [redEnvelope, "直购", "red"], index: 82, chapter: 9 },
});

interface Camp {
  picture: string;
  /** One character for the button. */
  mark: string;
  /** By the name of the camp, as players also come here from other offers. */
  yields: string;
  /** The card of the pet, and what it adds per mille. */
  pet: number;
  rate: number;
  /** The grade that it asks for. */
  vip: number;
  price: number;
  /** The chapter that opens the camp, unless that comes before any pack is offered. */
  chapter?: number;
}

/** In the order of the camp types. */
const CAMPS: readonly Camp[] = [
  { picture: "dbc_exp", mark: "悟", yields: "悟道秘境收益", pet: 2, rate: 100, vip: 1, price: 300 },
  { picture: "dbc_gold", mark: "聚", yields: "聚宝秘境收益", pet: 2, rate: 100, vip: 1, price: 300 },
  {
    picture: "dbc_batch",
    mark: "炼",
    yields: "炼材秘境收益",
    pet: 3,
    rate: 100,
    vip: 2,
    price: 480,
    chapter: BATCH_CHAPTER,
  },
  {
    picture: "dbc_desc",
    mark: "魔",
    yields: "魔窟奖励",
    pet: 3,
    rate: 200,
    vip: 2,
    price: 480,
    chapter: MONSTER_CHAPTER,
  },
  { picture: "smelt_desc", mark: "熔", yields: "熔炼所得", pet: 3, rate: 100, vip: 3, price: 680 },
  {
    picture: "dbc_europe",
    mark: "窟",
    yields: "魔窟奖励",
    pet: 4,
    rate: 300,
    vip: 4,
    price: 980,
    chapter: MONSTER_CHAPTER,
  },
  {
    picture: "dbc_maze",
    mark: "迷",
    yields: "迷宫收益",
    pet: 4,
    rate: 100,
    vip: 4,
    price: 980,
    chapter: PLANE_CHAPTER,
  },
];

const campPacks = definePacks(
  CAMPS.map(({ yields, pet, rate, vip, price, chapter }, index) => {
    const tid = PackType.Camp * 1000 + index + 1;
    return {
      tid,
      mastype: PackType.Camp,
      sontype: CAMP_LINE,
      name: `${yields}灵宠`,
      icon: "pack_camp",
      desc: `灵宠相伴，${yields}+${rate / 10}%`,
      buytype: Currency.point,
      price,
      type1: ConditionType.SuperVip,
      value1: vip,
      ...(chapter && { type2: ConditionType.Chapter, value2: chapter }),
      p4: `pack_${tid}`,
      rate,
      claimLater: true,
      goods: join(card(petSystem, pet), food(petSystem, 20 * pet)),
    };
  }),
);

const FIRST_GIFT = 71;
const PET_GIFT = "direct_pet_gift";
const EVERY_WEEK = { firstDay: 1, days: 7, every: 7 };

/** Offers of this week: a few words, what dances round it, the figure in per cent, the price in yuan and what it buys. */
const GIFTS: readonly [name: string, words: string, dance: string, rebate: number, yuan: number, rewards: string][] = [
  ["灵宠豪礼", "灵宠入怀，仙途不孤", PET_DANCE, 300, 6, join(card(petSystem, 3), food(petSystem, 40), points(60))],
  ["珍宝豪礼", "百宝盈箱，一掷千金", "", 500, 30, join(chests(12), card(petSystem, 4), points(300))],
];

const activities = GIFTS.map(([describe, words, dance, p3, value, rewards], index) =>
  defineActivity(
    {
      id: FIRST_GIFT + index,
      type: ActivityType.DirectBuyGift,
      schedule: EVERY_WEEK,
      describe,
      p3,
      p4: `${words}|${dance}`,
      // The button shows the first offer.
      backname: index === 0 ? PET_GIFT : "",
    },
    [{ title: describe, value, rewards }],
  ),
);

/** A pack that pops up by itself, and stays in the list of those on offer. */
const pushed = defineActivity(
  {
    id: FIRST_GIFT + GIFTS.length,
    type: ActivityType.PushedPack,
    schedule: EVERY_WEEK,
    describe: "本周特选礼包",
    p3: 350,
    p4: "本周之选，仅此一份|",
  },
  [{ title: "本周特选礼包", value: 12, rewards: join(chests(6), food(petSystem, 80), points(120)) }],
);

const pictures = CAMPS.flatMap(({ picture, mark, yields }, index) => [
  [picture, lettering(`${yields}提升`, { size: 30 })],
  [`dbc_btn_${index + 1}`, textBadge(mark, "jade", { size: 46 })],
]);
const gradeNotes = CAMPS.map((_, index) => [`challenge60_${index + 1}`, "需{}方可结缘，当前{}，提升至{}即可购买"]);

const petIcon = { sheets: barIcons({ [PET_GIFT]: ["paw-print", "宠礼", "orange"] }) };

export default defineContent(button, campPacks, petIcon, {
  tables: { funnytemp: rowsBy("id", [...activities, pushed]) },
  sheets: { directbuycamp: { group: "screens", frames: Object.fromEntries(pictures) } },
  images: {
    "offer_camp.jpg": offerBackdrop("jade", "paw-print"),
    "offer_push_activity.jpg": offerBackdrop("pink", "lotus"),
    "offer_gift.jpg": offerBackdrop("gold", "open-treasure-chest"),
  },
  texts: {
    ...Object.fromEntries(gradeNotes),
    directbuy_camp: "灵宠结缘",
    directbuy_gift: "直购豪礼",
    directbuy11: "剩余时间：<font color=#41ff28>{}</font>",
    directbuy12: "活动已结束",
  },
});
