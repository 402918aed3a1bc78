import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { cardRow } from "../model/rules";

/** The card that a slot fields; without one, the best that it could, or will be able to. */
export const cardOfSlot = (slot: number): UpgradeTemp | undefined =>
  cardRow(App.shikigami.getUseSubType(slot)) ??
  App.shikigami.getStarTemp(slot) ??
  App.shikigami.getStarTempArr(slot)[0];
