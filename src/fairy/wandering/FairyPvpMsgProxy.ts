/*
 * Carries the wandering messages both ways. The static methods send an operation with an optional
 * value; addEvent binds each push to a handler that updates App.yunyou, adds a robot or enters a
 * map. State is written before the event that announces it, so listeners can read App.yunyou
 * directly.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { UIConst } from "@/core/ui/UIConst";
import { createMirrorRobot, RobotKind, type RobotPayload } from "@/pve/campaign/robots";
import { enterMap } from "@/pve/modes/entry/enterCamp";
import { type FairyPvpInfo, WANDERING_COMMENTS, WanderingPush, WanderingRequest } from "./protocol";

export class FairyPvpMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(WanderingPush.info, this.__infoHandler);
    this.listen(WanderingPush.opponent, (robot) => App.campaign.addRobot(robot, RobotKind.FairyPvp));
    this.listen(WanderingPush.leader, this.__leaderHandler);
    // The interface id goes along with the map, in a list, as enterMap takes it.
    this.listen(WanderingPush.demon, ({ map }) => enterMap(map, [UIConst.YUNYOU]));
    DispatcherManager.addListener(GEvent.BARRAGE_COMMENTS, this.__recordHandler, this);
  }

  /** @param op A `FairyPvpOp`. */
  static sendFairyPvp(op: number, value?: number): void {
    App.socket.sendArgs(WanderingRequest.act, op, value);
  }

  /** @param op A `LeaderOp`. */
  static sendFairyLeader(op: number, value?: number): void {
    App.socket.sendArgs(WanderingRequest.leader, op, value);
  }

  /** The duel takes place on the chapter map, where the player is. */
  private __leaderHandler(robot: RobotPayload): void {
    // The open screens go first, because the duel is fought on the map beneath them.
    App.ui.closeAll();
    DispatcherManager.dispatch(GEvent.PVP_ROBOT_INFO, createMirrorRobot(robot, RobotKind.FairyLeader));
  }

  private __infoHandler(info: FairyPvpInfo): void {
    const { fairyPvpInfo } = App.yunyou;
    // Must be read before oto(), which writes the message into this same object; afterwards the
    // old index is gone.
    const hadBoxes = fairyPvpInfo.index;
    this.oto(info, fairyPvpInfo);
    DispatcherManager.dispatch(GEvent.FAIRY_PVP);
    // FAIRY_PVP goes out for each message, but this event just for a changed index. An index going
    // from 2 to 3 fires it, and so does a reset from 3 to 0.
    if (fairyPvpInfo.index !== hadBoxes) DispatcherManager.dispatch(GEvent.YUNYOU_STEP_AWARD);
  }

  private __recordHandler(frame: number, lines: string[]): void {
    // The comments event also carries other frames' lines, which must not end up among the
    // wandering records.
    if (frame !== WANDERING_COMMENTS) return;
    for (const line of lines) App.yunyou.addRecord(line);
    // Sent once after the whole batch, so five lines cause one redraw, not five.
    DispatcherManager.dispatch(GEvent.YUNYOU_RECORED);
  }
}
