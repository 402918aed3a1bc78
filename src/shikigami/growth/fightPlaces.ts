import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { type ConditionTest, isRowReached } from "@/core/conditions/rules";
import type { PrivilegeTemp } from "@/core/config/rows";

/** Each row opens a fight place for the treasures of every slot; its son type is the place. */
export const FIGHT_PLACES = 135;

export const fightPlaceRows = (): readonly PrivilegeTemp[] =>
  PrivilegeTempCate.instance.getMasTypeTempByMas(FIGHT_PLACES) ?? [];

export const openFightPlaces = (test: ConditionTest): number[] =>
  fightPlaceRows()
    .filter((row) => isRowReached(row, test))
    .map(({ sonType }) => sonType);
