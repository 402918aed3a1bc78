import { App } from "@/core/App";

/** How long after the arrival on a map the list may come. */
export const LIST_DELAY_MS = 600;

/** Lists the map's bosses unasked, unless the player looks at a pop-up, as he may have opened the list himself. */
export function offerBossList(): void {
  if (!App.layer.hasPopup) void App.ui.showPopup("BossListFrame");
}
