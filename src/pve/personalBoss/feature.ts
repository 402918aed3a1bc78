/*
 * Adds the personal bosses to the boss hall as a lazily loaded tab, and registers their guide
 * route and red point checks. The tab's dot uses the sweep check from the same object that is
 * registered, so both follow one rule.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { UIConst } from "@/core/ui/UIConst";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossSwitch, BossTab } from "../bossHall/protocol";
import { NoviceNodeSingleBoss } from "./guideNodes";
import { personalBossChecks } from "./redPoints";

type PersonalBossChecks = typeof personalBossChecks;

/**
 * Merges the checks into the shared interface for the compiler, while addRedPointChecks supplies
 * them at run time. The type is taken from the object itself, so a new check needs no second
 * declaration.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PersonalBossChecks {}
}

export default defineFeature({
  guides: { [GuideId.PersonalBoss]: NoviceNodeSingleBoss },
  register() {
    addRedPointChecks(personalBossChecks);
    addHubTab(UIConst.BOSS, {
      key: BossTab.Personal,
      order: BossTab.Personal,
      name: "singleBtn",
      label: "personal_boss_tab",
      switchId: BossSwitch.Personal,
      teaser: true,
      page: lazyPage("SingleBossView", () => import("./views/SingleBossView")),
      redDot: {
        check: personalBossChecks.checkSingleBossSweepPoint,
        events: ["SINGLE_BOSS_UPDATE", "VIP_INFO_UPDATE"],
      },
    });
  },
});
