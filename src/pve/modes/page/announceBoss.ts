import { App } from "@/core/App";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { SceneType } from "@/world/map/rules";

interface BossNews {
  /** Announced whenever the boss may have come or gone. */
  event: SignalName;
  isOut(): boolean;
  switchId: number;
  popup: PopupId;
}

/** Whether the player is there, but in no fight and no lesson. */
const isFree = () => !App.guide.hasGuide && App.scene.sceneType === SceneType.Chapter;

class BossNewsAction extends UnaskedPopupAction<[news: BossNews]> {
  override readonly actionType = ActionType.OverPages;

  protected override execute(): void {
    const [{ isOut, popup }] = this.paramData;
    if (isOut() && isFree()) this.showPopup(popup, []);
    else this.overAction();
  }
}

/** Invites the player each time the boss comes. Whoever has been away for long finds one pop-up, however many have come. */
export function announceBoss(news: BossNews): void {
  const { event, isOut, switchId } = news;
  let wasOut = true;
  DispatcherManager.addListener(event, () => {
    const hasCome = !wasOut && isOut();
    wasOut = isOut();
    if (!hasCome || !GConfig.AUTO_POPUPS || !isopen(switchId, false) || !isFree()) return;
    App.aqueue.addAction(BossNewsAction, news);
  });
}
