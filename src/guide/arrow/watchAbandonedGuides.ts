import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { isScreenOpen, VISIT_MS } from "@/core/ui/isVisitingScreen";
import { hasBeenWarned } from "@/widgets/dialogs/ClosingNotice";
import { SceneType } from "@/world/map/rules";

/** By then a guide that has waited for the player to leave a screen leads out of it. */
const PATIENCE_MS = VISIT_MS + 3000;

/**
 * Whoever puts the game down during or after a guide finds it back on the map. What the guide has led to closes by itself,
 * first the pop-ups and then the screen, unless an arrow still leads on or the player touches anything.
 */
export function watchAbandonedGuides(): void {
  /** When the last guide ended, until the player has touched the screen since or is back on the map. */
  let endedAt: number | undefined;
  let quietSince = 0;

  DispatcherManager.addListener(GEvent.GUIDE_END, () => {
    endedAt = GApp.timer;
  });
  DispatcherManager.addListener(QVEvent.HEARTBEAT, () => {
    const { restTime } = StageManager.stage.touches;
    if (endedAt !== undefined && restTime < GApp.timer - endedAt) endedAt = undefined;
    const isLed = App.guide.hasGuide || endedAt !== undefined;
    const isCutOff = App.socket.state === "reconnecting";
    // The result of a fight closes by itself.
    const isBusy = isCutOff || App.novice.stage || App.story.playing || App.scene.sceneType !== SceneType.Chapter;
    if (!isLed || isBusy) quietSince = GApp.timer;
    if (Math.min(restTime, GApp.timer - quietSince) < PATIENCE_MS) return;

    if (!isScreenOpen()) endedAt = undefined;
    else if (!hasBeenWarned("guide_left_alone")) return;
    else if (App.layer.hasPopup) App.layer.dismissPopup();
    else {
      App.guide.finish();
      App.ui.closeAll();
    }
  });
}
