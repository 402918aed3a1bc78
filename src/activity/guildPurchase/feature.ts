/*
 * Registers the guild purchase activity: its page, loaded by dynamic import, and its red dot
 * check.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFamilyGroupPurchaseRP(activity: FunnyVo): boolean;
  }
}

export default defineFeature({
  register() {
    // The dot follows the activity's own `hasReceiveBag` and nothing else.
    addRedPointChecks({ checkFamilyGroupPurchaseRP: ({ hasReceiveBag }) => hasReceiveBag });
    addActivityPages({
      [ActivityType.GuildPurchase]: {
        page: lazyPage("FamilyGroupPurchaseView", () => import("./views/FamilyGroupPurchaseView")),
      },
    });
  },
});
