/*
 * Carries the swords' traffic with the server: requests to raise or wear go out, and pushed
 * changes are merged into the record of App.nfs before the event tells the views.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { NINE_SWORDS, NineSwordOp, NineSwordPush, type NineSwordRecord, NineSwordRequest } from "./protocol";

const GRADE_KEY = /^star_(\d+)$/;

export class NineFairySwordMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    this.listen(NineSwordPush.swords, this.update);
  }

  /** Unlocks a sword or raises it. */
  static sendUpgrade(sword: number): void {
    App.socket.sendArgs(NineSwordRequest.raise, NineSwordOp.Raise, sword);
  }

  static useSkin(sword: number): void {
    App.socket.sendArgs(NineSwordRequest.wear, NineSwordOp.Wear, sword);
  }

  private update(changes: NineSwordRecord): void {
    // Must come before the merge, because a sword counts as new only while the stored grade is
    // still 0.
    if (App.common.showsChanges) this.presentNew(changes);
    const { endTime, ...record } = changes;
    // A missing or zero endTime is left out of the merge, so it can't replace the closing time
    // already known.
    this.oto(endTime ? changes : record, App.nfs.gradeInfo);
    DispatcherManager.dispatch(GEvent.NINEFAIRYSWORDINFO);
  }

  private presentNew(changes: NineSwordRecord): void {
    for (const [key, grade] of Object.entries(changes)) {
      // "star_3" gives 3, while "acstar_3" fails at the anchor and gives NaN, which the next test
      // turns away.
      const sword = Number(GRADE_KEY.exec(key)?.[1]);
      if (sword && grade === 1 && App.nfs.getGrade(sword) === 0) {
        App.aqueue.addAction(ShowAvatarAction, NINE_SWORDS, sword, 1, NINE_SWORDS);
      }
    }
  }
}
