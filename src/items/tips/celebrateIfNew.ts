import { App } from "@/core/App";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { PortraitPart } from "@/role/personalize/protocol";
import { activationShowSlot } from "./tipSlots";

const CELEBRATED: readonly number[] = Object.values(PortraitPart);

/** The first grade of the growth item that a goods stands for. */
export function entryOf({ masttype = 0, sontype = 0 }: GoodsTemp): UpgradeTemp | undefined {
  return UpgradeTempCate.getTempByParams(masttype, sontype, 1);
}

/** Queues the show of a head, frame or emoticon that the player is about to own. A mere upgrade has none. */
export function celebrateIfNew(row: UpgradeTemp | undefined): void {
  if (!row || !CELEBRATED.includes(row.masType)) return;
  if (App.tool.getUpStarGrade(row.masType, row.sonType) > 0) return;
  // The row's words say how to come by it.
  activationShowSlot.get()?.({ ...row, desc: undefined }, row.masType);
}
