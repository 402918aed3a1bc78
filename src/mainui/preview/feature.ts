/*
 * Registers the popups, the rewards tab and the main screen's button for the previews of
 * functions. The views are reached through dynamic imports, so their code is loaded on demand; the
 * imports of them above are types alone and load nothing.
 */
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { openByName } from "@/core/switches/SwitchHelps";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { bindSlot } from "../bindSlot";
import { previewButton, previewDot, showsPreviews } from "./previews";
import { PREVIEW_FRAME, PREVIEW_SWITCH, PreviewTab } from "./protocol";
import type { FuncOpenPop } from "./views/FuncOpenPop";
import type { FuncPreviewPop } from "./views/FuncPreviewPop";

/**
 * Adds the two names to the shared interface by declaration merging. They must match the keys of
 * the popups below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FuncOpenPop: FuncOpenPop;
    FuncPreviewPop: FuncPreviewPop;
  }
}

export default defineFeature({
  popups: {
    FuncOpenPop: () => import("./views/FuncOpenPop"),
    FuncPreviewPop: () => import("./views/FuncPreviewPop"),
  },
  register() {
    addHubTab(PREVIEW_FRAME, {
      key: PreviewTab.Rewards,
      order: PreviewTab.Rewards,
      label: "func_preview_rewards",
      title: "func_preview_title",
      page: lazyPage("FuncRewardPage", () => import("./views/FuncRewardPage")),
      redDot: { check: () => RedPointUtils.checkFunRedpoint(), events: [GEvent.FUN_OPEN_GET] },
    });
    bindSlot("fucPreviewBtn", {
      switches: [PREVIEW_SWITCH],
      check: showsPreviews,
      click: () => openByName("openFucPreview"),
      // The picture and the note are functions because the announced pack depends on the player's
      // chapter, as does the check.
      picture: () => previewButton()?.picture,
      note: () => previewButton()?.label,
      dot: previewDot,
      events: [GEvent.CHAPTER_CHANGE],
    });
  },
});
