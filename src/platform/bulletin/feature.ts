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

export default defineFeature({
  popups: {
    AnnouncementFrame: () => import("./views/AnnouncementFrame"),
    BulletinFrame: () => import("./views/BulletinFrame"),
  },
  start() {
    DispatcherManager.addListener(GEvent.BULLETIN_FORCED, () => void App.ui.showPopup("BulletinFrame"));
  },
});
