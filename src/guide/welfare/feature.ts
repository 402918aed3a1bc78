/*
 * Assembles the welfare hall: two models filled by `RewardHallMsgProxy`, the frame with its tabs,
 * the sign-in popup and the ways to open them. `register` adds the red point check, helpers, jumps
 * and tabs; the main screen's button is bound later, in the `config` step. The button, the
 * function entry and the online jump go through `openFairyWelfare`, while the sign jump opens the
 * popup.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { addHubTab, hubRedDot } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { FairyWelfareManager } from "./FairyWelfareManager";
import { hallTabs } from "./hallTabs";
import { ONLINE_JUMP, SIGN_JUMP, WELFARE_SWITCH, WelfareTab } from "./protocol";
import { RewardHallManager } from "./RewardHallManager";
import { RewardHallMsgProxy } from "./RewardHallMsgProxy";
import type { FairyWelfareFrame } from "./views/FairyWelfareFrame";
import type { SignPop } from "./views/SignPop";

declare module "@/core/App" {
  interface AppMembers {
    fawel: FairyWelfareManager;
    rewardHall: RewardHallManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    DAY_SIGN_UPDATE: [];
    REWARD_HALL_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkDaySignRedPoint(): boolean;
  }
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openFairyWelfare(tab?: number): void;
    openDaySign(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FairyWelfareFrame: FairyWelfareFrame;
  }
  interface Popups {
    SignPop: SignPop;
  }
}

/**
 * True while today's sign-in is still due, or when a staged reward waits even though today is
 * signed. `onSignInfo` sets the values for both before it raises `DAY_SIGN_UPDATE`, the event on
 * which the sign tab's dot relies.
 */
const checkDaySignRedPoint = whileOpen(WELFARE_SWITCH, () => !App.fawel.todaySign || App.rewardHall.hasClaimableStep);

function openDaySign(): void {
  // The popup is opened outside `openHelper`, so the switch has to be tested here. `void` drops
  // the result, as no caller waits for the popup.
  if (SwitchHelps.isopen(WELFARE_SWITCH)) void App.ui.showPopup("SignPop");
}

function bindWelfareButton(): void {
  bindSlot("fairyWelfareBtn", {
    // Names the sign-in tab outright, unlike the function entry, which passes no tab.
    click: () => SwitchHelps.openFairyWelfare(WelfareTab.Sign),
    dot: hubRedDot(UIConst.FAIRYWELFARE),
  });
}

export default defineFeature({
  // `fawel` holds the sign-in state and `rewardHall` the other rewards, but both keep a
  // `signCount` that must stay equal.
  models: () => ({ fawel: new FairyWelfareManager(), rewardHall: new RewardHallManager() }),
  proxies: [RewardHallMsgProxy],
  frames: { [UIConst.FAIRYWELFARE]: () => import("./views/FairyWelfareFrame") },
  popups: { SignPop: () => import("./views/SignPop") },
  register() {
    addRedPointChecks({ checkDaySignRedPoint });
    addOpenHelpers({
      openDaySign,
      openFairyWelfare: openHelper({
        screen: UIConst.FAIRYWELFARE,
        switches: [WELFARE_SWITCH],
        // The tab becomes the frame's only parameter; a call without one passes `[undefined]`.
        params: (tab) => [tab],
      }),
    });
    functionEntries.register(WELFARE_SWITCH, () => SwitchHelps.openFairyWelfare());
    addJump(SIGN_JUMP, openDaySign);
    // Leads to a tab inside the frame, so it takes the helper and its switch test.
    addJump(ONLINE_JUMP, () => SwitchHelps.openFairyWelfare(WelfareTab.OnlineTime));
    addHubTab(UIConst.FAIRYWELFARE, {
      key: WelfareTab.Sign,
      order: WelfareTab.Sign,
      name: "signBtn",
      label: "sign_tab",
      title: "sign1",
      page: lazyPage("SignView", () => import("./views/SignView")),
      redDot: { check: checkDaySignRedPoint, events: [GEvent.DAY_SIGN_UPDATE] },
    });
    // The remaining tabs come from a list; one added there shows up in the hall without a change
    // here.
    for (const tab of hallTabs) addHubTab(UIConst.FAIRYWELFARE, tab);
  },
  // By then every feature has added its tabs.
  steps: { config: bindWelfareButton },
});
