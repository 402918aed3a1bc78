/*
 * Defines the shop where the coin of the draws is spent on tickets, companion cards and growth
 * cards. Each row names what it sells, its price and a limit on purchases, and defineShops turns
 * the rows into content. The export adds the shop's label and the name of its jump to that.
 */
import { petSystem } from "@/advance/pet/petSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { GoldGoods } from "@/draw/gold/protocol";
import { DRAW_SWITCH } from "@/draw/hub/protocol";
import { LampGoods } from "@/draw/lamps/protocol";
import { DRAW_SHOP, DRAW_SHOP_JUMP } from "@/draw/shop/protocol";
import { SKY_GOD_TOKEN } from "@/draw/skyGod/protocol";
import { TEN_DAY_TICKET } from "@/draw/tenDay/protocol";
import { itemOf } from "../advance/shared/RowBook";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { companionCard } from "../shikigami/roster";
import { defineShops, type ShopRowRecipe } from "../shop/defineShops";

/**
 * The coin is both the shop's currency and the price of each row, while the ticket is something it
 * sells.
 */
const { coin, ticket } = GoldGoods;
/** The legendary companion, which takes several cards for each star. */
const LEGEND = 15;
/**
 * Companion rows differ only in who is sold and for how much; one card a purchase and the limit of
 * 3 are the same for all, the legendary one included.
 */
const companion = (id: number, price: number): ShopRowRecipe => ({
  sells: [companionCard(id), 1],
  price: [[coin, price]],
  storagew: 3,
});

/**
 * The keys are the ids of the rows. Being whole numbers, they are enumerated in rising order
 * however they are written, so 10 comes after 9 and 23 before 24.
 */
const shops = defineShops([
  {
    sellType: DRAW_SHOP,
    switchId: DRAW_SWITCH,
    currency: coin,
    art: banner("灵缘商店", "yin-yang", "violet", { subtitle: "每召一次，便结一份灵缘" }),
    rows: {
      1: { sells: [ticket, 1], price: [[coin, 10]], storaged: 3 },
      2: companion(1, 40),
      3: companion(2, 40),
      4: companion(3, 100),
      5: companion(4, 100),
      6: companion(5, 300),
      10: companion(LEGEND, 400),
      7: { sells: [itemOf(rideSystem.types.card, 3), 1], price: [[coin, 240]], storagem: 2 },
      8: { sells: [itemOf(wingSystem.types.card, 3), 1], price: [[coin, 240]], storagem: 2 },
      9: { sells: [itemOf(petSystem.types.card, 4), 1], price: [[coin, 900]], storagem: 1 },
      21: { sells: [TEN_DAY_TICKET, 1], price: [[coin, 12]], storaged: 2 },
      22: { sells: [LampGoods.oil, 1], price: [[coin, 12]], storaged: 2 },
      24: { sells: [SKY_GOD_TOKEN, 1], price: [[coin, 12]], storaged: 3 },
      23: { sells: [LampGoods.soulFire, 1], price: [[coin, 15]], storaged: 2 },
    },
  },
]);

export default defineContent(shops, {
  texts: { lottery_shop: "灵缘" },
  json: { output: { [DRAW_SHOP_JUMP]: "灵缘商店" } },
});
