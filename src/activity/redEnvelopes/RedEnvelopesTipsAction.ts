import { App } from "@/core/App";
import { UnaskedPopupAction } from "@/core/ui/actions/UnaskedPopupAction";

/** Brings up today's envelope when it is its turn, and after it those of all days. */
export class RedEnvelopesTipsAction extends UnaskedPopupAction<[]> {
  /** Queues it, unless it waits already. */
  static queue(): void {
    if (App.redEnvelopes.hasRedBagPop) return;
    App.redEnvelopes.hasRedBagPop = true;
    App.aqueue.addAction(RedEnvelopesTipsAction);
  }

  override dispose(): void {
    App.redEnvelopes.hasRedBagPop = false;
  }

  protected override execute(): void {
    if (App.redEnvelopes.isDue) this.showPopup("RedEnvelopesTips", [true]);
    else this.overAction();
  }
}
