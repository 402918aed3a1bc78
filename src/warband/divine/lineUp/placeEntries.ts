import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { FighterEntry } from "./FighterItem";

/** The open places of a kind, with whoever stands in them. */
export function placeEntries(kind: number): FighterEntry[] {
  const fighting = App.dem.getFightList(kind);
  return App.dem.getFightTempList(kind).map((_place, index) => ({ row: rowOf(kind, fighting[index] ?? 0) }));
}
