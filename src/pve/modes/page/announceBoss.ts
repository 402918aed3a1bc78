import { App } from "@/core/App";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import type { Popup, PopupId } from "@/core/ui/screens/screenTypes";
import { SceneType } from "@/world/map/rules";

interface BossNews {
  /** Announced whenever the boss may have come or gone. */
  event: SignalName;
  isOut(): boolean;
  switchId: number;
  popup: PopupId;
}

/** Shows the pop-up each time the boss comes while the player is there, but in no fight and no lesson. */
export function announceBoss({ event, isOut, switchId, popup }: BossNews): void {
  let wasOut = true;
  let shown: Promise<Popup | undefined> | undefined;
  DispatcherManager.addListener(event, () => {
    const hasCome = !wasOut && isOut();
    wasOut = isOut();
    if (!hasCome || !GConfig.AUTO_POPUPS || !isopen(switchId, false)) return;
    if (App.guide.hasGuide || App.scene.sceneType !== SceneType.Chapter) return;
    // Whoever has been away for long finds one, however often the boss has come.
    void shown?.then((previous) => previous?.dispose());
    shown = App.ui.showPopupByName(popup);
  });
}
