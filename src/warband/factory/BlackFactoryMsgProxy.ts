/*
 * Sends the player's factory actions to the server and takes in what the server pushes back.
 * Nearly all actions pass through `act`, and fights go through a tap guard first. The senders
 * return nothing: an answer comes later as a push, which `addEvent` routes into the records behind
 * `App.blf` or on as a `GEvent`.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { BuyKind, FactoryOp, FactoryPush, type FactoryRecord, FactoryRequest, FightKind } from "./protocol";

/**
 * What `a` and `b` mean depends on `op`: for a fight they are a uid and a `FightKind`, for a
 * purchase a count and a `BuyKind`.
 */
const act = (op: number, a?: number | null, b?: number | null): void =>
  App.socket.sendArgs(FactoryRequest.act, op, a, b);

/**
 * Shared by catch, rescue and defiance, so taps on different fight buttons count against the same
 * guard.
 */
const guard = new TapGuard();

/** A double tap costs no second try. */
function fight(uid: number, kind: number): void {
  if (guard.accept()) act(FactoryOp.Fight, uid, kind);
}

export class BlackFactoryMsgProxy extends MessageProxy {
  static readonly sendRefreshSlaveList = (): void => act(FactoryOp.Look);
  static readonly sendAddCatchTimes = (count: number): void => act(FactoryOp.Buy, count, BuyKind.Catch);
  static readonly sendAddRescuTimes = (count: number): void => act(FactoryOp.Buy, count, BuyKind.Rescue);
  /** Uses a `MinerOptionKind` on a miner. */
  static readonly send996 = (kind: number, miner: number): void => act(FactoryOp.Option, kind, miner);
  static readonly sendHelp = (channel: number): void => act(FactoryOp.Help, channel, null);
  static readonly sendJeer = (uid: number): void => act(FactoryOp.Jeer, uid);
  static readonly sendCatchSlave = (uid: number): void => fight(uid, FightKind.Catch);
  static readonly sendRescueMember = (uid: number): void => fight(uid, FightKind.Rescue);
  static readonly sendDefiance = (uid: number): void => fight(uid, FightKind.Defy);
  static readonly reqTeamInfo = (): void => act(FactoryOp.Ask);
  static readonly sendRecieveProduct = (): void => act(FactoryOp.Collect);
  static readonly reqClearBubble = (): void => act(FactoryOp.ClearJeers);
  static readonly reqClearCatchLog = (): void => App.socket.sendArgs(FactoryRequest.clearLog, null);

  /**
   * Until the first info push the player's own record is empty, so it is asked for ahead of the
   * other player's.
   */
  static reqOtherPlayerSlaveInfo(uid: number): void {
    if (!App.blf.initFinish) BlackFactoryMsgProxy.reqTeamInfo();
    act(FactoryOp.Other, uid);
  }

  protected override addEvent(): void {
    this.listen(FactoryPush.info, this.updateInfo);
    this.listen(FactoryPush.other, (human) => DispatcherManager.dispatch(GEvent.BLACK_FACTORY_OTHER_INFO, human));
    // An empty result is dropped here, because `showBattleResult` takes it apart at once.
    this.listen(FactoryPush.result, (result) => result && App.blf.showBattleResult(result));
    this.mirror(FactoryPush.log, App.blf.catchLogOriginInfo, GEvent.CATCH_LOG_UPDATE);
  }

  /**
   * A push may carry only some of the fields. The event is raised last, so that its listeners find
   * the record filled and `initFinish` set.
   */
  private updateInfo(info: Partial<FactoryRecord>): void {
    if (!info) return;
    this.oto(info, App.blf.originInfo);
    App.blf.initFinish = true;
    DispatcherManager.dispatch(GEvent.BLACK_FACTORY_UPDATE);
  }
}
