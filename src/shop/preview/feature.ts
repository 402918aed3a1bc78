/*
 * Plugs the function preview into the game: its frame, the helper that opens it, and two hub tabs.
 * Everything but the type declarations and the red dot check happens through defineFeature, whose
 * register adds the helper and tabs. The frame itself starts with no tabs, so what it shows comes
 * from addHubTab calls such as these. Views are reached through import(), and the frame's class
 * only as a type, so none of them loads along with this module.
 */
import { App } from "@/core/App";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { functionPacks } from "@/mainui/preview/previews";
import { PREVIEW_FRAME, PREVIEW_SWITCH, PreviewTab } from "@/mainui/preview/protocol";
import { isChargingOpen } from "@/widgets/buy/OutputAlert";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { HELP_PACK_TYPE } from "./rules";
import type { FucPreviewFrame } from "./views/FucPreviewFrame";

/**
 * Merged into the shared interface for the type checker only; the function itself is supplied by
 * addOpenHelpers in register, and the two must keep the same name.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFucPreview(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FucPreviewFrame: FucPreviewFrame;
  }
}

/**
 * Asks for the packs anew at each check, so the answer follows the current list.
 */
const checkFucPreviewRp = (): boolean => functionPacks().some((pack) => App.directBuy.callsBuyer(pack));

export default defineFeature({
  frames: { [PREVIEW_FRAME]: () => import("./views/FucPreviewFrame") },
  register() {
    addOpenHelpers({ openFucPreview: openHelper({ screen: PREVIEW_FRAME, switches: [PREVIEW_SWITCH] }) });
    addHubTab(PREVIEW_FRAME, {
      key: PreviewTab.Functions,
      order: PreviewTab.Functions,
      label: "func_preview_functions",
      title: "func_preview_title",
      page: lazyPage("FucPreviewView", () => import("./views/FucPreviewView")),
      redDot: {
        check: checkFucPreviewRp,
        events: [GEvent.POINT_CHANGE, GEvent.GOODPACKAGE_UPDATE, GEvent.CHAPTER_CHANGE],
      },
    });
    addHubTab(PREVIEW_FRAME, {
      key: PreviewTab.Packs,
      order: PreviewTab.Packs,
      label: "func_preview_packs",
      title: "func_preview_title",
      page: lazyPage("FucPreviewBuyView", () => import("./views/FucPreviewBuyView")),
      shown: isChargingOpen,
      redDot: {
        // Tests for packs that are due, whereas the functions tab asks callsBuyer; the two dots
        // can therefore differ.
        check: () =>
          IndulgenceGiftCate.instance.getMasTypeTempByMas(HELP_PACK_TYPE).some((pack) => App.directBuy.isPackDue(pack)),
        events: [GEvent.GOODPACKAGE_UPDATE],
      },
    });
  },
});
