/*
 * Carries the new-year messages both ways: pushes go into the records of App.newyear and raise
 * events, and static methods send the player's requests. No request changes a record here.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { BoxOp, type HunterOp, type NewYearHunt, NewYearPush, NewYearRequest } from "./protocol";

export class NewYearMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.mirror(NewYearPush.info, App.newyear.info, GEvent.NEW_YEAR);
    this.mirror(NewYearPush.draws, App.newyear.drawInfo, GEvent.NEW_YEAR_DRAW);
    this.listen(NewYearPush.hunt, this.onHunt);
  }

  /** Sweeps the next floor of the camp. */
  static reqCamp(op: 1, mapId: number): void {
    App.socket.sendArgs(NewYearRequest.camp, op, mapId);
  }

  static requestDrawBox(tid: number): void {
    App.socket.sendArgs(NewYearRequest.box, BoxOp.Claim, tid);
  }

  static claimOpeningGift(): void {
    App.socket.sendArgs(NewYearRequest.box, BoxOp.OpeningGift);
  }

  static requestHunter(...args: [op: typeof HunterOp.Claim, tid: number] | [op: typeof HunterOp.Hunt]): void {
    App.socket.sendArgs(NewYearRequest.hunter, ...args);
  }

  /** Whoever shows the boss hears of the blow before the kill that it may have been. */
  private onHunt(hunt: NewYearHunt | undefined): void {
    if (!hunt) return;
    const { hunterInfo } = App.newyear;
    if (hunt.hp && hunt.hp !== hunterInfo.hp) {
      // Written before the event, because its listeners read the hit points from the record.
      hunterInfo.hp = hunt.hp;
      DispatcherManager.dispatch(GEvent.NEW_YEAR_HUNTER_HP);
    }
    // Handed over after the first event, during which the kill count is therefore still the old
    // one.
    this.oto(hunt, hunterInfo);
    DispatcherManager.dispatch(GEvent.NEW_YEAR_HUNTER);
  }
}
