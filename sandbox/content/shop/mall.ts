/*
 * Sets up the mall: five shops behind switches, a button in the top bar, the title art and the tab
 * names. The wares themselves are not defined here.
 */
import { UIConst } from "@/core/ui/UIConst";
import { ShopSwitch } from "@/shop/frame/protocol";
import { pageTitle } from "../art/recipes/lettering";
import { defineContent } from "../build/defineContent";
import { defineFunctions } from "../core/defineFunctions";
import { atChapter, atVip } from "../core/privilegeRows";
import { barButtons } from "../mainui/barButtons";

/**
 * Four shops open by chapter, two of them together at chapter 8, while the Svip one asks for VIP
 * level 1 instead.
 */
const functions = defineFunctions([
  { id: ShopSwitch.Mystical, name: "神秘商店", opens: atChapter(8) },
  { id: ShopSwitch.Svip, name: "贵族商店", opens: atVip(1) },
  { id: ShopSwitch.Day, name: "每日商店", opens: atChapter(8) },
  { id: ShopSwitch.Week, name: "每周商店", opens: atChapter(12) },
  { id: ShopSwitch.Month, name: "每月商店", opens: atChapter(24) },
]);
const button = barButtons("top", { shop: { art: ["shop", "商城", "red"], index: 5, isWhite: 1 } });

/**
 * The "shop" sheet is also extended by godsHouse, which adds the frame shop_title_9 but gives no
 * group. Renaming the sheet here would part that frame from this group.
 */
export default defineContent(functions, button, {
  sheets: {
    shop: {
      group: [UIConst.Shop, "ExchangeShopFrame"],
      frames: {
        shop_title_1: pageTitle("神秘商店"),
        shop_title_2: pageTitle("贵族商店"),
        shop_day_title: pageTitle("每日商店"),
        shop_week_title: pageTitle("每周商店"),
        shop_mounth_title: pageTitle("每月商店"),
      },
    },
  },
  texts: {
    shop_tab_mystical: "神秘",
    shop_tab_svip: "贵族",
    shop_tab_day: "每日",
    shop_tab_week: "每周",
    shop_tab_month: "每月",
  },
});
