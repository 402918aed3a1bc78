import { sceneryName } from "@/widgets/frame/sceneryName";
import { TabFrame } from "@/widgets/kit/TabFrame";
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
          key: 0,
          label: "legendweapon_name",
          page: () => new LegendWeaponUgView(),
          redDot: { check: weaponChecks.checkLegendWeaponGrowth, events: WEAPON_EVENTS },
        },
        {
          key: 1,
          label: "legendweapon_souls",
          page: () => new WeaponSoulView(),
          redDot: { check: weaponChecks.checkWeaponSouls, events: WEAPON_EVENTS },
        },
      ],
      { background: sceneryName("legend_weapon") },
    );
  }
}
