/*
 * Carries the arena's traffic with the server. Incoming info is mirrored into the arena model
 * under its event, and the static methods send requests without waiting for an answer.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RobotKind } from "@/pve/campaign/robots";
import { ArenaPush, ArenaRequest } from "./protocol";

export class ArenaMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(ArenaPush.info, App.arena.arenaVo, GEvent.ARENA_INFO);
    this.listen(ArenaPush.opponent, (robot) => {
      // Open windows are closed before the opponent is handed to the campaign.
      App.ui.closeAll();
      App.campaign.addRobot(robot, RobotKind.Arena);
    });
  }

  static challenge(place: number): void {
    App.socket.sendArgs(ArenaRequest.challenge, place);
  }

  /**
   * Takes the outcome as a number, so callers convert their boolean first.
   */
  static arenaFightRet(won: number): void {
    App.socket.sendArgs(ArenaRequest.report, won);
  }

  static arenaBuyCount(count: number): void {
    App.socket.sendArgs(ArenaRequest.buy, count);
  }

  static getStepReward(tid: number): void {
    App.socket.sendArgs(ArenaRequest.claimTier, tid);
  }
}
