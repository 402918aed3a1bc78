import { companionStripSlot } from "@/battle/results/resultSlots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { chatShows } from "@/social/chat/chatLinks";
import { profileSections } from "@/social/profile/profileSections";
import { SkgmType } from "../model/protocol";
import { ShikigamiDisplayView } from "./views/ShikigamiDisplayView";
import { ShikigamiInfoItem } from "./views/ShikigamiInfoItem";
import type { SkgItemPlayerShow } from "./views/SkgItemPlayerShow";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgItemPlayerShow: SkgItemPlayerShow;
  }
}

/** The summoned kinds are not shown to others. */
const SHOWN_SLOTS = [1, 2, 3, 4];

export default defineFeature({
  popups: { SkgItemPlayerShow: () => import("./views/SkgItemPlayerShow") },
  register() {
    profileSections.register("companions", {
      title: "profile_companions",
      order: 20,
      columns: SHOWN_SLOTS.length,
      cells: ({ gw = {} }) =>
        Object.keys(gw).length > 0 ? SHOWN_SLOTS.map((slot) => new ShikigamiInfoItem(slot, gw[slot])) : [],
    });
    companionStripSlot.fill(() => new ShikigamiDisplayView());
    chatShows.register(SkgmType.Card, (line) => void App.ui.showPopupByName("SkgItemPlayerShow", [line]));
  },
});
