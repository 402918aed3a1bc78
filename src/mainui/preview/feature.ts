import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { bindSlot } from "../bindSlot";
import { previewButton, showsPreviews } from "./previews";
import { PREVIEW_SWITCH } from "./protocol";
import type { FuncOpenPop } from "./views/FuncOpenPop";
import type { FuncPreviewPop } from "./views/FuncPreviewPop";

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
    bindSlot("fucPreviewBtn", {
      switches: [PREVIEW_SWITCH],
      check: showsPreviews,
      click: () => void App.ui.showPopup("FuncPreviewPop"),
      picture: () => previewButton()?.picture,
      note: () => previewButton()?.label,
      dot: () => RedPointUtils.checkFunRedpoint(),
      events: [GEvent.FUN_OPEN_GET],
    });
  },
});
