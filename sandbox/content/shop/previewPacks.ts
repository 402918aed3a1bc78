/*
 * Offers three packs for money beside the preview of functions, with their banner and the texts of
 * its tabs. The packs share one set of fields and differ in id, name, price and goods.
 */
import { Currency } from "@/core/goods/currencies";
import { IconManager } from "@/core/resources/IconManager";
import { FOR_MONEY } from "@/shop/packs/rules";
import { HELP_BANNER, HELP_PACK_TYPE } from "@/shop/preview/rules";
import { banner } from "../art/recipes/banner";
import { defineContent } from "../build/defineContent";
import { SampleGoods } from "../core/goods/sampleGoods";
import { ForgingGoods } from "../items/forging/goods";
import { definePacks } from "./definePacks";

/**
 * `claimLater` holds for all three and agrees with the text that promises a claim at any time
 * after the purchase.
 */
const PACK = { mastype: HELP_PACK_TYPE, sontype: 1, buytype: FOR_MONEY, claimLater: true };

/**
 * The points keep close to 13 for a yuan: 80 for 6, 400 for 30 and 900 for 68.
 */
const packs = definePacks([
  {
    ...PACK,
    tid: 33_001,
    name: "初入仙途助力礼",
    price: 6,
    goods: `${Currency.point},80|${SampleGoods.travelChest},5`,
  },
  {
    ...PACK,
    tid: 33_002,
    name: "登堂入室助力礼",
    price: 30,
    goods: `${Currency.point},400|${SampleGoods.treasureChest},5|${ForgingGoods.whetstone},100`,
  },
  {
    ...PACK,
    tid: 33_003,
    name: "融会贯通助力礼",
    price: 68,
    goods: `${Currency.point},900|${SampleGoods.treasureChest},12|${ForgingGoods.evolutionStone},30`,
  },
]);

export default defineContent(packs, {
  files: {
    [IconManager.getBannerImg(HELP_BANNER)]: banner("功能助力", "crystal-ball", "violet", {
      subtitle: "新功能开启，助你一臂之力",
    }),
  },
  texts: {
    func_preview_functions: "功能",
    func_preview_rewards: "奖励",
    func_preview_packs: "助力",
    func_help_desc: "购买后可随时领取",
    openFunc10: "第{}关开启",
    openFunc11: "已开启",
    funny40: "已购买",
  },
});
