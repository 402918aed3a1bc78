/*
 * Brings companions into two places outside their own pages: a strip in the result of a fight, and
 * a popup for card links in the chat. Both views are imported on demand, so register() hands over
 * only functions that load them when they are called for.
 */
import { companionStripSlot } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { vyr } from "@/core/log/vyr";
import { LazyClass } from "@/core/ui/screens/LazyClass";
import { type Group, group } from "@/engine";
import { chatShows } from "@/social/chat/chatLinks";
import { SkgmType } from "../model/protocol";
import type { SkgItemPlayerShow } from "./views/SkgItemPlayerShow";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgItemPlayerShow: SkgItemPlayerShow;
  }
}

const STRIP_HEIGHT = 90;
const displayView = new LazyClass("ShikigamiDisplayView", () => import("./views/ShikigamiDisplayView"));

/** Keeps the place of the strip until its code is there. Without it, the result is still told. */
function createStrip(): Group {
  const strip = group({ height: STRIP_HEIGHT });
  // The result may be closed before the code has loaded; a disposed strip then gets no child, and
  // no view is made.
  displayView.load().then(
    (View) => strip.disposed || strip.addChild(new View().set({ left: 0, right: 0 })),
    (error) => vyr.warn("The companions of a result cannot be shown", error),
  );
  // Returned at once and still empty; the view joins it later.
  return strip;
}

export default defineFeature({
  popups: { SkgItemPlayerShow: () => import("./views/SkgItemPlayerShow") },
  register() {
    companionStripSlot.fill(createStrip);
    chatShows.register(SkgmType.Card, (line) => void App.ui.showPopupByName("SkgItemPlayerShow", [line]));
  },
});
