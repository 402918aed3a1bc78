/*
 * Gives the treasure page its row of slots. The group passes its button class to ActiveFightView,
 * and each button takes its dot from the treasure check for its slot, with TREASURE_EVENTS as the
 * events that concern it.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { ActiveFightView } from "../../frame/views/ActiveFightView";
import { ElementFightItem } from "../../frame/views/ElementFightItem";
import { TREASURE_EVENTS, treasureChecks } from "../redPoints";

export class SkgTSelectTogBtn extends ElementFightItem {
  protected override readonly dotEvents: readonly EventName[] = TREASURE_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return treasureChecks.checkSkgTSelectTogRed(slot);
  }
}

/** The slots of the treasures, which go with active ones. */
export class SkgTSelectTogGroup extends ActiveFightView {
  constructor() {
    super("SkgTSelectTogGroup", SkgTSelectTogBtn);
  }
}
