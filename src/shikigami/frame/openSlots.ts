import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { Slot } from "@/core/features/Slot";
import { isopen } from "@/core/switches/switchTests";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";
import { isSummonType } from "../model/rules";

/** The dark-shadow area may decide who has the summoned kinds, in place of their switch. */
export const activeDsaSlot = new Slot<() => boolean>("the summoned companions' opening");

export const areSummonsOpen = (): boolean => activeDsaSlot.get()?.() ?? isopen(ShikigamiSwitch.Summons, false);

/** The rows of the slots that the player has, in the order of every slot bar. */
export function openSlots(): UpgradeTemp[] {
  return rowsOf(SkgmType.Slot)
    .filter(({ sonType }) => !isSummonType(sonType) || areSummonsOpen())
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
}
