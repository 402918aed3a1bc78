import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SealedBookSkillAction } from "@/items/activation/SealedBookSkillAction";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import type { WorldGrades } from "./protocol";
import { placeOf, WORLDS, worldOf } from "./worlds";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    COLLECTION_SEC: [];
  }
}

export class CollectionSecMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    for (const { push } of WORLDS) this.listen(push, this.__collectionSecInfo);
  }

  private __collectionSecInfo(changes: WorldGrades | undefined): void {
    if (!changes) return;
    if (App.common.showsChanges) this.celebrate(changes);
    App.collectionSec.merge(changes);
    DispatcherManager.dispatch(GEvent.COLLECTION_SEC);
  }

  /** Refining has its own pop-up to say so. */
  private celebrate(changes: WorldGrades): void {
    for (const [type, grades] of Object.entries(changes)) {
      const masType = Number(type);
      const kind = placeOf(masType)?.kind;
      const isNew = Object.entries(grades).some(([son, grade]) => grade === 1 && this.isRise(masType, son, grade));
      const row = rowOf(masType, 1);
      if (kind === "world") {
        if (isNew && row) App.aqueue.addAction(SealedBookSkillAction, row, masType, 1);
      } else if (kind !== "refine" && Object.entries(grades).some(([son, grade]) => this.isRise(masType, son, grade))) {
        SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.jinjie);
      }
    }
  }

  private isRise(masType: number, sonType: string, grade: number): boolean {
    return grade > App.collectionSec.getGradeByMasAndSonType(masType, Number(sonType));
  }

  /** Activates or raises anything in the world that was shown last. */
  static requsetWorld(masType: number, sonType: number): void {
    const world = worldOf(App.collectionSec.worldSubType);
    if (world) App.socket.sendArgs(world.request, masType, sonType);
  }
}
