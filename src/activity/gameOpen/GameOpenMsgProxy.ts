/*
 * Ties the step push to the manager's stepInfo record and its event, and sends the request for the
 * winner of one race.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { GameOpenPush, GameOpenRequest } from "./protocol";

export class GameOpenMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(GameOpenPush.step, App.gor.stepInfo, GEvent.GAME_OPEN_RANK_STEP);
  }

  static sendGameOpenStep(step: number): void {
    App.socket.sendArgs(GameOpenRequest.step, null, step);
  }
}
