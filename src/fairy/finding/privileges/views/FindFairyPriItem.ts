/*
 * Shows a numbered day with its VIP reward, on top of the shared day cell. The state is worked out
 * in dataChanged and passed to showDay, and a tap on a ready day comes back through take, which
 * requests that day.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { colors } from "@/widgets/theme";
import { FindFairyMsgProxy } from "../../FindFairyMsgProxy";
import { isVipRewardReady, vipReward } from "../../rules/signIn";
import { SignDayCell } from "./SignDayCell";

/** The reward that a day has for nobles. */
export class FindFairyPriItem extends SignDayCell<number> {
  constructor() {
    super("FindFairyPriItem", 76);
    // Readiness also depends on svipGrade, so FIND_FAIRY alone would miss a change of rank.
    this.refreshOn([GEvent.FIND_FAIRY, GEvent.VIP_INFO_UPDATE]);
  }

  protected override dataChanged(day: number): void {
    const { ff, vip } = App;
    const isReady = isVipRewardReady(ff.serverInfo, day, vip.svipGrade);
    this.showDay({ day, reward: vipReward(day), isTaken: ff.isGetVipSignReward(day), isReady });
    // With 5 days signed, day 5 is reached and day 6 is not, whether or not the reward was taken.
    const isReached = day <= ff.getSignDay();
    this.parts.reachedImg.visible = isReached;
    this.parts.dayLab.textColor = isReached ? colors.gain : colors.textMuted;
  }

  protected override take(): void {
    if (this.data) FindFairyMsgProxy.requestVipSign(this.data);
  }
}
