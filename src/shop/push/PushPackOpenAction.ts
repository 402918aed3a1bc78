import type { FunnyVo } from "@/activity/model/FunnyVo";
import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";
import { pushPackWindow } from "./openPushPack";
import { EntryKind } from "./PushPackData";

/** What waits in the queue. It keeps its place when it falls due again. */
const waiting = new Set<object>();

/** Offers a pack once the player is back on the main screen. */
class PushPackOpenAction extends UnaskedPopupAction<[pack: GiftPackTemp]> {
  override dispose(): void {
    waiting.delete(this.paramData[0]);
  }

  protected override execute(): void {
    const [pack] = this.paramData;
    if (isGPackCanShowByTemp(pack)) this.showPopup(pushPackWindow(pack), [pack]);
    else this.overAction();
  }
}

/** The same for the pack of an activity. */
class FunnyPushPackOPenAction extends UnaskedPopupAction<[kind: EntryKind, activity: FunnyVo]> {
  override dispose(): void {
    waiting.delete(this.paramData[1]);
  }

  protected override execute(): void {
    const [, activity] = this.paramData;
    if (App.fpPack.getOffers().includes(activity)) this.showPopup("PushPackFrame2", [activity]);
    else this.overAction();
  }
}

export function queuePushPack(pack: GiftPackTemp): void {
  if (waiting.has(pack)) return;
  waiting.add(pack);
  App.aqueue.addAction(PushPackOpenAction, pack);
}

export function queueFunnyPushPack(activity: FunnyVo): void {
  if (waiting.has(activity)) return;
  waiting.add(activity);
  App.aqueue.addAction(FunnyPushPackOPenAction, EntryKind.Activity, activity);
}
