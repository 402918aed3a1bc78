/*
 * Carries the mascot's messages between server and game: pushes become events, and the static
 * methods send requests. Nothing is stored, so a result reaches those who are listening when it
 * arrives.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { FamilyMascotPush, FamilyMascotRequest, type MascotBattle, type MascotOp } from "./protocol";

declare module "@/core/events/GEvent" {
  // Merged by TypeScript into the game's own list of events, which adds the argument types of
  // these.
  interface GameEvents {
    /** The server has decided a battle, which can now be shown. */
    FAMILY_MASCOT_BATTLE: [battle: MascotBattle];
    FAMILY_MASCOT_FED: [experience: number, crit: number];
  }
}

export class FamilyMascotMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(FamilyMascotPush.battle, this.__battleInfoHandler);
    this.listen(FamilyMascotPush.fed, ({ exp, crit }) =>
      DispatcherManager.dispatch(GEvent.FAMILY_MASCOT_FED, exp, crit),
    );
  }

  static sendMscotFeed(op: MascotOp): void {
    App.socket.sendArgs(FamilyMascotRequest.feed, op);
  }

  static fight(): void {
    App.socket.sendArgs(FamilyMascotRequest.fight);
  }

  private __battleInfoHandler(battle: MascotBattle | undefined): void {
    // A missing battle or one with an empty battles list is dropped, so listeners can count on a
    // first entry.
    if (battle?.battles?.length) DispatcherManager.dispatch(GEvent.FAMILY_MASCOT_BATTLE, battle);
  }
}
