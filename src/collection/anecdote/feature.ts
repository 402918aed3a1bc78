/*
 * Ties the anecdote collections into the rest of the game: two managers on App, a message proxy,
 * views that load on demand, red point checks, jumps, a hub tab, a bar button and growth data for
 * two card types. The function entry, the jumps and the bar button all go through
 * openAnecdoteFrame, so they share one screen and one switch. ANECDOTE_EVENTS is the common signal
 * on which the dots and the growth owners are told to look again.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { IconManager } from "@/core/resources/IconManager";
import { openHelper } from "@/core/switches/openHelper";
import { functionEntries } from "@/core/switches/SwitchHelps";
import { addBarButton } from "@/mainui/addBarButton";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { ANECDOTE_EVENTS, AnecdoteManager, TimeHolyManager } from "./AnecdoteManager";
import { AnecdoteMsgProxy } from "./AnecdoteMsgProxy";
import { AnecdoteEffect, AnecdotePicture } from "./anecdoteArt";
import { ANECDOTE_JUMP, ANECDOTE_SWITCH, AnecdoteMaster, AnecdotePage, AnecdoteTab, anecdoteJump } from "./protocol";
import { anecdoteChecks, anecdotesDot } from "./redPoints";
import type { AnecdoteFrame } from "./views/AnecdoteFrame";
import type { GoodsYiWenLuFrame } from "./views/GoodsYiWenLuFrame";

declare module "@/core/App" {
  interface AppMembers {
    anecdote: AnecdoteManager;
    timeHoly: TimeHolyManager;
  }
}

/**
 * The views are imported above as types only, so these entries do not load them; the dynamic
 * imports below do that.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    AnecdoteFrame: AnecdoteFrame;
  }
  interface Popups {
    GoodsYiWenLuFrame: GoodsYiWenLuFrame;
  }
}

const openAnecdoteFrame = openHelper({
  screen: "AnecdoteFrame",
  switches: [ANECDOTE_SWITCH],
  params: (tab) => [tab],
});

export default defineFeature({
  models: () => ({ anecdote: AnecdoteManager.instance, timeHoly: TimeHolyManager.instance }),
  proxies: [AnecdoteMsgProxy],
  frames: { AnecdoteFrame: () => import("./views/AnecdoteFrame") },
  popups: { GoodsYiWenLuFrame: () => import("./views/GoodsYiWenLuFrame") },
  register() {
    addRedPointChecks(anecdoteChecks);
    functionEntries.register(ANECDOTE_SWITCH, () => openAnecdoteFrame());
    // Shared by the jump to the screen and the jumps to its tabs, so that they name the same
    // switch and page.
    const place = { openType: ANECDOTE_SWITCH, page: "AnecdoteFrame" } as const;
    addJump(ANECDOTE_JUMP, () => openAnecdoteFrame(), { ...place, canGrow: anecdotesDot.check });
    // Tabs 1, 2, 12 and 13 become jumps 315011, 315012, 315022 and 315023, which cannot clash with
    // the plain jump 31501.
    for (const tab of Object.values(AnecdoteTab)) addJump(anecdoteJump(tab), () => openAnecdoteFrame(tab), place);
    addHubTab("BattleTeamEudemonFrame", {
      key: "relics",
      order: 1,
      label: "anecdote_tab_relics",
      switchId: ANECDOTE_SWITCH,
      background: sceneryName("relics"),
      page: lazyPage("AnecdoteQiwuView", () => import("./views/AnecdoteQiwuView")),
      redDot: { check: () => anecdoteChecks.checkTimeHolyRP(AnecdotePage.Relics), events: ANECDOTE_EVENTS },
    });
    addBarButton("chat", {
      type: "anecdote",
      switches: [ANECDOTE_SWITCH],
      click: () => openAnecdoteFrame(),
      dot: anecdotesDot,
      motion: () => (anecdotesDot.check() ? AnecdoteEffect.stirred : AnecdoteEffect.calm),
      events: ANECDOTE_EVENTS,
    });
    // Both card types get the same callbacks. The manager is wrapped in a function, so App is read
    // when a callback runs and not while register is still setting things up.
    for (const [type, cards] of [
      [AnecdoteMaster.Card, () => App.anecdote],
      [AnecdoteMaster.RelicCard, () => App.timeHoly],
    ] as const) {
      addGrowthOwner(type, {
        events: ANECDOTE_EVENTS,
        star: (card) => cards().getShanhaiStarGrade(card),
        starPower: (card) => cards().getShanhaiStarCap(card),
        shownAttrs: (card, star) => cards().cardAttrs(card, star),
        picture: ({ icon = 0 }) => IconManager.getShanhaiIcon(icon, AnecdotePicture.BigCard),
        nameIcon: (icon) => IconManager.getShanhaiIcon(icon, AnecdotePicture.Name),
        cardIcon: (icon) => IconManager.getShanhaiIcon(icon, AnecdotePicture.Card),
        starVerdict: (card) => cards().starVerdict(card),
      });
    }
  },
});
