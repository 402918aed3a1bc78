import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { activationShowSlot } from "../tipSlots";

/** The first grade of the growth entry that a goods stands for. */
export function entryOf({ masttype = 0, sontype = 0 }: GoodsTemp): UpgradeTemp | undefined {
  return UpgradeTempCate.getTempByParams(masttype, sontype, 1);
}

export function queueActivationShow(template: GoodsTemp): void {
  const entry = entryOf(template);
  if (entry) activationShowSlot.get()?.(entry, entry.masType);
}
