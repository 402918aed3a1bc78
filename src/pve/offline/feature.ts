/*
 * Plugs the offline income and the sweeps into the game: model, proxy, popups, guide, bar button,
 * reminder and greeting. Most of these share checkOfflineRedPoint, which asks whether the feature
 * is open and the income worth receiving. The same greeting is used at login and after the device
 * has slept.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GConfig } from "@/core/GConfig";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { dotOfChecks } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import type { DisplayObject } from "@/engine";
import { taskReminders } from "@/guide/task/taskSlots";
import { addBarButton } from "@/mainui/addBarButton";
import { addLoginPopup, LoginPopup } from "@/mainui/loginPopups";
import { greetAfterSleep } from "./greetAfterSleep";
import { NoviceNodeOfflineAward } from "./guideNodes";
import { OfflineRewardAction } from "./OfflineRewardAction";
import { OFFLINE_JUMP, OFFLINE_SWITCH } from "./protocol";
import { RaidManager } from "./RaidManager";
import { RaidMsgProxy } from "./RaidMsgProxy";
import type { OffineRevenuePopUI } from "./views/OffineRevenuePopUI";
import type { OffLineRewardPop } from "./views/OffLineRewardPop";

declare module "@/core/App" {
  interface AppMembers {
    raid: RaidManager;
  }
}
/**
 * These events carry no data; listeners read the new state from App.raid.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    RAID_INFO_UPDATE: [];
    OFFLINE_REWARD_INFO: [];
    CLOSE_BASEFRAME: [];
    OPEN_NEXT_POP: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkOfflineRedPoint(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openOfflineRewardPop(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    OffLineRewardPop: OffLineRewardPop;
    OffineRevenuePopUI: OffineRevenuePopUI;
  }
}
/**
 * The guide's route taps step 1 of this view, so the claim button must be reported under that
 * number.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.OfflineRewardPop]: [step: 1, claimBtn: DisplayObject];
  }
}

/**
 * Worth receiving means half an hour up to chapter 100, and four hours after it.
 */
const checkOfflineRedPoint = () => SwitchHelps.isopen(OFFLINE_SWITCH, false) && App.raid.isWorthReceiving;

/**
 * Queues the popup instead of showing it at once. The action checks the income again when its turn
 * comes, as it may be gone by then.
 */
function greet(): void {
  if (GConfig.AUTO_POPUPS && checkOfflineRedPoint()) App.aqueue.addAction(OfflineRewardAction);
}

/**
 * Needs the switch alone, so a jump opens the popup even when little income has gathered.
 */
function openOfflineRewardPop(): void {
  if (SwitchHelps.isopen(OFFLINE_SWITCH)) void App.ui.showPopup("OffLineRewardPop");
}

export default defineFeature({
  models: () => ({ raid: RaidManager.instance }),
  proxies: [RaidMsgProxy],
  popups: {
    OffLineRewardPop: () => import("./views/OffLineRewardPop"),
    OffineRevenuePopUI: () => import("./views/OffineRevenuePopUI"),
  },
  guides: { [GuideId.OfflineAward]: NoviceNodeOfflineAward },
  register() {
    addRedPointChecks({ checkOfflineRedPoint });
    addOpenHelpers({ openOfflineRewardPop });
    addJump(OFFLINE_JUMP, openOfflineRewardPop, { openType: OFFLINE_SWITCH });
    // Three things light the dot: income worth receiving, a free sweep, or chests yet to be
    // fetched. The heartbeat is among the events because income ripens with time, without any
    // message.
    addBarButton("left", {
      type: "offline",
      switches: [OFFLINE_SWITCH],
      click: () => void App.ui.showPopup("OffineRevenuePopUI"),
      dot: dotOfChecks(
        [checkOfflineRedPoint, () => App.raid.offer?.isFree === true, () => App.raid.offliner.box > 0],
        [GEvent.OFFLINE_REWARD_INFO, GEvent.RAID_INFO_UPDATE, QVEvent.HEARTBEAT],
      ),
    });
    // Returning undefined leaves the reminder without a text while there is nothing worth
    // receiving.
    taskReminders.register("offline", {
      text: () => (checkOfflineRedPoint() ? Language.getString("offline_reminder") : undefined),
      events: [GEvent.OFFLINE_REWARD_INFO],
    });
    addLoginPopup(LoginPopup.Offline, greet);
  },
  // The watch for sleep begins here and keeps its own record of the last beat.
  start() {
    greetAfterSleep(greet);
  },
});
