import { App } from "@/core/App";
import { DispatcherManager, type SignalName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { isopen } from "@/core/switches/switchTests";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import type { PopupId, ScreenId } from "@/core/ui/screens/screenTypes";

interface BossNews {
  /** Announced whenever the boss may have come or gone. */
  event: SignalName;
  isOut(): boolean;
  switchId: number;
  popup: PopupId;
  /** Its own screen. Whoever waits there sees it come. */
  screen?: ScreenId;
}

class BossNewsAction extends UnaskedPopupAction<[news: BossNews, done: () => void]> {
  override readonly actionType = ActionType.OverPages;

  override dispose(): void {
    this.paramData[1]();
  }

  protected override execute(): void {
    const [{ isOut, popup, screen }] = this.paramData;
    const isWatched = screen !== undefined && App.ui.hasUI(screen);
    if (isOut() && !isWatched && !App.guide.hasGuide) this.showPopup(popup, []);
    else this.overAction();
  }
}

/** Invites the player each time the boss comes. Whoever fights elsewhere hears of it afterwards, once for all its coming. */
export function announceBoss(news: BossNews): void {
  const { event, isOut, switchId } = news;
  let wasOut = true;
  let isWaiting = false;
  // The event may have told of the state at the login before anybody listened here.
  DispatcherManager.addListener(GEvent.SEND_OVER, () => {
    wasOut = isOut();
  });
  DispatcherManager.addListener(event, () => {
    const hasCome = !wasOut && isOut();
    wasOut = isOut();
    if (!hasCome || isWaiting || !GConfig.AUTO_POPUPS || !isopen(switchId, false)) return;
    isWaiting = true;
    App.aqueue.addAction(BossNewsAction, news, () => {
      isWaiting = false;
    });
  });
}
