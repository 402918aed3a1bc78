/*
 * Takes in the grades that the server pushes for the worlds and sends the requests to raise them.
 * A push is first compared with the grades held in App.collectionSec, then merged, then
 * celebrated, and at last announced as COLLECTION_SEC, so listeners find the new grades in place.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { MessageProxy } from "@/core/net/MessageProxy";
import { SealedBookSkillAction } from "@/items/activation/SealedBookSkillAction";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import type { WorldGrades } from "./protocol";
import { placeOf, WORLDS, worldOf } from "./worlds";
import { worldSkillText } from "./worldTexts";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    COLLECTION_SEC: [];
  }
}

interface Rise {
  masType: number;
  isNew: boolean;
}

export class CollectionSecMsgProxy extends MessageProxy {
  protected override addEvent(): void {
    for (const { push } of WORLDS) this.listen(push, this.__collectionSecInfo);
  }

  private __collectionSecInfo(changes: WorldGrades | undefined): void {
    if (!changes) return;
    // Must come before the merge: afterwards the held grades equal the pushed ones, and no rise
    // would be found.
    const rises = App.common.showsChanges ? this.risesIn(changes) : [];
    App.collectionSec.merge(changes);
    // The show of a new world names figures that come with this very change.
    for (const rise of rises) this.celebrate(rise);
    DispatcherManager.dispatch(GEvent.COLLECTION_SEC);
  }

  private risesIn(changes: WorldGrades): Rise[] {
    return Object.entries(changes).flatMap(([type, grades]) => {
      const masType = Number(type);
      const risen = Object.entries(grades).filter(([son, grade]) => this.isRise(masType, son, grade));
      // Gives one entry for each master type, however many of its grades rose. A single one that
      // reaches grade 1 makes the whole entry new.
      return risen.length > 0 ? [{ masType, isNew: risen.some(([, grade]) => grade === 1) }] : [];
    });
  }

  /** Refining has its own pop-up to say so. */
  private celebrate({ masType, isNew }: Rise): void {
    const place = placeOf(masType);
    const row = rowOf(masType, 1);
    if (place?.kind === "world") {
      const desc = worldSkillText(place.world);
      // A world gets its show only when new; a later rise passes silently.
      if (isNew && row) App.aqueue.addAction(SealedBookSkillAction, { ...row, desc }, masType, 1);
    } else if (place?.kind !== "refine") {
      SuccessTips.playEffect(isNew ? SuccessTips.jihuo : SuccessTips.jinjie);
    }
  }

  private isRise(masType: number, sonType: string, grade: number): boolean {
    // Held at 2, a pushed 3 is a rise, while 2 or 1 is not. Something not held yet counts as 0.
    return grade > App.collectionSec.getGradeByMasAndSonType(masType, Number(sonType));
  }

  /** Activates or raises anything in the world that was shown last. */
  static requsetWorld(masType: number, sonType: number): void {
    // The request differs by world, so worldSubType must be set beforehand; if it matches no
    // world, nothing is sent.
    const world = worldOf(App.collectionSec.worldSubType);
    if (world) App.socket.sendArgs(world.request, masType, sonType);
  }
}
