import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { isopen } from "@/core/switches/switchTests";
import { ShikigamiSwitch, SkgmType } from "../model/protocol";
import { isSummonType } from "../model/rules";

/** The dark shadow brings the summoned kinds. Whoever has come far enough has them without it. */
export const areSummonsOpen = (): boolean => App.dsa.activeDsa || isopen(ShikigamiSwitch.Summons, false);

/** The rows of the slots that the player has, in the order of every slot bar. */
export function openSlots(): UpgradeTemp[] {
  return rowsOf(SkgmType.Slot)
    .filter(({ sonType }) => !isSummonType(sonType) || areSummonsOpen())
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
}
