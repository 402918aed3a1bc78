/*
 * Registers the palace's treasury and shop with the rest of the game: screens, red dots, opener,
 * shop, links and a tab in another hub. The declarations extend shared name tables for the
 * compiler, while `defineFeature` and `register` supply the screens, checks and opener behind
 * them. The links go through the opener when they are followed. The views are imported as types or
 * on demand, so registering does not load them.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { drawPages } from "@/draw/shared/drawPages";
import { addShop } from "@/shop/goods/addShop";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { PALACE_DRAW_JUMP, PALACE_SHOP_JUMP, Seat, seatSwitch } from "../palace";
import { DrawTab, PALACE_LUCK, PALACE_SELL_TYPE } from "./protocol";
import { DRAW_EVENTS, palaceDrawChecks } from "./redPoints";
import type { LingXiaoDrawFrame } from "./views/LingXiaoDrawFrame";
import type { LingXiaoDrawPopUI } from "./views/LingXiaoDrawPopUI";

/**
 * An interface cannot extend a `typeof` expression directly, so the checks get a named type first.
 */
type DrawChecks = typeof palaceDrawChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    LINGXIAO_SHOP: [];
    /** Somebody has drawn a treasure. */
    LING_XIAO_DRAW: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DrawChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openLingxiaoDraw(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LingXiaoDrawFrame: LingXiaoDrawFrame;
  }
  interface Popups {
    LingXiaoDrawPopUI: LingXiaoDrawPopUI;
  }
}

/**
 * One switch governs the opener, both links and the hub tab, so they depend on the same condition.
 */
const SWITCH = seatSwitch(Seat.Emperor);

export default defineFeature({
  frames: { LingXiaoDrawFrame: () => import("./views/LingXiaoDrawFrame") },
  popups: { LingXiaoDrawPopUI: () => import("./views/LingXiaoDrawPopUI") },
  register() {
    addRedPointChecks(palaceDrawChecks);
    addOpenHelpers({ openLingxiaoDraw: openHelper({ screen: "LingXiaoDrawFrame", switches: [SWITCH] }) });
    addShop(PALACE_SELL_TYPE, { event: "LINGXIAO_SHOP" });
    // Looks the helper up when called, not at registration, and serves both the link and the draw
    // page of this luck id.
    const openDraw = () => SwitchHelps.openLingxiaoDraw(DrawTab.Draw);
    addJump(PALACE_SHOP_JUMP, () => SwitchHelps.openLingxiaoDraw(DrawTab.Shop), { openType: SWITCH });
    addJump(PALACE_DRAW_JUMP, openDraw, { openType: SWITCH });
    drawPages.register(PALACE_LUCK, openDraw);
    // Gives the draw view a second home beside `LingXiaoDrawFrame`, here without the shop.
    addHubTab("SectAltarFrame", {
      key: "palace",
      order: 1,
      label: "lx_draw",
      switchId: SWITCH,
      background: sceneryName("sky_treasury"),
      page: lazyPage("LingXiaoDrawView", () => import("./views/LingXiaoDrawView")),
      redDot: { check: palaceDrawChecks.checkLingxiaoDrawRP, events: DRAW_EVENTS },
    });
  },
});
