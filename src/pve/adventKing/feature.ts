/*
 * Joins the world boss to the rest of the game: its model, proxy, pop-ups and map, and its entries
 * in the links, the main screen, the ranks and the Shura hub. The link and the main screen's
 * button share one opener, and the button and the hub tab share one red dot. After the start, the
 * news of a boss's opening is turned into a side tip.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { SpecialTipsBar, sideTipViews } from "@/mainui/sideTips/SpecialTipsBar";
import { SpecialTipType } from "@/mainui/sideTips/SpecialTipType";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { lazyBossScene } from "../modes/boss/bossMaps";
import { ShuraTab } from "../shura/protocol";
import { BossReviveTip } from "../sideTips/BossReviveTip";
import { AdventKingManager } from "./AdventKingManager";
import { AdventKingMsgProxy } from "./AdventKingMsgProxy";
import { ADVENT_SWITCH } from "./protocol";
import { ADVENT_EVENTS, adventDot, isAdventHere } from "./redPoints";
import type { AKFightRankPop } from "./views/AKFightRankPop";
import type { AKStepAwardPop } from "./views/AKStepAwardPop";

declare module "@/core/App" {
  // Only the type is declared here; the object itself comes from `models` below.
  interface AppMembers {
    adventking: AdventKingManager;
  }
}
declare module "@/core/events/GEvent" {
  // The events carry no arguments, so listeners read the new state from `App.adventking`.
  interface GameEvents {
    ADVENTKING_PANEL: [];
    ADVENTKING_BATTLE: [];
    AK_BATTLE_RANK: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    AKFightRankPop: AKFightRankPop;
    AKStepAwardPop: AKStepAwardPop;
  }
}

/**
 * The position counts from 1, while the camps and `isAdventHere` count from 0. Position 2
 * therefore takes camp 1 of the array and asks about place 1.
 */
function announce(position: number): void {
  const camp = App.campaign.getCampsByType(CampType.WorldBoss)[position - 1];
  if (!camp || !isopen(ADVENT_SWITCH, false)) return;
  SpecialTipsBar.instance.showTips({
    tipType: SpecialTipType.AK_BOSS,
    data: camp.tid,
    p1: position,
    // Asked anew at each call, so the answer turns false once the boss has fallen or its hour has
    // passed.
    isCurrent: () => isAdventHere(position - 1),
  });
}

export default defineFeature({
  models: () => ({ adventking: AdventKingManager.instance }),
  proxies: [AdventKingMsgProxy],
  popups: {
    AKFightRankPop: () => import("./views/AKFightRankPop"),
    AKStepAwardPop: () => import("./views/AKStepAwardPop"),
  },
  maps: {
    [CampType.WorldBoss]: lazyBossScene(() => import("./AdventKingObiter").then((module) => module.AdventKingObiter), {
      sharedMoves: true,
      bossRewards: "button",
      hidesRevivalTips: true,
    }),
  },
  register() {
    sideTipViews.register(SpecialTipType.AK_BOSS, () => new BossReviveTip());
    // `AdventKingView` opens the world ranks at this same type, so the two must stay alike.
    addRankMode(RankType.crossboss, { title: "revivie8", score: "familyboss47", places: 20 });
    const open = () => SwitchHelps.openShura(ShuraTab.WorldBoss);
    addJump(BossJump.WorldBoss, open, { openType: ADVENT_SWITCH, page: UIConst.SHURA });
    // It stays as long as the boss, for whoever has missed the tip.
    bindSlot("tianDiBtn", {
      switches: [ADVENT_SWITCH],
      click: open,
      // The state comes from the server's push and not from the timetable, hence the recheck on
      // the panel's events.
      check: () => App.adventking.panelInfo.nowstate === 1,
      recheckOn: ADVENT_EVENTS,
      // The button is there only in state 1, in which `time` is the second of leaving and not of
      // the next coming.
      note: () => App.adventking.panelInfo.time,
      events: ADVENT_EVENTS,
      dot: adventDot,
    });
    addHubTab(UIConst.SHURA, {
      key: ShuraTab.WorldBoss,
      order: ShuraTab.WorldBoss,
      name: "adventBtn",
      label: "adventking_tab",
      switchId: ADVENT_SWITCH,
      background: sceneryName("world_boss"),
      page: lazyPage("AdventKingView", () => import("./views/AdventKingView")),
      redDot: adventDot,
    });
  },
  start: () => DispatcherManager.addListener(GEvent.AK_BOSS_OPEN, announce),
});
