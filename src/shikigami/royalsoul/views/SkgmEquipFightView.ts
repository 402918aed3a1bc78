/*
 * Puts the red points of the royal soul on the shared strip of slots: the view hands its own item
 * class to ActiveFightView, and that item answers for its slot with checkRSSTypePoint and names
 * ROYAL_SOUL_EVENTS as its events.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { ActiveFightView } from "../../frame/views/ActiveFightView";
import { ElementFightItem } from "../../frame/views/ElementFightItem";
import { ROYAL_SOUL_EVENTS, royalSoulChecks } from "../redPoints";

export class SkgmEquipFightItem extends ElementFightItem {
  protected override readonly dotEvents: readonly EventName[] = ROYAL_SOUL_EVENTS;

  protected override checkRedPoint(slot: number): boolean {
    return royalSoulChecks.checkRSSTypePoint(slot);
  }
}

/** The slots of the royal soul, which grows only in active ones. */
export class SkgmEquipFightView extends ActiveFightView {
  constructor() {
    super("SkgmEquipFightView", SkgmEquipFightItem);
  }
}
