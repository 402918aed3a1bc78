/*
 * Declares the line-up feature: its pop-up sits behind a dynamic import, and registering adds the
 * red-point checks and hands the companions slot to the battle bench.
 */
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import type { DisplayObject } from "@/engine";
import { lendToBench } from "./benchCompanions";
import { lineUpChecks } from "./redPoints";
import type { SkgmBattlePop } from "./views/SkgmBattlePop";

type LineUpChecks = typeof lineUpChecks;

/**
 * Merges the check names into the shared interface, so they are typed from the object itself and
 * cannot drift from it.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LineUpChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    SkgmBattlePop: SkgmBattlePop;
  }
}
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.ShikigamiBattlePop]: [step: 1, onekeyBtn: DisplayObject];
  }
}

export default defineFeature({
  popups: { SkgmBattlePop: () => import("./views/SkgmBattlePop") },
  register() {
    addRedPointChecks(lineUpChecks);
    lendToBench();
  },
});
