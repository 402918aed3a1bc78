/*
 * Ties the newcomer trial into the game: its model as `App.gt`, its frame and pop-up loaded by
 * dynamic import, a red dot check, an open helper and a button in the top bar. The `declare
 * module` blocks give types alone; the values behind them come from `models` and `register`.
 * Button and helper both ask `App.gt.isExit`, which is true while the trial runs.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { GodTrialManager } from "./GodTrialManager";
import { checkGodTrailRed, trialDot } from "./redPoints";
import { GOD_TRIAL_SWITCH } from "./rules";
import type { GodTrialFetterPopUI } from "./views/GodTrialFetterPopUI";
import type { GodTrialFrame } from "./views/GodTrialFrame";

declare module "@/core/App" {
  interface AppMembers {
    gt: GodTrialManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether a pack of this line of the god trial can be had; the last one only after the others. */
    checkGodTrailRed(line: number): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openGodTrial(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GodTrialFrame: GodTrialFrame;
  }
  interface Popups {
    GodTrialFetterPopUI: GodTrialFetterPopUI;
  }
}

function openGodTrial(): void {
  // The switch is tested first, so the tip `public035` is for a trial that is switched on but past
  // its days.
  if (!isopen(GOD_TRIAL_SWITCH)) return;
  if (App.gt.isExit) App.ui.open("GodTrialFrame");
  else showTip("public035");
}

export default defineFeature({
  models: () => ({ gt: GodTrialManager.instance }),
  frames: { GodTrialFrame: () => import("./views/GodTrialFrame") },
  popups: { GodTrialFetterPopUI: () => import("./views/GodTrialFetterPopUI") },
  register() {
    addRedPointChecks({ checkGodTrailRed });
    addOpenHelpers({ openGodTrial });
    // The button's `check` is tied to `UPDATE_HOUR24` because `isExit` turns on the day count.
    addBarButton("top", {
      type: "god_trial",
      switches: [GOD_TRIAL_SWITCH],
      check: () => App.gt.isExit,
      recheckOn: [QVEvent.UPDATE_HOUR24],
      click: () => SwitchHelps.openGodTrial(),
      dot: trialDot,
    });
  },
});
