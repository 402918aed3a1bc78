/*
 * Carries the messages of the war god's halls both ways. The static methods send a request and
 * return nothing; what comes of it arrives as a push, which a handler stores in `App.zhanshen` or
 * `App.campaign`, or shows as a reward. Views therefore redraw on the events sent here and not
 * after their own calls.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { operateResults } from "@/core/common/operateResults";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { goodsByCounts } from "@/core/goods/goodsList";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { Language } from "@/core/text/Language";
import { RobotKind } from "@/pve/campaign/robots";
import { RewardMotBoxAction } from "@/widgets/reward/RewardMotBoxAction";
import { HALL_RESULT_KIND, Hall, HallInfo, HallPush, HallRequest, type HallState, type TimeReward } from "./protocol";
import { hoursPaid } from "./rules";

export class ZhanshenHallMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(HallPush.state, this.__stateHandler);
    this.listen(HallPush.rival, this.__rivalHandler);
    this.listen(HallPush.paid, this.__paidHandler);
    // This result means that the seat has changed hands, so the holders on display are out of
    // date: the player gets a tip and the state is asked for again.
    operateResults.register(HALL_RESULT_KIND, () => {
      showTip("devour11");
      ZhanshenHallMsgProxy.requestInfo(HallInfo.Changed);
    });
  }

  /** @param kind A `HallInfo`. */
  static requestInfo(kind: number, result?: number): void {
    App.socket.sendArgs(HallRequest.info, kind, result);
  }

  /** @param option A `HallOption`. */
  static sendOptions(option: number): void {
    App.socket.sendArgs(HallRequest.option, option);
  }

  static challenge(hall: Hall, position: number, uid: number): void {
    App.socket.sendArgs(HallRequest.challenge, hall, position, uid);
  }

  static claim(hall: Hall): void {
    App.socket.sendArgs(HallRequest.claim, hall);
  }

  /**
   * The state is replaced as a whole before the events go out, so listeners already read the new
   * one. References kept to the old state go stale.
   */
  private __stateHandler(state: HallState): void {
    App.zhanshen.state = state;
    DispatcherManager.dispatch(GEvent.FENGSHEN_LIST);
    DispatcherManager.dispatch(GEvent.ZHANSHEN_INFO);
    DispatcherManager.dispatch(GEvent.FENGSHEN_INFO);
  }

  /**
   * The robot's kind keeps the halls apart after the fight: `feature.ts` registers a separate
   * report for each kind.
   */
  private __rivalHandler({ hall, robot }: PayloadOf<typeof HallPush.rival>): void {
    App.campaign.addRobot(robot, hall === Hall.Own ? RobotKind.WarGodHall : RobotKind.SecondHall);
  }

  /**
   * The text depends on whether the seat is lost, which `ibss` 1 says. The periods are turned into
   * hours: with a period of 30 minutes, 3 periods read as 1.5.
   */
  private __paidHandler(reward: TimeReward): void {
    App.zhanshen.timeReward = reward;
    const { ibsthour, ibss, item } = reward;
    const note = Language.getString(ibss === 1 ? "zhanshenhall26_2" : "zhanshenhall26_1", hoursPaid(ibsthour));
    App.aqueue.addAction(RewardMotBoxAction, goodsByCounts(item), note);
  }
}
