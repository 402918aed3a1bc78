/*
 * Registers the two bulletin windows, whose code is imported on demand, and opens the plain one
 * when the bulletin is marked as forced. The mark is cleared by BulletinView once it is set up, so
 * later events do not open the same bulletin again.
 */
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

/**
 * True from the moment the window is asked for until it ends.
 */
let isShown = false;

/** Whoever was away reads the latest one, in one window. */
async function showIfForced(): Promise<void> {
  if (isShown || !App.common.bulletinInfo.f) return;
  // Set before the await, so a second event that comes while the window loads stops at the check
  // above.
  isShown = true;
  const close = () => {
    isShown = false;
  };
  const frame = await App.ui.showPopup("BulletinFrame");
  // Without a frame nothing would ever run close, and no forced bulletin could show again.
  if (frame) frame.own(close);
  else close();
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
