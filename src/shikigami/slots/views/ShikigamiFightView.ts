/*
 * Gives the items of the slot row their red dots: ShikigamiFightView hands its item class to the
 * base view, and an item answers for its slot with the joint check, with SLOT_EVENTS as its dot
 * events.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { BaseSkgmFightItem } from "../../frame/views/BaseSkgmFightItem";
import { BaseSkgmFightView } from "../../frame/views/BaseSkgmFightView";
import { SLOT_EVENTS, slotChecks } from "../redPoints";

class ShikigamiFightItem extends BaseSkgmFightItem {
  protected override readonly dotEvents: readonly EventName[] = SLOT_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return slotChecks.checkSKMTopItemRed1(slot);
  }
}

export class ShikigamiFightView extends BaseSkgmFightView {
  constructor() {
    super("ShikigamiFightView", ShikigamiFightItem);
  }
}
