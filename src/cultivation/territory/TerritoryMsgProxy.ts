/*
 * Takes in the territory record from the server, announces what changed, and sends the two
 * territory requests. A record is compared with the state held so far, then merged into it, and
 * only then are the events dispatched, so listeners read the new values.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { TERRITORY_TRACK, TerritoryOp, TerritoryPush, type TerritoryRecord, TerritoryRequest } from "./protocol";

const STEP_KEY = /^star_(\d+)$/;

/** The messages of the territory. */
export class TerritoryMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(TerritoryPush.record, this.onRecord);
  }

  private onRecord(record: TerritoryRecord | undefined): void {
    if (!record || Object.keys(record).length === 0) return;
    const { territory, common } = App;
    // Kept from before the merge, or the test for another land in use would compare the new value
    // with itself.
    const before = territory.getCurrIll();
    // Has to come before `oto`, because `presentNew` looks up the old steps to tell a win from a
    // repeat.
    if (common.showsChanges) this.presentNew(record);
    this.oto(record, territory.territoryInfo);
    if (record.ill && record.ill !== before) DispatcherManager.dispatch(GEvent.TERRITORY_USE);
    DispatcherManager.dispatch(GEvent.TERRITORY_EXP);
  }

  /** A territory is presented when it is won, and not when its first step is told again. */
  private presentNew(record: TerritoryRecord): void {
    for (const [key, step] of Object.entries(record)) {
      // For "star_1" this gives 1. A key such as `ill` does not match, so it becomes NaN and is
      // skipped below.
      const territory = Number(STEP_KEY.exec(key)?.[1]);
      if (step !== 1 || !territory || App.territory.getTerritoryStep(territory) > 0) continue;
      App.aqueue.addAction(ShowAvatarAction, TERRITORY_TRACK, territory, 1, TERRITORY_TRACK);
    }
  }

  static useSkin(step: number): void {
    App.socket.sendArgs(TerritoryRequest.operate, TerritoryOp.Show, step);
  }

  static sendStep(territory: number): void {
    App.socket.sendArgs(TerritoryRequest.operate, TerritoryOp.Rise, territory);
  }
}
