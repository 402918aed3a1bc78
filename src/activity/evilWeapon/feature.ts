import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a piece of the weapon that the player is at can be lit, or the weapon taken. */
    checkEvilWeaponRed(): boolean;
  }
}

export default defineFeature({
  register() {
    addRedPointChecks({
      checkEvilWeaponRed: () => App.funny.getExistFunnyVoByType(ActivityType.EvilWeapon)?.hasReceiveBag === true,
    });
    addActivityPages({
      [ActivityType.EvilWeapon]: { page: lazyPage("EvilWeaponView", () => import("./views/EvilWeaponView")) },
    });
  },
});
