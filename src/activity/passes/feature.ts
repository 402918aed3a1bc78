/*
 * Assigns a page to each of five pass types, and a red-dot rule to the two whose tracks carry
 * better rewards. The other three share one page and differ in where `goTo` leads.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { DailyJump } from "@/guide/daily/protocol";
import { REFINING_JUMP } from "@/items/refining/protocol";
import { ANY_BOSS_JUMP } from "@/pve/bossHall/protocol";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { ActivityType } from "../model/ActivityType";
import { hasPassReward, hasPassTask } from "./redPoints";

const freePass = { page: lazyPage("FunnyFlgView2", () => import("./views/FunnyFlgView2")) };

export default defineFeature({
  register() {
    addActivityPages({
      [ActivityType.Pass1]: {
        page: lazyPage("FunnyFlgView1", () => import("./views/FunnyFlgView1")),
        // This page holds a task list beside the track, so its dot must light for either. The
        // login pass has the track alone.
        redDot: (activity) => hasPassReward(activity) || hasPassTask(),
      },
      [ActivityType.LoginPass]: {
        page: lazyPage("FunnyFlgCombLoginView", () => import("./views/FunnyFlgCombLoginView")),
        redDot: hasPassReward,
      },
      [ActivityType.Pass2]: { ...freePass, goTo: DailyJump.Tasks },
      [ActivityType.Pass3]: { ...freePass, goTo: ANY_BOSS_JUMP },
      [ActivityType.Pass4]: { ...freePass, goTo: REFINING_JUMP },
    });
  },
});
