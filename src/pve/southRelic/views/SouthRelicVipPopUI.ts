/*
 * Sells the pass in a pop that lists all its rewards beside those already earned. initView fills
 * texts and goods, and the price follows in updateView, which runs again when the user's or the
 * activity's data change, as after a purchase.
 */
import { FunnyMsgProxy } from "@/activity/model/FunnyMsgProxy";
import { ActivityPassOp } from "@/activity/passes/rules";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BaseActivePackPopUI } from "@/widgets/rows/BaseActivePackPopUI";

/** Sells the relic's pass, and tells what of it has been earned already. */
export class SouthRelicVipPopUI extends BaseActivePackPopUI {
  private readonly guard = new TapGuard();

  constructor() {
    super("SouthRelicVipPopUI");
  }

  protected override initView(): void {
    const { popGroup, titleLab2, titleLab3 } = this.parts;
    popGroup.title = Language.getString("southrelic61");
    titleLab2.text = Language.getString("southrelic65");
    titleLab3.text = Language.getString("southrelic66");
    this.showGoods(App.southRelic.getAllVipReward(), App.southRelic.getCanVipReward());
    this.refreshOn([GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
  }

  protected updateView(): void {
    // Read afresh each time and not stored, since the activity may be missing or replaced. Without
    // it the price stays as it was.
    const pass = App.funny.southRelicTask;
    if (pass) this.showPrice(App.southRelic.isActiveVip(), pass.p1, pass.p2);
  }

  protected __buyHandler(): void {
    const pass = App.funny.southRelicTask;
    // The pass is sold as the first tier of the activity. A missing activity or an empty list
    // leaves tier undefined, and the tap then does nothing.
    const [tier] = pass?.bagList ?? [];
    if (pass && tier && this.guard.accept()) {
      // The price sent is p1, the same field that updateView hands to showPrice.
      FunnyMsgProxy.buyFunnyBagWithTicket(tier.id, null, { op: ActivityPassOp.Buy }, pass.p1);
    }
  }
}
