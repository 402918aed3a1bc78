/*
 * Shows one entry for each recharge tier, built from `App.activity.evDayReChgVO`. Showing the page
 * requests the day counts, and `ACTIVITY_DAYLY` is the event given to the base page for its
 * updates.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { HallStep } from "../../welfare/hallRules";
import { HallPage, type StepEntry } from "../../welfare/views/HallPage";
import { ActivityMsgProxy } from "../ActivityMsgProxy";
import { rechargeSteps, rechargeTiers } from "../rules";

/** The awards for paying today. A claim takes all that wait. */
export class DailyRechargeView extends HallPage {
  constructor() {
    super("DailyRechargeView", "recharge", GEvent.ACTIVITY_DAYLY);
  }

  pageShown(): void {
    for (const yuan of rechargeTiers()) ActivityMsgProxy.getDayCount(yuan);
  }

  protected steps(): HallStep[] {
    return rechargeSteps(App.activity.evDayReChgVO);
  }

  /**
   * `yuan` is the tier's amount, not the sum paid. With 60 paid, tier 100 and `days_100` at 3, the
   * title gets 100 and 3 and the progress is 60 of 100. A count not yet received shows as 0.
   */
  protected entryOf(yuan: number): StepEntry {
    const record = App.activity.evDayReChgVO;
    return {
      title: Language.getString("hall_recharge_step", yuan, record[`days_${yuan}`] ?? 0),
      progress: [record.yuan, yuan],
      claim: ActivityMsgProxy.getAward,
      go: () => SwitchHelps.openRecharge(),
      goKey: "sevencharge1",
    };
  }
}
