/*
 * Describes the packs that the game pushes at the player, together with their button, pictures and
 * texts. Three packs are written out by hand, and the GROWTH list adds one or two more for each
 * growth system; definePacks receives them all in one list. A pack names its picture in p6, which
 * the references rule turns into a resource, while the images table draws a picture under the name
 * derived from the same key. The ids follow from the master type and the subtype, so a new pack
 * must take a subtype that no other pushed pack uses.
 */
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { ConditionType } from "@/core/conditions/ConditionType";
import { Currency } from "@/core/goods/currencies";
import { HOUR_SECONDS } from "@/core/time/units";
import { FOR_MONEY, GIFT_PACKS_SWITCH, PackType } from "@/shop/packs/rules";
import { pushArt } from "@/shop/push/pushArt";
import { PushTime } from "@/shop/push/pushPacks";
import { giftBox } from "../art/festive";
import { defineContent } from "../build/defineContent";
import { toResource } from "../build/references";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";
import { definePacks, type PackRecipe } from "./definePacks";
import { card, chests, food, gold, join, points } from "./growthGoods";
import { offerBackdrop } from "./offerBackdrop";

/** The first twenty chapters are full of lessons, in which nothing should pop up between. */
const functions = defineFunctions([{ id: GIFT_PACKS_SWITCH, name: "限时礼包", opens: atChapter(20) }]);
const button = barButtons("left", { push_pack: { art: [giftBox, "特惠", "red"], index: 3 } });

/** From this VIP grade on, no pack pops up after a growth step. */
const SPARED_GRADE = 4;
/**
 * The master types whose p6 is read as a picture key. The references rule yields nothing for a
 * pack of another type, even if its p6 is filled.
 */
const PUSHED_TYPES: readonly number[] = [PackType.Push, PackType.UpgradeGift];
const PUSHED = { mastype: PackType.Push } as const;
/**
 * Gives the condition fields of a recipe. It is spread near the top, so a type1 or value1 written
 * further down in the same recipe would replace it.
 */
const fromChapter = (chapter: number) => ({ type1: ConditionType.Chapter, value1: chapter });

/** What the growth screens offer beside their track, and for a few hours after a new step. */
const GROWTH: readonly [system: CardSystem, name: string, fromChapter: number][] = [
  [wingSystem, "仙翼", 20],
  [rideSystem, "坐骑", 21],
  [bladeSystem, "飞剑", 22],
  [talismanSystem, "法器", 23],
  [artifactSystem, "神兵", 29],
];

/**
 * The index counts all systems, with or without a gift, and it goes into the gift's id. Moving a
 * row of GROWTH or inserting one before the end therefore renumbers the gifts behind it.
 */
const growthPacks = GROWTH.flatMap(([system, name, chapter], index): PackRecipe[] => {
  // The line is both the subtype and the tens of the id. A line of 3 would give 3 * 10 + 1 = 31 on
  // top of the master type's thousands. Systems without a gift group fall back to 0, so at most
  // one of them can stand in GROWTH before two packs share an id.
  const line = system.giftGroup ?? 0;
  const own = {
    ...PUSHED,
    ...fromChapter(chapter),
    tid: PackType.Push * 1000 + line * 10 + 1,
    sontype: line,
    name: `${name}助力礼包`,
    icon: "pack_growth",
    desc: `${name}进阶，一步登云`,
    buytype: Currency.point,
    price: 120,
    p3: 200,
    p6: "growth",
    // Twice the price, at what the shops ask for each.
    goods: join(food(system, 60), chests(1), gold(160_000)),
  };
  if (!system.offersUpgradeGift) return [own];
  // The gift's id counts places in the list: the wings, at index 0, end in 1, and the artifacts,
  // at index 4, would end in 5. Here p3 carries the VIP grade, whereas the pack above keeps 200 in
  // the same field, so the meaning of p3 hangs on the master type.
  const gift = {
    tid: PackType.UpgradeGift * 1000 + index + 1,
    mastype: PackType.UpgradeGift,
    sontype: system.types.grade ?? 0,
    name: `${name}进阶贺礼`,
    icon: "pack_growth",
    desc: "进阶之喜，限时相贺",
    buytype: FOR_MONEY,
    price: 6,
    p2: 18,
    p6: "growth",
    p3: SPARED_GRADE,
    duration: 4 * HOUR_SECONDS,
    goods: join(card(system, 2), food(system, 80)),
  };
  return [own, gift];
});

/**
 * The subtypes 30 to 32 follow the same id pattern as the growth packs, 30 * 10 + 1 being the 301
 * of 74_301. They must stay clear of the systems' gift groups.
 */
const packs = definePacks([
  {
    ...PUSHED,
    ...fromChapter(20),
    tid: 74_301,
    sontype: 30,
    name: "每日精进礼包",
    icon: "pack_daily",
    desc: "今日修行，事半功倍",
    buytype: Currency.point,
    price: 60,
    renews: "day",
    p1: PushTime.Daily,
    p3: 300,
    p6: "daily",
    goods: join(chests(2), gold(150_000)),
  },
  {
    ...PUSHED,
    ...fromChapter(24),
    tid: 74_311,
    sontype: 31,
    name: "灵翼天降",
    icon: "pack_avatar",
    buytype: FOR_MONEY,
    price: 12,
    p1: PushTime.Timed,
    p2: 68,
    p4: "2",
    duration: 48 * HOUR_SECONDS,
    goods: join(card(wingSystem, 3), food(wingSystem, 60), points(120)),
  },
  {
    ...PUSHED,
    ...fromChapter(30),
    tid: 74_321,
    sontype: 32,
    name: "破境庆典礼包",
    icon: "pack_festive",
    desc: "三十重天，普天同庆",
    buytype: FOR_MONEY,
    price: 30,
    p1: PushTime.Timed,
    p2: 128,
    p3: 400,
    p4: "3",
    duration: 24 * HOUR_SECONDS,
    goods: join(chests(12), card(rideSystem, 3), points(300)),
  },
  ...growthPacks,
]);

/**
 * Turns the resource name into the file name under which the picture is stored. The pattern is
 * tied to the end, so only a closing _jpg changes, and a name without it passes through as it is.
 */
const image = (key: string) => pushArt(key).replace(/_jpg$/, ".jpg");

/**
 * The ride pack's id is worked out here a second time with the formula of growthPacks. Both must
 * change together, or the setting points at a pack that does not exist.
 */
export default defineContent(button, functions, packs, {
  config: { RIDE_INDUL_GIFT: `${PackType.Push * 1000 + (rideSystem.giftGroup ?? 0) * 10 + 1}` },
  references: {
    // A pack without p6 gives an empty list, so it asks for no picture.
    indulgencegifttemp: ({ mastype, p6 }) => (p6 && PUSHED_TYPES.includes(mastype) ? [toResource(pushArt(p6))] : []),
  },
  images: {
    [image("1")]: offerBackdrop("red", "present"),
    [image("travel")]: offerBackdrop("cyan", "footprint"),
    [image("daily")]: offerBackdrop("blue", "sunrise"),
    [image("growth")]: offerBackdrop("jade", "growth"),
    [image("avatar")]: offerBackdrop("violet", "feathered-wing"),
    [image("festive")]: offerBackdrop("orange", "firecrackers"),
  },
  texts: {
    directbuy18: "专属特惠",
    offer_rebate: "超值",
    push_pack_title: "限时特惠",
    purchase09: "是否花费<font color='{}'>{}仙玉</font>购买该礼包？",
    purchase10: "限购{}次",
    purchase11: "每周限购{}次",
  },
});
