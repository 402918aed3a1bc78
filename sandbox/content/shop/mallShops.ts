/*
 * Stocks two shops, Mystical and Svip, with numbered rows of goods, prices and purchase limits.
 * Row numbers start again at 1 in each shop, so `shopRowId` takes the shop together with the
 * number. Mystical is put together from fixed rows, one generated row for each tower ticket and a
 * generated block of rows paid in gold; Svip rows also carry a `p1` that runs from 1 to 10. The
 * export adds a map from certain goods to the row that sells them, and tells the build which other
 * rows and texts a shop row refers to.
 */
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { Currency } from "@/core/goods/currencies";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { FIELD_TICKET } from "@/pve/bossHall/protocol";
import { WIPE_TICKET } from "@/pve/challenges/families";
import { TOWERS } from "@/pve/towers/protocol";
import { ShopSwitch } from "@/shop/frame/protocol";
import { SellType } from "@/shop/goods/rules";
import { substituteOf } from "../advance/shared/cardRows";
import { itemOf } from "../advance/shared/RowBook";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { toRow, toText } from "../build/references";
import { SampleGoods } from "../core/goods/sampleGoods";
import { DonationGoods } from "../guild/donationGoods";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { OutputPills } from "../items/pills";
import { SampleBoxes } from "../items/sampleBoxes";
import { CampTicket } from "../pve/camps";
import { defineShops, type ShopRowRecipe, shopRowId } from "./defineShops";
import { SIX_YUAN_TICKET } from "./samplePacks";
import { ShopTag } from "./shopTags";
import { VIP_TICKET } from "./vip";

/**
 * Mystical prices use all three of these, while each Svip price is in `point`. A row names the
 * currency beside the amount, so changing one without the other changes the price by a wide
 * margin: row 1 costs 5000 in gold, row 6 costs 20 in points.
 */
const { diamond, gold, point } = Currency;
/**
 * Both are sold in several rows at different rates, so compare the price of a single piece before
 * changing one. Mystical row 1 sells a whetstone for 500 gold (5000 / 10) and row 2 for 1000
 * (20,000 / 20), which is what earns row 1 its Bargain tag. An evolution stone costs 6 points in
 * Mystical row 10 (60 / 10) and 4.5 in Svip row 7 (90 / 20).
 */
const { whetstone, evolutionStone } = ForgingGoods;

/** What a night's gold is for: food for these each day, and an essence of each every week. */
const GOLD_SYSTEMS = [rideSystem, wingSystem, petSystem, talismanSystem, bladeSystem];
/**
 * The five systems take two rows each, so the block fills 40 to 49. It must end before 60, where
 * fixed rows are written later in the same object and would replace generated ones: there is room
 * for ten systems.
 */
const FIRST_GOLD_ROW = 40;
/**
 * The order of the systems decides the row numbers: ride gets 40 and 41, wings 42 and 43, and so
 * on to the blade with 48 and 49. Putting a new system anywhere but last renumbers those behind
 * it. The food costs 4000 gold apiece (40,000 / 10).
 */
const forGold = GOLD_SYSTEMS.flatMap((system): ShopRowRecipe[] => [
  { sells: [itemOf(system.types.grade ?? 0), 10], price: [[gold, 40_000]], storaged: 10 },
  { sells: [substituteOf(system), 1], price: [[gold, 500_000]], storagew: 2 },
]);

