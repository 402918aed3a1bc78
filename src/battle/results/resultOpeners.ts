import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Registry } from "@/core/features/Registry";
import { type JumpId, TaskHelp } from "@/core/links/TaskHelp";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { SceneType } from "@/world/map/rules";

/** Shows the result of a fight. `outcome` is a `MapOutcome`. */
export type ResultOpener = (outcome: number, result: MapResult) => void;

/** By scene type. One that has no opener gets the plain victory and defeat frames. */
export const resultOpeners = new Registry<number, ResultOpener>("result openers");

export function addResultOpener(sceneTypes: readonly number[], opener: ResultOpener): void {
  for (const sceneType of sceneTypes) resultOpeners.register(sceneType, opener);
}

/** The commonest opener: one frame for a victory and one for a defeat. */
export function byOutcome(win: PopupId, loss: PopupId = "ResultLoseFrame"): ResultOpener {
  return (outcome, result) => showResultFrame(outcome === MapOutcome.Win ? win : loss, result);
}

/** For a fight that is scored rather than won: what it has given, or else only how it went. */
export const openCptrialResult: ResultOpener = (_outcome, result) =>
  showResultFrame(result.awards?.length ? "CpTrialWinFrame" : "NoRewardResultFrame", result);

/** Off the chapter map, closing the frame leads back there. The game goes on even if the frame cannot be loaded. */
export function showResultFrame(frame: PopupId, result: MapResult): void {
  const isback = App.scene.sceneType !== SceneType.Chapter;
  void App.ui.showPopupByName(frame, [result, isback]).then((popup) => popup ?? leaveResult(isback));
}

export function leaveResult(isback: boolean): void {
  if (isback) App.scene.resultsReturn();
  else DispatcherManager.dispatch(GEvent.RESULT_CLOSE);
}

/** Follows a link from a result that has just closed: over the screen, if any, that comes back after the fight. */
export function leadOn(link: JumpId): void {
  if (App.scene.sceneType === SceneType.Chapter) {
    TaskHelp.skip(link);
    return;
  }
  const arrived = () => {
    DispatcherManager.removeListener(GEvent.MAP_ENTER_OVER, arrived);
    TaskHelp.skip(link);
  };
  DispatcherManager.addListener(GEvent.MAP_ENTER_OVER, arrived);
}
