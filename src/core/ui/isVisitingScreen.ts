import { App } from "../App";
import { StageManager } from "../StageManager";

/** Without a touch for so long, a player has seen enough of the screen that they opened. */
export const VISIT_MS = 40_000;

/** Whether a page or a pop-up lies over the map. */
export const isScreenOpen = (): boolean => App.ui.existUI || App.layer.hasPopup;

/** Whether the player is busy with a screen. Nothing that can wait should call them away from it. */
export const isVisitingScreen = (): boolean => isScreenOpen() && StageManager.stage.touches.restTime < VISIT_MS;
