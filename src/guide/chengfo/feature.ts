/*
 * Joins the reward track to the game: model, messages, frame, red dots, opener and a button on the
 * top bar. The checks read the model anew at each call, and `CHENG_FO` tells the button and its
 * dot when to ask again. Tabs that other features add to the frame count too, so the button can
 * outlive the track's own rewards.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, SwitchHelps } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { hubRedDot, hubTabs } from "@/widgets/kit/hubTabs";
import { isTabRed, presentTabs } from "@/widgets/kit/tabRules";
import { ChengFoManager } from "./ChengFoManager";
import { ChengFoMsgProxy } from "./ChengFoMsgProxy";
import { CHENG_FO_SWITCH, RewardStatus } from "./protocol";
import type { ChengFoFrame } from "./views/ChengFoFrame";

/**
 * They build on each other, from one reward to a page to the whole track. A page or index that
 * doesn't exist is simply not red.
 */
const checks = {
  checkChengFoIndexRed: (page: number, index: number) =>
    App.chengfo.getRewardItemByIndex(page, index)?.status === RewardStatus.Claimable,
  checkChengFoTogRed: (page: number) =>
    App.chengfo.getRewards(page).some(({ status }) => status === RewardStatus.Claimable),
  // `some` also passes a position and the array to the check, which ignores them; a second
  // parameter there would receive the position.
  checkChengFoEnterRed: (): boolean => App.chengfo.pages.some(checks.checkChengFoTogRed),
};
/**
 * `RedPointChecks` below extends this type, so a check added to the object is declared without a
 * second list.
 */
type ChengFoChecks = typeof checks;

declare module "@/core/App" {
  interface AppMembers {
    chengfo: ChengFoManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    CHENG_FO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ChengFoChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openChengFo(page?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ChengFoFrame: ChengFoFrame;
  }
}

/**
 * It leads straight to a page with a red dot. Those that other features have added go first, as a guide may wait there,
 * and the roads that the player has gone to their end come last.
 */
function addChengFoButton(): void {
  const dot = hubRedDot("ChengFoFrame", {
    check: checks.checkChengFoEnterRed,
    events: [GEvent.CHENG_FO],
  });
  // A function, so that each check and each click sees the tabs as they are at that moment.
  const tabs = () => presentTabs(hubTabs("ChengFoFrame"));
  addBarButton("top", {
    type: "chengFo",
    switches: [CHENG_FO_SWITCH],
    check: () => App.chengfo.isOpen || tabs().length > 0,
    recheckOn: [GEvent.CHENG_FO],
    click: () => {
      // An added tab with a red dot wins. Without one, the first added tab is taken only when the
      // track itself is finished; otherwise the track's own page opens.
      const added = tabs().find(isTabRed) ?? (App.chengfo.isOpen ? undefined : tabs()[0]);
      // Pages come in ascending order, so with dots on 2 and 4 this is 2. As pages count from 1, 0
      // means that none is red.
      const own = App.chengfo.pages.find(checks.checkChengFoTogRed) ?? 0;
      SwitchHelps.openChengFo(added ? Number(added.key) : own);
    },
    dot,
  });
}

export default defineFeature({
  models: () => ({ chengfo: new ChengFoManager() }),
  proxies: [ChengFoMsgProxy],
  frames: { ChengFoFrame: () => import("./views/ChengFoFrame") },
  register() {
    addRedPointChecks(checks);
    addOpenHelpers({ openChengFo: openHelper({ screen: "ChengFoFrame", switches: [CHENG_FO_SWITCH] }) });
  },
  // The tabs of other features have joined the frame by then.
  steps: { config: addChengFoButton },
});
