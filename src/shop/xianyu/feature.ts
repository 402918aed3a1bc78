/*
 * Registers the packs for the premium currency: their manager as App.xx, their screen, a red point
 * check and a button on the top bar. The button stands for both lists, so its visibility and its
 * dot ask them one after the other. When the screen is opened it clears the manager's first-visit
 * flag and raises XIAN_YU_PACK_RED, which makes the button drop its note.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { addBarButton } from "@/mainui/addBarButton";
import { XIAN_YU_SWITCHES, XIAN_YU_TYPES, type XianYuType } from "./rules";
import type { XianYuPackFrame } from "./views/XianYuPackFrame";
import { XianYuPackManager } from "./XianYuPackManager";

declare module "@/core/App" {
  interface AppMembers {
    xx: XianYuPackManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player has looked at the packs for the premium currency. */
    XIAN_YU_PACK_RED: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether the player could have a pack of the list with what he holds. */
    checkXianYuTogRed(mastype: XianYuType): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    XianYuPackFrame: XianYuPackFrame;
  }
}

/**
 * A closed switch ends the test before the packs are looked at. Otherwise one displayed pack that
 * calls its buyer is enough.
 */
const checkXianYuTogRed = (mastype: XianYuType) =>
  isopen(XIAN_YU_SWITCHES[mastype], false) &&
  App.xx.getDisplayTempVec(mastype).some((pack) => App.directBuy.callsBuyer(pack));

export default defineFeature({
  models: () => ({ xx: XianYuPackManager.instance }),
  frames: { XianYuPackFrame: () => import("./views/XianYuPackFrame") },
  register() {
    addRedPointChecks({ checkXianYuTogRed });
    addBarButton("top", {
      type: "xian_yu_pack",
      // The button names no switches because the lists have different ones, which getIsAllBuy
      // tests itself. One open list with a pack on offer keeps the button.
      check: () => XIAN_YU_TYPES.some((mastype) => App.xx.getIsAllBuy(mastype)),
      recheckOn: [GEvent.GOODPACKAGE_UPDATE],
      click: () => void App.ui.open("XianYuPackFrame"),
      dot: {
        // The dot also follows POINT_CHANGE, since the player's holdings count here but not for
        // the button's visibility.
        check: () => XIAN_YU_TYPES.some(checkXianYuTogRed),
        events: [GEvent.XIAN_YU_PACK_RED, GEvent.POINT_CHANGE, GEvent.GOODPACKAGE_UPDATE],
      },
      // Undefined means no note, which is the case from the first opening of the screen onwards.
      note: () => (App.xx.isFirstEnter ? Language.getString("xianyu_new") : undefined),
      events: [GEvent.XIAN_YU_PACK_RED],
    });
  },
});
