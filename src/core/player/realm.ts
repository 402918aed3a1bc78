/*
 * Finds realm rows in the shared upgrade table under one fixed type pair; TurnupInfo limits its
 * grade by the first row's maxgrade.
 */
import { UpgradeAttrSonType } from "../attributes/UpgradeAttrSonType";
import type { UpgradeTemp } from "../config/rows";
import { UpgradeTempCate } from "../config/UpgradeTempCate";

/** Where the upgrade table holds the realms. */
export const REALM_TRACK = { masType: 7, sonType: UpgradeAttrSonType.TYPE_1 } as const;

export const realmRow = (grade: number): UpgradeTemp | undefined =>
  UpgradeTempCate.getTempByParams(REALM_TRACK.masType, REALM_TRACK.sonType, grade);
