/*
 * Registers the ways into the road from elsewhere: function entries, jump links, a condition on
 * the step, and two pages placed in the frames of the talents and of the exchange shop. Everything
 * that reads the player's state or opens a screen is passed as a function, so nothing is opened or
 * read while registering. The pages themselves are loaded through lazy imports.
 */
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { addJump } from "@/core/links/addJump";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { TurnupTab } from "@/cultivation/turnup/protocol";
import { ExchangeTab } from "@/shop/exchange/protocol";
import { addShop } from "@/shop/goods/addShop";
import { SellType } from "@/shop/goods/rules";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ROAD_STEP_CONDITION, RoadJump, RoadSwitch, RoadTab } from "./protocol";
import { talentDot } from "./redPoints";

/** The links to the road, and its pages in the frames of other features. */
export function addRoadDoors(): void {
  // Looks up the helper at the moment of the call, so registering does not depend on when
  // `openFairyRoad` is added. The same function serves the function entry and the jump.
  const open = () => SwitchHelps.openFairyRoad();
  const openTalents = () => SwitchHelps.openTurnup(TurnupTab.Talent);
  const openShop = () => SwitchHelps.openExchangeShop(ExchangeTab.FairyRoad);
  functionEntries.register(RoadSwitch.Road, open);
  functionEntries.register(RoadSwitch.TimeDoor, () => SwitchHelps.openFairyRoad(RoadTab.TimeDoor));
  functionEntries.register(RoadSwitch.BodySkills, openTalents);
  addJump(RoadJump.Road, open, { openType: RoadSwitch.Road, page: UIConst.FAIRY_ROAD });
  addJump(RoadJump.BodySkills, openTalents, { openType: RoadSwitch.BodySkills, page: UIConst.TURNUP });
  addJump(RoadJump.Shop, openShop, { openType: RoadSwitch.Shop, page: "ExchangeShopFrame" });
  // Read afresh at each call, so the condition follows the step that the server last pushed.
  addCondition(ROAD_STEP_CONDITION, { progress: () => App.fairyroad.fairyRoadStep, text: "fairyroad16" });
  addHubTab(UIConst.TURNUP, {
    key: TurnupTab.Talent,
    order: TurnupTab.Talent,
    name: "talentTab",
    label: "road_tab_talent",
    switchId: RoadSwitch.BodySkills,
    teaser: true,
    page: lazyPage("FairyRoadBodySkill", () => import("./views/FairyRoadBodySkill")),
    redDot: talentDot,
  });
  // The event named here has to match the one in the shop tab's red dot below; otherwise the dot
  // would not be checked again after a shop update.
  addShop(SellType.FairyRoad, { event: "FAIRYROADSHOP_UPDATE" });
  addHubTab("ExchangeShopFrame", {
    key: ExchangeTab.FairyRoad,
    order: ExchangeTab.FairyRoad,
    label: "fairy_road",
    page: lazyPage("FairyRoadShopView", () => import("./views/gifts/FairyRoadShopView")),
    switchId: RoadSwitch.Shop,
    redDot: {
      // Depends on the shop's state as well as on what the player holds, hence both kinds of
      // events below.
      check: () => RedPointUtils.checkShopBuyRP(SellType.FairyRoad),
      events: ["FAIRYROADSHOP_UPDATE", ...HELD_COUNT_EVENTS],
    },
  });
}
