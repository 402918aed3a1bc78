/*
 * Registers the demon hunt with the game: its model, messages, popup, map, tab, jump, ranking and
 * red points. The declarations merge its names into shared interfaces, so that other code can use
 * them with their types. The jump and the switch entry share one opener, which leads to the tab
 * added here. Views and the camp are imported dynamically, which keeps them out of the code loaded
 * at the start.
 */
import { addResultOpener, showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode, weekEnds } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { formationScene } from "../formation/formationScene";
import { GUILD_WAR_SWITCH, KILL_DEVIL_SWITCH, WarTab } from "../war/rules";
import { FamilyKillDevilManager } from "./FamilyKillDevilManager";
import { FamilyKillDevilMsgProxy } from "./FamilyKillDevilMsgProxy";
import { DEVIL_EVENTS, devilChecks } from "./redPoints";
import { DEVIL_JUMP, DEVIL_RANK_REWARDS, DEVIL_SCENE, leastDevilScore } from "./rules";
import type { FamilyKillDevilWinFrame } from "./views/FamilyKillDevilWinFrame";

/**
 * Types only. The value comes from `models` below, so the key there has to be `fkd` as well.
 */
declare module "@/core/App" {
  interface AppMembers {
    fkd: FamilyKillDevilManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    FAMILY_KILL_DEVIL: [];
    /** The demons or the squads in the camp have changed. */
    FAMILY_KILL_TOTAL_INFO: [];
    /** Something else there has. */
    FAMILY_KILL_DEVIL_CAMP: [];
    /** News of the camp: a `CampNews`. */
    FAMILY_KILL_DEVIL_ENTER: [op: number];
  }
}
/**
 * Only the combined check is declared for use by name; the view takes the single ones straight
 * from `devilChecks`.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkFKDAllRp(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FamilyKillDevilWinFrame: FamilyKillDevilWinFrame;
  }
}

/**
 * Passed on uncalled, so the camp's module is not fetched while the features are being registered.
 */
const loadCamp = async () => (await import("./MapFamilyKillDevilObiter")).MapFamilyKillDevilObiter;

export default defineFeature({
  models: () => ({ fkd: FamilyKillDevilManager.instance }),
  proxies: [FamilyKillDevilMsgProxy],
  popups: { FamilyKillDevilWinFrame: () => import("./views/FamilyKillDevilWinFrame") },
  maps: { [DEVIL_SCENE]: formationScene(loadCamp) },
  register() {
    const open = () => SwitchHelps.familyWar(WarTab.KillDevil);
    addRedPointChecks(devilChecks);
    functionEntries.register(KILL_DEVIL_SWITCH, open);
    addJump(DEVIL_JUMP, open, { openType: KILL_DEVIL_SWITCH, page: UIConst.FAMILY_WAR });
    addHubTab(UIConst.FAMILY_WAR, {
      key: WarTab.KillDevil,
      order: WarTab.KillDevil,
      label: "fkd_title",
      background: sceneryName("guild_devil"),
      isGlobal: true,
      // Two different switches: the hunt's own decides whether the tab is shown, the guild war's
      // whether it opens. The first is asked without a tip, the second passes on the caller's
      // wish.
      shown: () => isopen(KILL_DEVIL_SWITCH, false),
      opens: (withTip) => isopen(GUILD_WAR_SWITCH, withTip),
      page: lazyPage("FamilyKillDevilView", () => import("./views/FamilyKillDevilView")),
      redDot: anyDot({ check: devilChecks.checkFKDAllRp, events: DEVIL_EVENTS }, ranksDot(RankType.FAMILY_KILL_DEVIL)),
    });
    // The outcome is ignored: one frame serves for whatever way the battle ends.
    addResultOpener([DEVIL_SCENE], (_outcome, result) => showResultFrame("FamilyKillDevilWinFrame", result));
    addRankMode(RankType.FAMILY_KILL_DEVIL, {
      title: "fkd_rank",
      score: "soaring08",
      rewards: DEVIL_RANK_REWARDS,
      texts: guildTexts,
      // A function, so that the least score is read when the text is asked for and not fixed at
      // registration.
      limit: () => Language.getString("family337", leastDevilScore()),
      endSecond: weekEnds,
    });
  },
  // What the model knows belongs to one guild, so it is reset together with the guild's data.
  // `App.fkd` is looked up when the event comes, not at the start.
  start: () => DispatcherManager.addListener(GEvent.FAMILY_CLEARED, () => App.fkd.reset()),
});
