/*
 * Plugs the soaring race into the app: `App.soaring`, the pages of its activities, its ranking
 * lists, its place among the races and its button in the top bar. Every way in ends at
 * `openSoaring`, which tests the switch and the tabs before it shows the frame. Whether the race
 * is shown at all is decided by `isShown`, from the current race in `App.funny`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { addBarButton } from "@/mainui/addBarButton";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { addActivityPages } from "../frame/activityPages";
import { activitiesDot } from "../frame/activityRedPoint";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";
import { raceRewards } from "../races/raceRewards";
import { RaceKind } from "../races/raceTypes";
import { rankRaces } from "../races/rankRaces";
import { priceOf, SOARING_LISTS, SOARING_SWITCH } from "./rules";
import { SoaringManager } from "./SoaringManager";
import type { SoaringFrame } from "./views/SoaringFrame";

declare module "@/core/App" {
  interface AppMembers {
    soaring: SoaringManager;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Opens the soaring race on the tab of an activity type. */
    openSoaring(type?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SoaringFrame: SoaringFrame;
  }
}

/** The opening race of a new server comes before a race across servers. */
function isShown(): boolean {
  const race = App.funny.getSoaringVo();
  // Only a race across servers can be held back, and only while `gameShowOpenRank` is set. Any
  // other race is shown as soon as it exists.
  return race !== undefined && !(race.type === ActivityType.SoaringCrossRank && App.funny.gameShowOpenRank);
}

/** What costs something is no news. */
const hasGift = ({ bagList }: FunnyVo) =>
  bagList.some((tier) => tier.status === TierStatus.Claimable && priceOf(tier) === 0);

const isOpen = () => isopen(SOARING_SWITCH, false) && isShown();

/**
 * Without a type, 0 is passed on as the tab.
 */
function openSoaring(type = 0): void {
  if (!isopen(SOARING_SWITCH)) return;
  // An empty list of tabs gives a tip, so the frame does not open with nothing in it. Otherwise
  // `updateFrame` is tried first, and the frame is opened only if that reports no success.
  if (App.soaring.activities.length === 0) showTip("public035");
  else if (!App.ui.updateFrame("SoaringFrame", [type])) App.ui.open("SoaringFrame", type);
}

export default defineFeature({
  models: () => ({ soaring: SoaringManager.instance }),
  frames: { SoaringFrame: () => import("./views/SoaringFrame") },
  register() {
    // Makes `SwitchHelps.openSoaring` available, which the race entry and the bar button below
    // call.
    addOpenHelpers({ openSoaring });
    addActivityPages({
      [ActivityType.SoaringRank]: { open: () => openSoaring(ActivityType.SoaringRank), isOpen },
      [ActivityType.SoaringCrossRank]: { open: () => openSoaring(ActivityType.SoaringCrossRank), isOpen },
      [ActivityType.SoaringGift]: { page: lazyPage("SoaringGiftView", () => import("./views/offerViews")) },
      [ActivityType.SoaringOffer]: { page: lazyPage("SoaringPackageView", () => import("./views/offerViews")) },
      [ActivityType.SoaringTeamBuy]: {
        page: lazyPage("SoaringQMView", () => import("./views/SoaringQMView")),
        redDot: hasGift,
      },
      [ActivityType.SoaringSteps]: { page: lazyPage("SoaringStepView", () => import("./views/stepViews")) },
      [ActivityType.SoaringFeedback]: { page: lazyPage("SoaringFeedBackView", () => import("./views/stepViews")) },
      [ActivityType.SoaringCharge]: {
        page: lazyPage("RechargeTiersView", () => import("../tiers/views/RechargeTiersView")),
      },
    });
    // `Object.entries` turns the activity types into strings, hence `Number(type)` before each
    // lookup or comparison.
    for (const [type, list] of Object.entries(SOARING_LISTS)) {
      addRankMode(list, {
        title: "soaring_rank",
        score: "soaring02",
        rewards: raceRewards(list),
        // Read when it is asked for, since the activity may not be there yet at registration.
        // Without one the end is undefined.
        endSecond: () => App.funny.getExistFunnyVoByType(Number(type))?.showEnd,
        isGlobal: Number(type) === ActivityType.SoaringCrossRank,
      });
    }
    rankRaces.register(RaceKind.Soaring, {
      // Names the one rank type that is running now, or undefined when the switch is off, the race
      // is not shown or it is not in progress.
      current: () => (isOpen() && App.funny.getSoaringVo()?.isProcessing ? [App.soaring.getCurRankType()] : undefined),
      open: () => SwitchHelps.openSoaring(App.funny.getSoaringVo()?.type),
    });
    addBarButton("top", {
      type: "soaring",
      switches: [SOARING_SWITCH],
      check: isShown,
      recheckOn: [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE],
      // Wrapped so that whatever the button passes to its handler cannot be taken for an activity
      // type.
      click: () => SwitchHelps.openSoaring(),
      dot: activitiesDot(() => App.soaring.activities),
    });
  },
});
