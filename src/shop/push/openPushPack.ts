/*
 * Picks a pack's window and opens it: a `p4` of "2" gives the avatar window, and without a pack
 * nothing happens.
 */
import { App } from "@/core/App";
import type { GiftPackTemp } from "@/core/config/rows";

const WINDOWS = { 2: "PushPackAvatarFrame", 3: "PushPackFrame3" } as const;

/** A pack's `p4` chooses its window. */
export function pushPackWindow({ p4 }: GiftPackTemp) {
  return p4 === "2" || p4 === "3" ? WINDOWS[p4] : "PushPackFrame";
}

export function openPushPack(pack: GiftPackTemp | undefined): void {
  if (pack) void App.ui.showPopup(pushPackWindow(pack), pack);
}
