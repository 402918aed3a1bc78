/*
 * Answers whether each part of the legend weapon has something to do, for use as red dots. Small
 * checks ask `App.lw`, and wider ones join them, up to the one for the way in. Nothing is cached,
 * so an answer is as fresh as the model.
 */
import { rowsOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { LEGEND_WEAPON_SWITCH, LegendTrack } from "./protocol";

const checkWeaponSoulCardUgRP = (soul: number): boolean => App.lw.soul(soul).ok;
const checkLegendWeaponUpgradeRed = (): boolean => App.lw.reachesNextGrade();

const checkLegendWeaponGrowth = (): boolean => checkLegendWeaponUpgradeRed() || App.lw.breakThrough().ok;
/**
 * One soul that can be raised is enough; `some` stops at the first.
 */
const checkWeaponSouls = (): boolean =>
  rowsOf(LegendTrack.Soul).some(({ sonType }) => checkWeaponSoulCardUgRP(sonType));

export const weaponChecks = {
  checkLegendWeaponUpgradeRed,
  checkLegendWeaponGrowth,
  checkWeaponSoulCardUgRP,
  checkWeaponSouls,
  /** The way in, also before the weapon is activated. */
  checkLegendWeaponPreRP: (): boolean =>
    isopen(LEGEND_WEAPON_SWITCH, false) && (App.lw.activate().ok || checkLegendWeaponGrowth() || checkWeaponSouls()),
};

/**
 * Derived from the object, so a check added there is typed for `RedPointUtils` without a second
 * list.
 */
type WeaponChecks = typeof weaponChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends WeaponChecks {}
}
