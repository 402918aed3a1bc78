import { App } from "../App";
import { StageManager } from "../StageManager";

/** Without a touch for so long, a player has seen enough of the screen that they opened. */
const VISIT_MS = 40_000;

/** Whether the player is busy with a screen. Nothing that can wait should call them away from it. */
export const isVisitingScreen = (): boolean => App.ui.existUI && StageManager.stage.touches.restTime < VISIT_MS;
