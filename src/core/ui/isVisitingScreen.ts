import { TextInput } from "@/engine";
import { App } from "../App";
import { StageManager } from "../StageManager";

/** Without a touch for so long, a player has seen enough of the screen that they opened. */
export const VISIT_MS = 40_000;

/** Whether a page or a pop-up lies over the map. */
export const isScreenOpen = (): boolean => App.ui.existUI || App.layer.hasPopup;

/** Whoever has just closed one screen may be on the way to another. */
const PAUSE_MS = 2000;

/** Whether the player is busy with screens. Nothing that can wait should call them away. */
export const isVisitingScreen = (): boolean =>
  App.ui.isLoading || StageManager.stage.touches.restTime < (isScreenOpen() ? VISIT_MS : PAUSE_MS);

/** Whether the player is writing, or about to tap something on a screen, so that no show may take it away now. */
export function isUsingScreen(): boolean {
  const takesTime = App.layer.hasPopup || TextInput.inUse !== undefined;
  return isScreenOpen() && StageManager.stage.touches.restTime < (takesTime ? VISIT_MS : PAUSE_MS);
}
