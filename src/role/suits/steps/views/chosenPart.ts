import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import type { StepSuit } from "../StepSuit";
import { FAMILY_LOOKS } from "./familyLooks";

/** The part that the quenching tab shows; at first, the first one. */
export function chosenPart({ family }: StepSuit): number {
  return App.equip.curTypeArr[FAMILY_LOOKS[family.key].curPage] ?? family.parts[0] ?? 0;
}

export function choosePart(part: number): void {
  App.equip.curTypeArr[App.equip.curPage] = part;
  DispatcherManager.dispatch(GEvent.GOD_SUIT_ITEM_SEL, part);
}
