/*
 * Carries a duel between friends over the network: it sends the challenge and the outcome, and
 * passes the friend's copy from the server to the campaign as a robot of the Friend kind.
 */
import { App } from "@/core/App";
import { MessageProxy } from "@/core/net/MessageProxy";
import { RobotKind } from "@/pve/campaign/robots";
import { FriendDuelPush, FriendDuelRequest } from "./protocol";

export class FriendDuelMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(FriendDuelPush.friend, (friend) => App.campaign.addRobot(friend, RobotKind.Friend));
  }

  static challenge(uid: number): void {
    App.socket.sendArgs(FriendDuelRequest.challenge, uid);
  }

  /** @param outcome A `MapOutcome`. */
  static report(outcome: number): void {
    App.socket.sendArgs(FriendDuelRequest.report, outcome);
  }
}
