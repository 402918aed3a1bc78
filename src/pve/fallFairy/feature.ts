/*
 * Ties the dungeon into the rest of the game: its model and messages, its screens, its map, and
 * its entries in the shared registries for conditions, jumps, chat links, teams, results, the
 * campaign hub and the invitation button. The screens are loaded by dynamic import when they are
 * wanted. What `register` adds mostly consists of callbacks that read `App.fallfairy` when they
 * are called, so they follow the state that the pushes keep up to date.
 */
import { addResultOpener, showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot, LIT } from "@/core/redpoint/RedDot";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { bindSlot } from "@/mainui/bindSlot";
import { targetsDot } from "@/shop/target/targetPacks";
import { chatLinks } from "@/social/chat/chatLinks";
import { TeamKind } from "@/social/teams/protocol";
import { teamOpeners } from "@/social/teams/teamSlots";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { CampType } from "../campaign/camps";
import { CampTab } from "../camps/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { isReturnOffered } from "../modes/unfinished/unfinishedFight";
import { FallFairyManager } from "./FallFairyManager";
import { FallFairyMsgProxy } from "./FallFairyMsgProxy";
import { fallFairyArt } from "./fallFairyArt";
import { MapFallFairyObiter } from "./map/MapFallFairyObiter";
import { answerCall } from "./openTeams";
import {
  BEST_LAYER_CONDITION,
  FALL_FAIRY_JUMP,
  FALL_FAIRY_SWITCH,
  FALL_FAIRY_TARGETS,
  LAYERS_CONDITION,
  TEAM_CALL,
} from "./protocol";
import type { FallFairyLotteryPop } from "./results/FallFairyLotteryPop";
import type { FallFairyResultsFrame } from "./results/FallFairyResultsFrame";
import type { FallFairyCallPop } from "./views/FallFairyCallPop";
import type { FallFairyChatPop } from "./views/FallFairyChatPop";
import type { FallFairyInvitePop } from "./views/FallFairyInvitePop";
import type { FallFairyTeamFrame } from "./views/FallFairyTeamFrame";
import type { FallFairyTeamPop } from "./views/FallFairyTeamPop";

/**
 * These declarations merge into types declared elsewhere, so `App.fallfairy`, the red point check
 * and the screen names are typed wherever they are used. They add nothing at run time; the
 * registrations below must supply what they promise.
 */
declare module "@/core/App" {
  interface AppMembers {
    fallfairy: FallFairyManager;
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFallFairyRp(): boolean;
  }
}
/**
 * The views come in through `import type`, which is erased. An ordinary import would pull their
 * code in at once and defeat the dynamic imports below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    FallFairyTeamFrame: FallFairyTeamFrame;
  }
  interface Popups {
    FallFairyTeamPop: FallFairyTeamPop;
    FallFairyCallPop: FallFairyCallPop;
    FallFairyInvitePop: FallFairyInvitePop;
    FallFairyChatPop: FallFairyChatPop;
    FallFairyResultsFrame: FallFairyResultsFrame;
    FallFairyLotteryPop: FallFairyLotteryPop;
  }
}

/**
 * One function serves both the named red point check and the hub tab's dot, so the two agree. It
 * asks for at least one challenge left.
 */
const checkFallFairyRp = whileOpen(FALL_FAIRY_SWITCH, () => App.fallfairy.getCurrCount() > 0);

/** The calls of dungeon teams, which are gone soon, come before those of war bands. */
function openInvitations(): void {
  // With live invitations to both, the dungeon's pop opens. Expired dungeon invitations don't
  // count, as `isHasInvite` filters them by age.
  void App.ui.showPopupByName(App.fallfairy.isHasInvite() ? "FallFairyInvitePop" : "BattleTeamInvitationPop");
}

export default defineFeature({
  // The same instance that `FallFairyManager.instance` gives elsewhere, so there is one state.
  models: () => ({ fallfairy: FallFairyManager.instance }),
  proxies: [FallFairyMsgProxy],
  frames: { [UIConst.FALL_FAIRY_TEAM]: () => import("./views/FallFairyTeamFrame") },
  popups: {
    FallFairyTeamPop: () => import("./views/FallFairyTeamPop"),
    FallFairyCallPop: () => import("./views/FallFairyCallPop"),
    FallFairyInvitePop: () => import("./views/FallFairyInvitePop"),
    FallFairyChatPop: () => import("./views/FallFairyChatPop"),
    // Listed among the popups despite its name, in line with the `Popups` declaration above.
    FallFairyResultsFrame: () => import("./results/FallFairyResultsFrame"),
    FallFairyLotteryPop: () => import("./results/FallFairyLotteryPop"),
  },
  maps: {
    [CampType.FallFairy]: bossScene(MapFallFairyObiter, {
      sharedMoves: true,
      hidesSideTips: true,
      bossRewards: "onRequest",
    }),
  },
  register() {
    // Shared by the function entry and the jump, so both lead to the same campaign tab.
    const open = () => SwitchHelps.openCampaignFrame(CampTab.FallFairy);
    addRedPointChecks({ checkFallFairyRp });
    addCondition(LAYERS_CONDITION, {
      progress: () => App.fallfairy.campInfo.napc ?? 0,
      text: "fallf_cond_layers",
      packText: "fallf_cond_layers",
    });
    addCondition(BEST_LAYER_CONDITION, {
      // The difficulty comes from the argument, or else from the row's `sonType`. With 2, the
      // progress is `td[2]`; with neither, or with no record for that difficulty, it is 0.
      progress: (difficulty, row) => App.fallfairy.campInfo.td[Number(difficulty ?? row?.sonType)] ?? 0,
      text: "fallf_cond_best",
    });
    functionEntries.register(FALL_FAIRY_SWITCH, open);
    addJump(FALL_FAIRY_JUMP, open, { openType: FALL_FAIRY_SWITCH, page: UIConst.CAMPAIGN });
    chatLinks.register(TEAM_CALL, answerCall);
    // `||` serves as a condition here: the team screen is tried only when `isReturnOffered` gives
    // false.
    teamOpeners.register(TeamKind.CrossServer, () => isReturnOffered() || App.fallfairy.teamUpdate());
    // The outcome is ignored, so a win and a loss open the same results frame.
    addResultOpener([CampType.FallFairy], (_outcome, result) => showResultFrame("FallFairyResultsFrame", result));
    addHubTab(UIConst.CAMPAIGN, {
      key: CampTab.FallFairy,
      order: CampTab.FallFairy,
      label: "fallf_tab",
      name: "fallFairyBtn",
      ribbon: fallFairyArt("team_tag"),
      background: sceneryName("fall_fairy"),
      switchId: FALL_FAIRY_SWITCH,
      teaser: true,
      page: lazyPage("FallFairyView", () => import("./views/FallFairyView")),
      redDot: anyDot({ check: checkFallFairyRp, events: [GEvent.FALLFAIRY_INFO] }, targetsDot(FALL_FAIRY_TARGETS)),
    });
    // The button serves two sources, the dungeon's invitations and the war bands', and shows while
    // either has one.
    const isInvited = () => App.fallfairy.isHasInvite() || App.bt.hasBeinvita;
    // `REFRESH_TEAM_LIST` matters for the end of an invitation: nothing is deleted when it runs
    // out, so the button goes only because this event has the check run again. Without it the
    // button would stay until some other listed event came.
    bindSlot("inviteBtn", {
      click: openInvitations,
      check: isInvited,
      recheckOn: [GEvent.FALL_FAIRY_INVITE, GEvent.REFRESH_TEAM_LIST, GEvent.BT_BEINVITA_LIST],
      dot: LIT,
    });
  },
});
