/*
 * Enters the weapon in the shared registries: its red point checks, its tab among Athena's and the
 * tip of its items. The page and the tip load through dynamic imports, and the tip's class is
 * imported above as a type only, so registering does not load the code of either.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { tipRoutes } from "@/widgets/items/TipsManager";
import { lazyPage } from "@/widgets/kit/Tab";
import { addAthenaTab } from "../athena/athenaTabs";
import { AthenaTab } from "../athena/protocol";
import { PlaneTrack } from "../godsPlane/protocol";
import { WEAPON_EVENTS, weaponChecks } from "./redPoints";
import type { AthenaWeaponGoodsTips } from "./views/AthenaWeaponGoodsTips";

type WeaponChecks = typeof weaponChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Takes the names from `weaponChecks` itself, so a check added to that object is known to the
  // compiler without another entry here.
  interface RedPointChecks extends WeaponChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AthenaWeaponGoodsTips: AthenaWeaponGoodsTips;
  }
}

export default defineFeature({
  popups: { AthenaWeaponGoodsTips: () => import("./views/AthenaWeaponGoodsTips") },
  register() {
    addRedPointChecks(weaponChecks);
    addAthenaTab({
      key: AthenaTab.Weapon,
      label: "athena_tab_weapon",
      page: lazyPage("AthenaWeaponView", () => import("./views/AthenaWeaponView")),
      redDot: { check: weaponChecks.checkAthenaWeaponRp, events: WEAPON_EVENTS },
    });
    tipRoutes.register("AthenaWeaponGoodsTips", {
      // An item without a template has no `masttype` to match, so this tip does not serve it.
      serves: ({ templateInfo }) => templateInfo?.masttype === PlaneTrack.WeaponPart,
    });
  },
});
