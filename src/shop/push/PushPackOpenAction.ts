import { App } from "@/core/App";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import type { GiftPackTemp } from "@/core/config/rows";
import { ActionType } from "@/core/ui/actions/ActionQueueBase";
import { PopupAction } from "@/core/ui/actions/PopupAction";
import { pushPackWindow } from "./openPushPack";

const waiting = new Set<number>();

/** Offers a pack once the player is back on the main screen. */
export class PushPackOpenAction extends PopupAction<[pack: GiftPackTemp]> {
  override readonly actionType = ActionType.OnMainScreen;

  /** A pack that waits already keeps its place. */
  static queue(pack: GiftPackTemp | undefined): void {
    if (!pack || waiting.has(pack.tid)) return;
    waiting.add(pack.tid);
    App.aqueue.addAction(PushPackOpenAction, pack);
  }

  override dispose(): void {
    waiting.delete(this.paramData[0].tid);
  }

  protected override execute(): void {
    const [pack] = this.paramData;
    if (isGPackCanShowByTemp(pack)) this.showPopup(pushPackWindow(pack), [pack]);
    else this.overAction();
  }
}
