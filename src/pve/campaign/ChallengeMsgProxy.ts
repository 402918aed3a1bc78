/*
 * Sends the growth towers' requests through `App.socket` and takes in the server's pushes about
 * them. The static senders return nothing; what the server reports arrives separately through
 * `addEvent`, which ties it to the state in `App.challenge` and to events.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ChallengePush, ChallengeRequest } from "./protocol";

export class ChallengeMsgProxy extends MessageProxy {
  static getAward(towerType: number, floor: number): void {
    // The null fills the first place of the request's argument tuple, so the tower type comes
    // second.
    App.socket.sendArgs(ChallengeRequest.award, null, towerType, floor);
  }

  static goSweep(towerType: number): void {
    App.socket.sendArgs(ChallengeRequest.sweep, null, towerType);
  }

  static goKO(towerType: number): void {
    App.socket.sendArgs(ChallengeRequest.knockOut, null, towerType);
  }

  static next(): void {
    App.socket.sendArgs(ChallengeRequest.next, null);
  }

  static getBossInfo(towerType: number): void {
    App.socket.sendArgs(ChallengeRequest.bossInfo, null, towerType);
  }

  protected override addEvent(): void {
    this.mirror(ChallengePush.info, App.challenge.challengeInfo, GEvent.CHALLENGE_INFO);
    this.listen(ChallengePush.bosses, (bosses) => {
      // Runs before the dispatch, so a listener that reads `avatarDict` comes after this push has
      // been taken in.
      this.oto(bosses, App.challenge.avatarDict);
      DispatcherManager.dispatch(GEvent.CHALLENGE_BOSS_HEAD, bosses);
    });
  }
}
