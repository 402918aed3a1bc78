/*
 * Connects the sky palace to the server in both directions. On the way in, `addEvent` ties the
 * pushes to the objects held by `App.lx` and to the events that tell of a change, while a rival or
 * an arrival on a seat leads to a map or a popup instead. On the way out, static methods send one
 * request apiece and return nothing, so a caller gets no result from them directly.
 */
import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { GConfig } from "@/core/GConfig";
import { MessageProxy } from "@/core/net/MessageProxy";
import type { PayloadOf } from "@/core/net/messages";
import { RobotKind } from "@/pve/campaign/robots";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { PalaceDrawPush } from "./draw/protocol";
import { GodwarePush, GodwareRequest } from "./godware/protocol";
import { PoolPush, PoolRequest } from "./pool/protocol";
import { type PyxArgs, PyxPush, PyxRequest } from "./pyx/protocol";
import { SEAT_HOMES } from "./seats/homes";
import { SeatPush, SeatRequest } from "./seats/protocol";
import { SeatArrivalAction } from "./seats/SeatArrivalAction";
import { WarPush, WarRequest } from "./war/protocol";

declare module "@/core/config/StaticData" {
  // A type alone: it lets `__rivalHandler` read the key as a number, while nothing here gives it a
  // value.
  interface StaticValues {
    SKY_PALACE_SEAT_MAP: number;
  }
}

export class LingXiaoMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    const { lx } = App;
    // The objects passed to `mirror` are readonly fields of the manager, so these references stay
    // good for later pushes.
    this.mirror(SeatPush.seats, lx.seats, GEvent.LINGXIAO_MASTER_UPDATE);
    // Both handlers go in unbound, which works because neither reads `this`.
    this.listen(SeatPush.rival, this.__rivalHandler);
    this.listen(SeatPush.arrived, this.__arrivedHandler);
    this.listen(PalaceDrawPush.treasures, (treasures) => {
      // This field is replaced as a whole, so it is set by hand, and before the event, for
      // listeners to find the new list.
      lx.treasures = treasures;
      DispatcherManager.dispatch(GEvent.LING_XIAO_DRAW);
    });
    this.mirror(PoolPush.pool, lx.yaoChiVo, GEvent.YAOCHI_TREASURE_NAMING, GEvent.LINGXIAO_UPDATE);
    this.mirror(GodwarePush.godware, lx.godware, GEvent.LX_GODWARE_INFO);
    this.mirror(PyxPush.pyx, lx.pyx, GEvent.LING_XIAO_PYX);
    this.mirror(WarPush.info, lx.lxwInfo, GEvent.LXW_INFO_UPDATE);
    this.mirror(WarPush.score, lx.lxwMapInfo, GEvent.LXW_MAP_SCORE);
  }

  static requestLingXiaoData(kind: 0): void {
    App.socket.sendArgs(SeatRequest.refresh, kind);
  }

  static sendChallenge(seat: number): void {
    App.socket.sendArgs(SeatRequest.challenge, seat);
  }

  /** @param result 1 for a victory, 2 for a defeat. */
  static sendChallengeRes(result: number): void {
    App.socket.sendArgs(SeatRequest.report, result);
  }

  static sendAddCount(seat: number, count: number): void {
    App.socket.sendArgs(SeatRequest.useTickets, seat, count);
  }

  static getWholePeoReward(seat: number): void {
    App.socket.sendArgs(SeatRequest.claimForAll, seat);
  }

  static sendWorship(seat: number): void {
    App.socket.sendArgs(SeatRequest.worship, seat);
  }

  static requestYaoChiWater(): void {
    App.socket.sendArgs(PoolRequest.pour);
  }

  static feedGodware(seat: number): void {
    App.socket.sendArgs(GodwareRequest.feed, seat);
  }

  static raiseGodwareSkill(seat: number): void {
    App.socket.sendArgs(GodwareRequest.raiseSkill, seat);
  }

  static requestLxPyx(...args: PyxArgs): void {
    App.socket.sendArgs(PyxRequest.raise, ...args);
  }

  /** @param option A `WarOption`. */
  static sendWarOption(option: number, value?: number): void {
    App.socket.sendArgs(WarRequest.act, option, value);
  }

  private __rivalHandler({ seat, robot }: PayloadOf<typeof SeatPush.rival>): void {
    // The rival is added first, so that the campaign already has it when the map is entered.
    App.campaign.addRobot(robot, RobotKind.PalaceSeat);
    enterMap(StaticData.SKY_PALACE_SEAT_MAP, SEAT_HOMES[seat]);
  }

  private __arrivedHandler({ seat, holder }: PayloadOf<typeof SeatPush.arrived>): void {
    // With `AUTO_POPUPS` off the arrival is dropped, not kept for later; otherwise it goes into
    // the action queue.
    if (GConfig.AUTO_POPUPS) App.aqueue.addAction(SeatArrivalAction, seat, holder);
  }
}
