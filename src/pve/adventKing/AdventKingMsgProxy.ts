/*
 * Sends the player's requests about the world boss and takes the server's pushes into
 * `App.adventking`. Views don't get an answer back from a request: they wait for the event that
 * follows the push and then read the manager.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { CampType } from "../campaign/camps";
import { AdventPush, AdventRequest } from "./protocol";

export class AdventKingMsgProxy extends MessageProxy {
  static getAKStepAward(step: number): void {
    App.socket.sendArgs(AdventRequest.claim, null, step);
  }

  static getAkPanelInfo(): void {
    App.socket.sendArgs(AdventRequest.panel, null);
  }

  /** The last answer may be about another boss, so it is forgotten. */
  static getAkBattleRankInfo(): void {
    // Whoever draws right after this call finds no ranks, not old ones.
    App.adventking.battleRankInfo = {};
    App.socket.sendArgs(AdventRequest.ranking, null, CampType.WorldBoss);
  }

  protected override addEvent(): void {
    const { adventking } = App;
    this.mirror(AdventPush.panel, adventking.panelInfo, GEvent.ADVENTKING_PANEL);
    this.mirror(AdventPush.fight, adventking.battleInfo, GEvent.ADVENTKING_BATTLE);
    this.listen(AdventPush.ranking, (ranking) => {
      // Stored before the event goes out, because `AKFightRankPop` reads the field in its handler.
      adventking.battleRankInfo = ranking;
      DispatcherManager.dispatch(GEvent.AK_BATTLE_RANK);
    });
  }
}
