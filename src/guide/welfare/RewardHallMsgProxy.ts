/*
 * Sends the welfare hall's claims and applies its two pushes. The hall push is mirrored straight
 * into `App.rewardHall`, while the sign-in push is spread by hand over that model and `App.fawel`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RewardHallPush, RewardHallRequest, type SignInfo } from "./protocol";

const UNCHANGED = -1;

export class RewardHallMsgProxy extends MessageProxy {
  /** @param what `SIGN_TODAY`, or the number of a staged reward. */
  static sendDaySign(what: number): void {
    App.socket.sendArgs(RewardHallRequest.sign, what);
  }

  static sendgetSevenLoginReward(day: number): void {
    // The day is the second argument, so null fills the first.
    App.socket.sendArgs(RewardHallRequest.loginReward, null, day);
  }

  static sendGetOnlineTimeAward(index: number): void {
    App.socket.sendArgs(RewardHallRequest.onlineAward, null, index);
  }

  static receiveWeeklyCardReward(): void {
    App.socket.sendArgs(RewardHallRequest.weeklyCard, null, null);
  }

  protected override addEvent(): void {
    this.listen(RewardHallPush.sign, this.onSignInfo);
    this.mirror(RewardHallPush.hall, App.rewardHall, GEvent.REWARD_HALL_UPDATE);
  }

  private onSignInfo(info: SignInfo | undefined): void {
    // A field left out becomes -1 and fails its test below, so `{ sc: 5 }` changes only the sign
    // count. An absent payload changes nothing, but the event still goes out.
    const { sc = UNCHANGED, sd = UNCHANGED, sr = UNCHANGED, sac = UNCHANGED, ss = UNCHANGED } = info ?? {};
    const { fawel, rewardHall } = App;
    if (sc >= 0) {
      fawel.signCount = sc;
      // `hasClaimableStep` reads this copy, so both models must get the count.
      rewardHall.signCount = sc;
    }
    if (sd >= 0) fawel.todaySign = sd > 0;
    // Zero is a valid count above but not a round, hence the stricter test.
    if (sr > 0) fawel.signRound = sr;
    if (sac >= 0) fawel.allSignCount = sac;
    if (ss >= 0) rewardHall.stepStatus = ss;
    DispatcherManager.dispatch(GEvent.DAY_SIGN_UPDATE);
  }
}
