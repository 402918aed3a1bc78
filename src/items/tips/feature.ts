/*
 * Ties the item tips to the rest of the program. The declarations give the popups and the
 * red-point check their types, and the feature object supplies the matching loaders and hooks.
 * register fills the shared registries with routes, jumps, checks and side tips, while start
 * attaches the listeners that react to goods events.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { sideTipViews } from "@/mainui/sideTips/SpecialTipsBar";
import { equipTipType, SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { tipRoutes } from "@/widgets/items/TipsManager";
import type { ChoiceBoxTip } from "./boxes/ChoiceBoxTip";
import type { GoodsDetailsTipOpenFrame } from "./boxes/GoodsDetailsTipOpenFrame";
import { checkBoxGoodsCanUse } from "./boxes/redPoints";
import type { EquipTips } from "./equipment/EquipTips";
import type { LegendWeaponGoodsTip } from "./equipment/LegendWeaponGoodsTip";
import type { AppellGoodsTips } from "./goods/AppellGoodsTips";
import type { DevourFoodsTips } from "./goods/DevourFoodsTips";
import type { GemGoodsTips } from "./goods/GemGoodsTips";
import type { GoodsDetailsFrame } from "./goods/GoodsDetailsFrame";
import type { GoodsDetailsTipFrame } from "./goods/GoodsDetailsTipFrame";
import { chapterBossLeaves, fallsOnRoad, roadAwaits } from "./loot";
import { SourceJump } from "./protocol";
import { routes } from "./routes";
import { BetterEquippedTip } from "./side/BetterEquippedTip";
import { CanUseBoxTip } from "./side/CanUseBoxTip";
import { checkGoods, passOverHeldBoxes } from "./side/goodsOffers";

/**
 * Merges these names into the shared Popups interface. They match the keys of popups below, so a
 * new tip needs an entry in both places.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    GoodsDetailsTipFrame: GoodsDetailsTipFrame;
    GoodsDetailsFrame: GoodsDetailsFrame;
    GoodsDetailsTipOpenFrame: GoodsDetailsTipOpenFrame;
    ChoiceBoxTip: ChoiceBoxTip;
    GemGoodsTips: GemGoodsTips;
    AppellGoodsTips: AppellGoodsTips;
    DevourFoodsTips: DevourFoodsTips;
    EquipTips: EquipTips;
    LegendWeaponGoodsTip: LegendWeaponGoodsTip;
  }
}

/**
 * Adds the check's signature to the shared interface, under the same name by which register hands
 * over the function.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkBoxGoodsCanUse(goods: GoodsInfo): boolean;
  }
}

/** Ten plain parts and ten of the god suit. */
const OFFERED_PARTS = 20;

/** Each leaves its spoils once, as a rematch brings only a prize. So behind the last chapter there are none left. */
const hasChapterBoss = (): boolean => App.playerVo.chapter <= StaticData.MAX_CHAPTER;

export default defineFeature({
  popups: {
    // Each popup is a dynamic import, so its module loads on demand. The imports of these classes
    // above are type-only for the same reason: a normal import would pull the modules in at once.
    GoodsDetailsTipFrame: () => import("./goods/GoodsDetailsTipFrame"),
    GoodsDetailsFrame: () => import("./goods/GoodsDetailsFrame"),
    GoodsDetailsTipOpenFrame: () => import("./boxes/GoodsDetailsTipOpenFrame"),
    ChoiceBoxTip: () => import("./boxes/ChoiceBoxTip"),
    GemGoodsTips: () => import("./goods/GemGoodsTips"),
    AppellGoodsTips: () => import("./goods/AppellGoodsTips"),
    DevourFoodsTips: () => import("./goods/DevourFoodsTips"),
    EquipTips: () => import("./equipment/EquipTips"),
    LegendWeaponGoodsTip: () => import("./equipment/LegendWeaponGoodsTip"),
  },

  register() {
    // The keys of routes are the popup ids, so a route added there is registered without a change
    // here.
    for (const [popupId, route] of Object.entries(routes)) tipRoutes.register(popupId, route);
    // This jump and the next both open the road. They differ in what they are said to give and in
    // their conditions: this one passes awaits, the next one isThere.
    addJump(SourceJump.Road, () => App.scene.showRoad(), { gives: fallsOnRoad, awaits: roadAwaits });
    // isThere is evaluated when it is asked for, so it follows the player's progress. In chapter
    // MAX_CHAPTER the boss still counts, and one chapter later it does not.
    addJump(SourceJump.ChapterBoss, () => App.scene.showRoad(), { isThere: hasChapterBoss, gives: chapterBossLeaves });
    addRedPointChecks({ checkBoxGoodsCanUse });
    // A factory is registered, so a new view is built for each request. It must return the view
    // directly, which is why the side tips are imported normally and not on demand.
    sideTipViews.register(SpecialTipType.TYPE_USE_BOX, () => new CanUseBoxTip());
    // Parts count from 1 and the last is included, so types for parts 1 to 20 are registered, all
    // with the same view class. A larger OFFERED_PARTS needs equipTipType to cover the added
    // parts.
    for (let part = 1; part <= OFFERED_PARTS; part++) {
      sideTipViews.register(equipTipType(part), () => new BetterEquippedTip());
    }
  },

  start() {
    // Runs on SEND_OVER, apart from checkGoods, which runs on every GOODS_UPDATE.
    DispatcherManager.addListener(GEvent.SEND_OVER, passOverHeldBoxes);
    DispatcherManager.addListener(GEvent.GOODS_UPDATE, checkGoods);
  },
});
