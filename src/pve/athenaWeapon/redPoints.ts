/*
 * Decides whether a part or the whole weapon can be raised, by handing the live state in
 * `App.godsplane` to the weapon rules. The views take the full verdicts, while the checks reduce
 * the same verdicts to booleans, so a red point and its button follow one rule.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import type { Verdict } from "@/advance/shared/rules/Verdict";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import type { EventName } from "@/core/events/DispatcherManager";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { ATHENA, PlaneTrack } from "../godsPlane/protocol";
import { weaponParts, weaponPartVerdict, weaponSuitVerdict } from "../godsPlane/rules/weapon";

/**
 * The events of held counts belong here because `canRaisePart` hands `countHeld` to its rule: a
 * verdict can change with the bag alone.
 */
export const WEAPON_EVENTS: readonly EventName[] = ["ATHENAWEAPON_INFO", "ATHENAFAVORINFO", ...HELD_COUNT_EVENTS];

export const canRaisePart = (part: UpgradeTemp | undefined): Verdict =>
  weaponPartVerdict(App.godsplane, part, countHeld);

export const canRaiseWeapon = (): Verdict => weaponSuitVerdict(App.godsplane, ATHENA);

export const weaponChecks = {
  checkAthenaWeaponGradeRP: (part: number): boolean => canRaisePart(rowOf(PlaneTrack.WeaponPart, part)).ok,
  /** The skill of the whole weapon. */
  checkAthenaWeaponSuitRp: (): boolean => canRaiseWeapon().ok,
  /** That, or any part. */
  checkAthenaWeaponRp: (): boolean => canRaiseWeapon().ok || weaponParts().some((part) => canRaisePart(part).ok),
};
