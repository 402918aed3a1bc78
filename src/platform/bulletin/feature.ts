import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import type { AnnouncementFrame } from "./views/AnnouncementFrame";
import type { BulletinFrame } from "./views/BulletinFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AnnouncementFrame: AnnouncementFrame;
    BulletinFrame: BulletinFrame;
  }
}

function showIfForced(): void {
  if (App.common.bulletinInfo.f) void App.ui.showPopup("BulletinFrame");
}

export default defineFeature({
  popups: {
    AnnouncementFrame: () => import("./views/AnnouncementFrame"),
    BulletinFrame: () => import("./views/BulletinFrame"),
  },
  start() {
    // One may have come before this feature did.
    for (const event of [GEvent.SEND_OVER, GEvent.BULLETIN_FORCED]) DispatcherManager.addListener(event, showIfForced);
  },
});
