/*
 * Lists for the sweep the screens around recharging, VIP and first purchases. Most are frames
 * named directly; those that exist as pop-ups go through the popup helper.
 */
import { defineScreens } from "@tests/driver/sweep/defineScreens";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { UIConst } from "@/core/ui/UIConst";
import type { Game } from "../driver/Game";

/**
 * Builds the entry of a pop-up, with its way in and out. The void keeps evaluate from waiting for
 * whatever the client returns.
 */
const popup = (id: PopupId) => ({
  open: (game: Game) => game.evaluate(({ App }, popupId) => void App.ui.showPopupByName(popupId, []), id),
  close: "closeBtn",
});

export default defineScreens({
  screens: {
    recharge: { frame: "RechargeFrame" },
    privilegeCards: {
      frame: UIConst.PRIVILEGE_CARD,
      tabs: { gold: "PrivilegeTopItem[1]", phoenix: "PrivilegeTopItem[2]" },
    },
    vip: { frame: UIConst.VIP, tabs: { powers: "特权" } },
    vipPreview: { frame: "VippreFrame" },
    firstCharge: popup("FirstChargePop2"),
    firstChargeGift: popup("FirstChargePopFrame"),
    firstTreasure: { frame: "FirstTreasureFrame" },
    firstDraw: { frame: "FirstRechargeFrame" },
    functions: { frame: "FucPreviewFrame", tabs: { rewards: "奖励", packs: "助力" } },
    miniClientGift: popup("MiniClientGiftPop"),
  },
});
