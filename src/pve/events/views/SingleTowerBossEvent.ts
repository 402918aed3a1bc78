/*
 * Shows a foe and its power, and lets the player claim the win by comparison of power, without a
 * map to enter. If the power suffices, the sweep view opens with the foe's data, and its callback
 * sends the event's request.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { BaseEventPop } from "./BaseEventPop";
import { foeEventSkin, powerDigits } from "./eventPower";

/** A guardian who is beaten by power alone. */
export class SingleTowerBossEvent extends BaseEventPop<PartsOf<ReturnType<typeof foeEventSkin>>> {
  protected readonly actionKey = "triggevt11";

  constructor() {
    super("SingleTowerBossEvent", foeEventSkin("SingleTowerBossEvent"));
  }

  protected override initEventView({ p2: power = 0 }: TriggerEventTemp): void {
    this.parts.frameGroup.title = Language.getString("triggevt12");
    this.parts.powerGroup.addChild(powerDigits(power));
  }

  protected override act({ id, p1, p2: cap = 0, p4: name = "" }: TriggerEventTemp): void {
    // `||` also turns a head of 0 into 1.
    const foe = { type: SweepFoe.Monster, head: p1 || 1, name, cap };
    // Equal power is enough: against a cap of 5000, 4999 brings the tip and 5000 the sweep view.
    if (App.player.totalCap < cap) showTip("triggevt9");
    else App.ui.popup(null, BaseSweepView, null, foe, () => CommonMsgProxy.triggEvtOpt(id));
  }
}
