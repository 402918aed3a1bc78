/*
 * Sets out what the road sells: packs bought with Currency.point, each tied to a step of the road,
 * and a shop that takes the road's own coin. Both begin as literal tables, which definePacks and
 * defineShops turn into content, and the default export joins them with the shop's switch, banner
 * and texts. SCRIPTURE_PACK_STEP is shared with road.ts, whose hint must name the same step as the
 * pack.
 */
import { Currency } from "@/core/goods/currencies";
import { ESCORT_TICKET, STAR_TOKEN } from "@/fairy/escort/protocol";
import { ROAD_PACKS, ROAD_STEP_CONDITION, RoadGoods, RoadJump, RoadSwitch } from "@/fairy/road/protocol";
import { WANDERING_TICKET } from "@/fairy/wandering/protocol";
import { CROSS_ARENA_TICKET } from "@/pvp/crossArena/protocol";
import { DAN_TICKET } from "@/pvp/danBattle/protocol";
import { SellType } from "@/shop/goods/rules";
import { banner } from "../../art/recipes/banner";
import { defineContent } from "../../build/defineContent";
import { defineFunctions } from "../../core/defineFunctions";
import { SampleGoods } from "../../core/goods/sampleGoods";
import { atChapter } from "../../core/privilegeRows";
import { prize } from "../../guide/daily/prizes";
import { ForgingGoods } from "../../items/forging/goods";
import { definePacks } from "../../shop/definePacks";
import { defineShops } from "../../shop/defineShops";
import { ShopTag } from "../../shop/shopTags";
import { ROAD_CHAPTER } from "./chapters";

const { incense, essence, sigil, scripture, coin } = RoadGoods;
const of = (tid: number, count: number) => ({ tid, count });

/** The first pack that teaches body skills. */
export const SCRIPTURE_PACK_STEP = 5;

/** The step that each unlocks, its price in jade, and what it holds. */
const PACKS = [
  [1, 60, prize(of(incense, 40), of(essence, 10))],
  [3, 128, prize(of(incense, 80), of(essence, 30), of(sigil, 2))],
  [SCRIPTURE_PACK_STEP, 188, prize(of(essence, 50), of(sigil, 4), of(scripture, 10))],
  [8, 288, prize(of(essence, 80), of(sigil, 8), of(scripture, 20))],
  [12, 488, prize(of(essence, 160), of(sigil, 15), of(scripture, 40))],
  [16, 688, prize(of(essence, 260), of(sigil, 24), of(scripture, 70))],
] as const;

/**
 * Ids come from the place in PACKS, so the pack of step 5, third in the list, gets ROAD_PACKS *
 * 1000 + 3. Add new packs at the end: one put in the middle would give its id to a different pack
 * and shift those after it.
 */
const packs = definePacks(
  PACKS.map(([step, price, goods], index) => ({
    tid: ROAD_PACKS * 1000 + index + 1,
    mastype: ROAD_PACKS,
    sontype: 1,
    buytype: Currency.point,
    price,
    type1: ROAD_STEP_CONDITION,
    value1: step,
    goods,
  })),
);

/**
 * A price is a list of goods and count pairs. This makes a list of one, in the same coin that the
 * shop names as its currency.
 */
const price = (count: number) => [[coin, count]] as const;
/**
 * Rows 0 and 1 sell the same 20 incense: one at 1 coin with a stock of 1, the other at 3 coins
 * with a stock of 5. The chest is the one row limited by storagew instead of storaged.
 */
const shop = defineShops([
  {
    sellType: SellType.FairyRoad,
    switchId: RoadSwitch.Shop,
    currency: coin,
    art: banner("仙途商店", "horizon-road", "gold", { subtitle: "行路万里，换一身仙缘" }),
    rows: {
      0: { sells: [incense, 20], price: price(1), storaged: 1, typeicon: ShopTag.Bargain },
      1: { sells: [incense, 20], price: price(3), storaged: 5 },
      2: { sells: [essence, 5], price: price(4), storaged: 5 },
      3: { sells: [sigil, 1], price: price(8), storaged: 2 },
      4: { sells: [scripture, 2], price: price(5), storaged: 5 },
      5: { sells: [WANDERING_TICKET, 1], price: price(6), storaged: 2 },
      6: { sells: [ForgingGoods.evolutionStone, 3], price: price(4), storaged: 2 },
      7: { sells: [SampleGoods.treasureChest, 1], price: price(15), storagew: 3 },
      8: { sells: [DAN_TICKET, 1], price: price(6), storaged: 2 },
      9: { sells: [CROSS_ARENA_TICKET, 1], price: price(8), storaged: 2 },
      10: { sells: [ESCORT_TICKET, 1], price: price(8), storaged: 2 },
      11: { sells: [STAR_TOKEN, 2], price: price(5), storaged: 5 },
    },
  },
]);
const functions = defineFunctions([{ id: RoadSwitch.Shop, name: "仙途商店", opens: atChapter(ROAD_CHAPTER) }]);

/**
 * The gifts banner is drawn opaque because it is written as a JPEG, which has no transparency.
 */
export default defineContent(functions, shop, packs, {
  images: {
    "fairyroad_gifts.jpg": banner("仙途礼包", "present", "cyan", { subtitle: "行囊常满，仙路不孤", opaque: true }),
  },
  json: { output: { [RoadJump.Shop]: "仙途商店" } },
  texts: { fairyroad55: "{} <font color={}>（{}/{}）</font>", fairyroad56: "仙阶达到{}阶" },
});
