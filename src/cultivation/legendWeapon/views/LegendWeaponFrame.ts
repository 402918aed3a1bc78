/*
 * Sets up the tabbed screen of the active weapon, with one page for the weapon and one for its
 * souls. Each tab has its own red dot check, and both are tied to the same events.
 */
import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { WeaponTab } from "../protocol";
import { weaponChecks } from "../redPoints";
import { WEAPON_EVENTS } from "../weaponEvents";
import { LegendWeaponUgView } from "./LegendWeaponUgView";
import { WeaponSoulView } from "./WeaponSoulView";

/** The screen of the legend weapon, once it is activated. */
export class LegendWeaponFrame extends TabFrame {
  constructor(id: string) {
    super(
      id,
      [
        {
          key: WeaponTab.Weapon,
          label: "legendweapon_name",
          // Given as a function, so building the tab list does not itself create the page.
          page: () => new LegendWeaponUgView(),
          redDot: { check: weaponChecks.checkLegendWeaponGrowth, events: WEAPON_EVENTS },
        },
        {
          key: WeaponTab.Souls,
          label: "legendweapon_souls",
          page: () => new WeaponSoulView(),
          redDot: { check: weaponChecks.checkWeaponSouls, events: WEAPON_EVENTS },
        },
      ],
      { background: sceneryName("legend_weapon") },
    );
  }
}
