/*
 * Plugs the band's trial into the game: messages, screen, popups, map, red points, results and
 * ranks. The trial builds on the fall-fairy dungeon but registers under its own camp type, team
 * kind and ids. Its views are loaded through dynamic imports, whereas the map class is imported
 * directly and is part of this module's own load. The screen can be reached from the band's modes
 * and from the team openers, and both ways end in `openTrial`, which asks for membership.
 */
import { addResultOpener, showResultFrame } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { CampType } from "@/pve/campaign/camps";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { isReturnOffered } from "@/pve/modes/unfinished/unfinishedFight";
import { RankType } from "@/social/ranks/RankType";
import { TeamKind } from "@/social/teams/protocol";
import { teamOpeners } from "@/social/teams/teamSlots";
import { BattleTeamMsgProxy } from "../model/BattleTeamMsgProxy";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens } from "../model/bandScreens";
import { TrialOp } from "../model/protocol";
import { addBandRank } from "../ranks/addBandRank";
import { MapBattleTeamTrialObiter } from "./map/MapBattleTeamTrialObiter";
import { trialChecks, trialDot } from "./redPoints";
import { TRIAL_REWARDS } from "./rules";
import { TrialMsgProxy } from "./TrialMsgProxy";
import type { BattleTeamTrialChatPop } from "./views/BattleTeamTrialChatPop";
import type { BattleTeamTrialFrame } from "./views/BattleTeamTrialFrame";
import type { BattleTeamTrialListPop } from "./views/BattleTeamTrialListPop";
import type { BattleTeamTrialResultsFrame } from "./views/BattleTeamTrialResultsFrame";
import type { BTTrialRecordPop } from "./views/BTTrialRecordPop";
import type { BtTrialLotteryPop } from "./views/BtTrialLotteryPop";

/**
 * An interface can extend a named type but not a `typeof` expression, hence this alias.
 */
type TrialChecks = typeof trialChecks;

declare module "@/core/redpoint/RedPointUtils" {
  // Merges the keys of `trialChecks` into the known checks, so a check added there is typed here
  // without a further entry.
  interface RedPointChecks extends TrialChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  // These entries give the ids their view types; the loaders under the same ids are in the
  // definition below, and the two have to be kept in step.
  interface Frames {
    BattleTeamTrialFrame: BattleTeamTrialFrame;
  }
  interface Popups {
    BattleTeamTrialListPop: BattleTeamTrialListPop;
    BTTrialRecordPop: BTTrialRecordPop;
    BattleTeamTrialChatPop: BattleTeamTrialChatPop;
    BattleTeamTrialResultsFrame: BattleTeamTrialResultsFrame;
    BtTrialLotteryPop: BtTrialLotteryPop;
  }
}

/** Also for whoever has just accepted a call. */
function openTrial(): void {
  // Does nothing for a player without a band, and does not open the screen a second time when it
  // is already up.
  if (App.bt.isJoin && !App.ui.hasUI(UIConst.BATTLE_TEAM_TRIAL)) void App.ui.open(UIConst.BATTLE_TEAM_TRIAL);
}

export default defineFeature({
  proxies: [TrialMsgProxy],
  frames: { [UIConst.BATTLE_TEAM_TRIAL]: () => import("./views/BattleTeamTrialFrame") },
  popups: {
    // Each popup has its own import, so opening one does not ask for the modules of the others.
    BattleTeamTrialListPop: () => import("./views/BattleTeamTrialListPop"),
    BTTrialRecordPop: () => import("./views/BTTrialRecordPop"),
    BattleTeamTrialChatPop: () => import("./views/BattleTeamTrialChatPop"),
    BattleTeamTrialResultsFrame: () => import("./views/BattleTeamTrialResultsFrame"),
    BtTrialLotteryPop: () => import("./views/BtTrialLotteryPop"),
  },
  maps: { [CampType.WarBandTrial]: bossScene(MapBattleTeamTrialObiter, { sharedMoves: true, hidesSideTips: true }) },
  register() {
    bandScreens.add(UIConst.BATTLE_TEAM_TRIAL);
    addRedPointChecks(trialChecks);
    // The outcome is left aside: victory and defeat share one frame, which gets the result itself.
    addResultOpener([CampType.WarBandTrial], (_outcome, result) =>
      showResultFrame("BattleTeamTrialResultsFrame", result),
    );
    // The conditions are asked from left to right and the first refusal ends it: no return to a
    // fight may be on offer, then the scene must allow a switch, and only then is the screen
    // opened.
    teamOpeners.register(TeamKind.WarBandTrial, () => !isReturnOffered() && App.scene.isCanSwitc(false) && openTrial());
    bandModes.register(BandMode.Trial, {
      label: "campaign106",
      open: openTrial,
      dot: trialDot,
      // The same request that the trial's page sends when it opens.
      refresh: () => BattleTeamMsgProxy.sendTrialEnterTeam(TrialOp.Refresh),
    });
    addBandRank(RankType.BATTLE_TEAM_TRIAL, {
      title: "band_trial_rank",
      rewards: TRIAL_REWARDS,
      // Unlike the relay's, this text takes no number from the config.
      limit: () => Language.getString("bt89"),
    });
  },
});
