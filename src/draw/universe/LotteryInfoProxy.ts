/*
 * Links the step lotteries to the server: pushed prize data is mirrored into App.lottery.prizeInfo
 * and announced with LOTTERY_INFO_UPDATE, while draws go out in the argument order that
 * LotteryRequest declares.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { type LotteryCost, type LotteryKind, LotteryPush, LotteryRequest } from "./protocol";

/** The lotteries of steps. */
export class LotteryInfoProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(LotteryPush.prizes, App.lottery.prizeInfo, GEvent.LOTTERY_INFO_UPDATE);
  }

  static sendLotteryInfo(count: number, kind: LotteryKind, cost: LotteryCost): void {
    App.socket.sendArgs(LotteryRequest.draw, count, kind, cost);
  }
}
