import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import type { TriggerEventTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { BaseSweepView, SweepFoe } from "@/widgets/reward/BaseSweepView";
import { BaseEventPop } from "./BaseEventPop";
import { plainEventSkin } from "./eventPop.skin";

/** A guardian who is beaten by power alone. */
export class SingleTowerBossEvent extends BaseEventPop {
  protected readonly actionKey = "triggevt11";

  constructor() {
    super("SingleTowerBossEvent", plainEventSkin("SingleTowerBossEvent"));
  }

  protected override initEventView({ p2: power = 0 }: TriggerEventTemp): void {
    this.parts.frameGroup.title = Language.getString("triggevt12");
    this.showTerms(Language.getString("triggevt_power", StringUtil.formatNumber(power)), App.player.totalCap >= power);
  }

  protected override act({ id, p1, p2: cap = 0, p4: name = "" }: TriggerEventTemp): void {
    const foe = { type: SweepFoe.Monster, head: p1 || 1, name, cap };
    if (App.player.totalCap < cap) showTip("triggevt9");
    else App.ui.popup(null, BaseSweepView, null, foe, () => CommonMsgProxy.triggEvtOpt(id));
  }
}
