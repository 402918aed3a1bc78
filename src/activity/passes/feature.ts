import { defineFeature } from "@/core/features/defineFeature";
import { lazyPage } from "@/widgets/kit/Tab";
import { type ActivityPage, addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { hasBestReward } from "./rules";

const boughtPass = {
  page: lazyPage("FunnyFlgView1", () => import("./views/FunnyFlgView1")),
  redDot: ({ hasReceiveBag, bagList, actData }) =>
    hasReceiveBag || bagList.some((tier) => hasBestReward(tier, actData)),
} satisfies ActivityPage;
const freePass = { page: lazyPage("FunnyFlgView2", () => import("./views/FunnyFlgView2")) };

export default defineFeature({
  register() {
    addActivityPages({
      [ActivityType.Pass1]: boughtPass,
      [ActivityType.LoginPass]: boughtPass,
      [ActivityType.Pass2]: { ...freePass, goTo: 2 },
      [ActivityType.Pass3]: freePass,
      [ActivityType.Pass4]: freePass,
    });
  },
});
