/*
 * Defines what the couple feature sells: three marriage packs and the stock of the couple's shop.
 * The packs hand out tokens and coins, and the coins in turn are the currency of the shop, so
 * prices here and amounts there have to be balanced together. The export adds the button, the tab
 * pictures and the backdrop of the packs page.
 */
import { Currency } from "@/core/goods/currencies";
import { BeautyType } from "@/couple/beauties/protocol";
import { COUPLE_COIN, COUPLE_SWITCH } from "@/couple/model/rules";
import { MARRIAGE_PACKS } from "@/couple/packs/rules";
import { PVP_TICKET } from "@/couple/pvp/protocol";
import { RingType } from "@/couple/ring/protocol";
import { COUPLE_SHOP, COUPLE_SHOP_JUMP } from "@/couple/shop/protocol";
import { COUPLE_TASKS_JUMP } from "@/couple/tasks/protocol";
import { TRIAL_TICKET } from "@/couple/trial/protocol";
import { BETROTHAL_TOKEN } from "@/couple/wall/rules";
import { FOR_MONEY } from "@/shop/packs/rules";
import { itemOf } from "../advance/shared/RowBook";
import { luckyKnot } from "../art/emblems";
import type { Subject } from "../art/icon";
import { fullMoon } from "../art/keepsakes";
import { banner } from "../art/recipes/banner";
import { medallion } from "../art/recipes/medallion";
import { defineContent } from "../build/defineContent";
import { SampleGoods } from "../core/goods/sampleGoods";
import { ForgingGoods, gemId } from "../items/forging/goods";
import { barButtons } from "../mainui/barButtons";
import { definePacks } from "../shop/definePacks";
import { defineShops } from "../shop/defineShops";
import { chests, join, points } from "../shop/growthGoods";
import { offerBackdrop } from "../shop/offerBackdrop";

/**
 * Goods in packs are text in the form tid,count, which join then combines; the objects used for
 * prizes would not fit here.
 */
const tokens = (count: number) => `${BETROTHAL_TOKEN},${count}`;
const coins = (count: number) => `${COUPLE_COIN},${count}`;

/**
 * Pack ids are the category times 1000 plus a running number, so the three packs take FIRST_PACK
 * and the two ids after it.
 */
const FIRST_PACK = MARRIAGE_PACKS * 1000 + 1;
/**
 * Spread into the three packs, which thereby land in the same category and share an icon.
 */
const SERIES = { mastype: MARRIAGE_PACKS, sontype: 1, icon: "marriage" } as const;
/**
 * The first pack is bought with points and the other two with money. Their 1, 3 and 9 tokens are
 * exactly what the three betrothal gifts ask for, so a pack always covers one gift.
 */
const packs = definePacks([
  {
    ...SERIES,
    tid: FIRST_PACK,
    name: "月下初逢",
    buytype: Currency.point,
    price: 188,
    desc: "一缕红绳，牵起初见",
    goods: join(tokens(1), coins(100)),
  },
  {
    ...SERIES,
    tid: FIRST_PACK + 1,
    name: "花好月圆",
    buytype: FOR_MONEY,
    price: 18,
    desc: "玉佩之盟，情定三生",
    goods: join(tokens(3), coins(500), points(300)),
  },
  {
    ...SERIES,
    tid: FIRST_PACK + 2,
    name: "凤冠霞帔",
    buytype: FOR_MONEY,
    price: 68,
    desc: "十里红妆，不负良辰",
    goods: join(tokens(9), coins(2000), points(1200), chests(5)),
  },
]);

/**
 * A price is a list of tid and count pairs; in this shop it holds a single pair, in coins.
 */
const price = (count: number) => [[COUPLE_COIN, count]] as const;
/**
 * The row numbers identify the offers. Rows 10 and 11 sell beauties 4 and 5, the two that foes do
 * not drop, so removing them would take away that way of getting them. A row carries either
 * storaged or storagew, not both.
 */
const shop = defineShops([
  {
    sellType: COUPLE_SHOP,
    switchId: COUPLE_SWITCH,
    currency: COUPLE_COIN,
    art: banner("仙侣花铺", "lotus-flower", "pink", { subtitle: "连理花开，换一份心意" }),
    rows: {
      1: { sells: [ForgingGoods.whetstone, 20], price: price(20), storaged: 3 },
      2: { sells: [ForgingGoods.evolutionStone, 3], price: price(40), storaged: 2 },
      3: { sells: [gemId(1, 2), 1], price: price(60), storaged: 2 },
      4: { sells: [gemId(2, 2), 1], price: price(60), storaged: 2 },
      5: { sells: [SampleGoods.treasureChest, 1], price: price(150), storagew: 3 },
      6: { sells: [BETROTHAL_TOKEN, 1], price: price(300), storagew: 1 },
      7: { sells: [itemOf(RingType.Ring), 30], price: price(30), storaged: 3 },
      8: { sells: [itemOf(RingType.Look, 3), 1], price: price(200), storagew: 2 },
      9: { sells: [itemOf(RingType.Look, 4), 1], price: price(360), storagew: 1 },
      10: { sells: [itemOf(BeautyType.Beauty, 4), 1], price: price(220), storagew: 2 },
      11: { sells: [itemOf(BeautyType.Beauty, 5), 1], price: price(380), storagew: 1 },
      12: { sells: [TRIAL_TICKET, 1], price: price(40), storaged: 2 },
      13: { sells: [PVP_TICKET, 1], price: price(60), storaged: 1 },
    },
  },
]);

const button = barButtons("top", { marriage: { art: [luckyKnot, "良缘", "red"], index: 82 } });
/**
 * One medallion per pack, named after it and kept in the same order: mar_sel_1 belongs to the
 * first pack.
 */
const tab = (subject: Subject, name: string) => medallion(subject, name, { size: 92, tone: "red" });

/**
 * The output texts name the shop and the couple's tasks by their jump ids, which is how the jumpid
 * of the coins refers to the tasks.
 */
export default defineContent(button, shop, packs, {
  sheets: {
    marriage: {
      group: "screens",
      frames: {
        mar_sel_1: tab(luckyKnot, "初逢"),
        mar_sel_2: tab(fullMoon, "月圆"),
        mar_sel_3: tab("phoenix-crown", "凤冠"),
      },
    },
  },
  images: { "offer_marriage.jpg": offerBackdrop("red", luckyKnot) },
  json: { output: { [COUPLE_SHOP_JUMP]: "仙侣花铺", [COUPLE_TASKS_JUMP]: "仙侣同心" } },
  texts: { cp_packs: "良缘礼包" },
});
