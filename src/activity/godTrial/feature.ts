import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { isGPackCanShowByTemp } from "@/core/conditions/giftPackConditions";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { isPackBought } from "@/shop/packs/isPackBought";
import { GodTrialManager } from "./GodTrialManager";
import { EARNED_LINES, GOD_TRIAL_SWITCH } from "./rules";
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

const EVENTS = [GEvent.GOODPACKAGE_UPDATE, GEvent.LOTTERY_SKGM_GOODS, GEvent.CHAPTER_CHANGE, QVEvent.UPDATE_HOUR24];

function openGodTrial(): void {
  if (!isopen(GOD_TRIAL_SWITCH)) return;
  if (App.gt.isExit) App.ui.open("GodTrialFrame");
  else showTip("public035");
}

function checkGodTrailRed(line: number): boolean {
  if (!App.gt.isExit) return false;
  const packs = App.gt.getIndulTemps(line);
  const next = packs.filter((pack) => !isPackBought(pack));
  const offered = next.length > 1 ? next.filter((pack) => pack !== packs[packs.length - 1]) : next;
  return offered.some((pack) => isGPackCanShowByTemp(pack));
}

const dot = () => EARNED_LINES.some(checkGodTrailRed);

export default defineFeature({
  models: () => ({ gt: GodTrialManager.instance }),
  frames: { GodTrialFrame: () => import("./views/GodTrialFrame") },
  popups: { GodTrialFetterPopUI: () => import("./views/GodTrialFetterPopUI") },
  register() {
    addRedPointChecks({ checkGodTrailRed });
    addOpenHelpers({ openGodTrial });
    addBarButton("top", {
      type: "god_trial",
      switches: [GOD_TRIAL_SWITCH],
      check: () => App.gt.isExit,
      recheckOn: [QVEvent.UPDATE_HOUR24],
      click: () => SwitchHelps.openGodTrial(),
      dot: { check: dot, events: EVENTS },
    });
  },
});
