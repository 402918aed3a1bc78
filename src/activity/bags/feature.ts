/*
 * Registers the pages for login gifts and online gifts under their activity types, each behind a
 * dynamic import. Only the online page brings a red-dot check of its own.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";

export default defineFeature({
  register() {
    addActivityPages({
      [ActivityType.LoginBag]: { page: lazyPage("LoginBagView", () => import("./views/LoginBagView")) },
      [ActivityType.OnlineBag]: {
        page: lazyPage("OnlineBagView", () => import("./views/OnlineBagView")),
        redDot: () => RedPointUtils.checkOnlineRp(),
      },
    });
  },
});