/** They sell what the road gives too: a little for gold each day, and more for jade to a player in a hurry. */
const shops = defineShops([
  {
    sellType: SellType.Mystical,
    switchId: ShopSwitch.Mystical,
    banner: 1,
    art: banner("神秘商店", "shop", "violet", { subtitle: "每日零点进新货" }),
    rows: {
      1: { sells: [whetstone, 10], price: [[gold, 5000]], storaged: 1, typeicon: ShopTag.Bargain },
      2: { sells: [whetstone, 20], price: [[gold, 20_000]], storaged: 5 },
      3: { sells: [gemId(1, 1), 3], price: [[gold, 15_000]], storaged: 3 },
      4: { sells: [gemId(2, 1), 3], price: [[gold, 15_000]], storaged: 3 },
      5: { sells: [evolutionStone, 2], price: [[gold, 60_000]], storaged: 3 },
      6: { sells: [OutputPills.experience, 1], price: [[point, 20]], storaged: 5 },
      7: { sells: [OutputPills.gold, 1], price: [[point, 20]], storaged: 5 },
      8: { sells: [SampleGoods.travelChest, 1], price: [[point, 30]], storaged: 10 },
      9: { sells: [SampleBoxes.bronzeKey, 2], price: [[point, 15]], storaged: 5 },
      10: { sells: [evolutionStone, 10], price: [[point, 60]], storaged: 5 },
      11: { sells: [SampleGoods.treasureChest, 1], price: [[point, 80]], storagew: 10 },
      12: { sells: [SampleGoods.renameCard, 1], price: [[point, 200]], storagem: 1 },
      13: { sells: [CampTicket.experience, 1], price: [[gold, 30_000]], storaged: 1 },
      14: { sells: [CampTicket.gold, 1], price: [[point, 20]], storaged: 2 },
      15: { sells: [CampTicket.batch, 1], price: [[point, 20]], storaged: 2 },
      16: { sells: [DonationGoods.timber, 1], price: [[point, 30]], storaged: 3 },
      17: { sells: [DonationGoods.gold, 1], price: [[point, 80]], storaged: 2 },
      18: { sells: [WIPE_TICKET, 1], price: [[point, 60]], storaged: 2 },
      ...Object.fromEntries(
        TOWERS.map(({ ticket }, index) => [19 + index, { sells: [ticket, 1], price: [[point, 40]], storaged: 2 }]),
      ),
      22: { sells: [FIELD_TICKET, 1], price: [[point, 40]], storaged: 2 },
      ...Object.fromEntries(forGold.map((row, index) => [FIRST_GOLD_ROW + index, row])),
      60: { sells: [SampleBoxes.supplyChoice, 1], price: [[diamond, 5]], storagew: 3 },
      61: { sells: [SampleBoxes.weaponChoice, 1], price: [[diamond, 30]], storagem: 1 },
      62: { sells: [SIX_YUAN_TICKET, 1], price: [[diamond, 60]], storagem: 1 },
      63: { sells: [VIP_TICKET, 1], price: [[point, 60]], storagew: 2 },
    },
  },
  {
    sellType: SellType.Svip,
    switchId: ShopSwitch.Svip,
    art: banner("贵族商店", "phoenix-crown", "gold", { subtitle: "贵族等级越高，货品越多" }),
    rows: {
      1: { p1: 1, sells: [SampleGoods.goldPouch, 10], price: [[point, 40]], storaged: 3 },
      2: { p1: 1, sells: [whetstone, 50], price: [[point, 50]], storaged: 3 },
      3: { p1: 2, sells: [OutputPills.experience, 3], price: [[point, 45]], storaged: 3 },
      4: { p1: 3, sells: [gemId(3, 2), 2], price: [[point, 60]], storaged: 3 },
      5: { p1: 4, sells: [gemId(4, 2), 2], price: [[point, 60]], storaged: 3 },
      6: { p1: 5, sells: [gemId(5, 2), 2], price: [[point, 60]], storaged: 3 },
      7: { p1: 6, sells: [evolutionStone, 20], price: [[point, 90]], storaged: 5 },
      8: { p1: 8, sells: [SampleGoods.treasureChest, 3], price: [[point, 180]], storagew: 10 },
      9: { p1: 10, sells: [SampleBoxes.weaponChoice, 1], price: [[point, 300]], storagew: 2 },
      10: { p1: 1, sells: [BETROTHAL_TOKEN, 1], price: [[point, 150]], storagew: 9 },
    },
  },
]);

/**
 * The row numbers in `MATERIAL_SHOP` are typed again by hand, so a row that moves above must move
 * here too, or the item leads to other goods. Where several rows sell an item, one is chosen: the
 * evolution stone points to row 5, paid in gold, not to row 10. The tower tickets repeat the
 * formula `19 + index`; three of them fit before the fixed row 22, which would replace a fourth.
 */
export default defineContent(shops, {
  staticData: {
    MATERIAL_SHOP: {
      [evolutionStone]: shopRowId(SellType.Mystical, 5),
      [CampTicket.experience]: shopRowId(SellType.Mystical, 13),
      [CampTicket.gold]: shopRowId(SellType.Mystical, 14),
      [CampTicket.batch]: shopRowId(SellType.Mystical, 15),
      [WIPE_TICKET]: shopRowId(SellType.Mystical, 18),
      ...Object.fromEntries(TOWERS.map(({ ticket }, index) => [ticket, shopRowId(SellType.Mystical, 19 + index)])),
      [DonationGoods.timber]: shopRowId(SellType.Mystical, 16),
      [DonationGoods.gold]: shopRowId(SellType.Mystical, 17),
      [BETROTHAL_TOKEN]: shopRowId(SellType.Svip, 10),
    },
  },
  references: {
    // A shop depends on the switch that opens it and on the goods row of its currency.
    shoptemp: ({ switchId, currency }) => [toRow("switchtemp", switchId), toRow("goodstemp", currency)],
    // The item and both currencies are looked up among the goods; the rows here have a single
    // price. The `&&` hands on an empty `typeicon` as it is, since the template would otherwise
    // ask for a text named `shop_tag_undefined`.
    shopgoodstemp: ({ itemid, moneytype1, moneytype2, typeicon }) => [
      ...[itemid, moneytype1, moneytype2].map((tid) => toRow("goodstemp", tid)),
      toText(typeicon && `shop_tag_${typeicon}`),
    ],
  },
  texts: {
    shop43: "已拥有：{}",
    shop_use_closed: "用途：{}",
    shop_renews: "{}后进新货",
    [`shop_tag_${ShopTag.Bargain}`]: "特惠",
    [`shop_tag_${ShopTag.MustHave}`]: "必备",
    [`shop_tag_${ShopTag.Today}`]: "今日",
    [`shop_tag_${ShopTag.Rare}`]: "稀有",
    [`shop_tag_${ShopTag.Growth}`]: "养成",
    [`shop_tag_${ShopTag.Experience}`]: "经验",
  },
});
