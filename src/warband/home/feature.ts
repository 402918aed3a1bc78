/*
 * Registers the band screen and connects the ways that lead to it: function entry, chat link, jump
 * and bar button. They all end in openBattleTeam, which tests the band switch and then has
 * screenNow choose between the band itself, the introduction and the founding screen. The feature
 * also adds the band ranking and the red point check that other code can call by name.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { addBarButton } from "@/mainui/addBarButton";
import { chatLinks } from "@/social/chat/chatLinks";
import { RankType } from "@/social/ranks/RankType";
import { awaitsOpening } from "../found/redPoints";
import { BAND_JUMP, BAND_RECRUITS, BandSwitch, leastSeasonScore, SEASON_REWARDS } from "../model/rules";
import { addBandRank } from "../ranks/addBandRank";
import type { BTRankStagePop } from "../ranks/views/BTRankStagePop";
import { bandChecks, bandDot } from "./redPoints";
import type { BattleTeamFrame } from "./views/BattleTeamFrame";

/**
 * Declares the type only. The function is supplied by addRedPointChecks in register, and both must
 * change together.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkBattleTeamRedPoint(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamFrame: BattleTeamFrame;
  }
  interface Popups {
    BTRankStagePop: BTRankStagePop;
  }
}
/**
 * These are the signatures for the two helpers that register adds; callers elsewhere rely on them.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The player's war band; for a player without one, where bands are founded. */
    openBattleTeam(tab?: number): void;
    checkBattleTeamOpen(): boolean;
  }
}

/**
 * Decided anew at each opening. A member gets the band. Without one, a player still awaiting the
 * introduction gets that, and the same player gets the founding screen once it is unveiled.
 */
function screenNow() {
  if (App.bt.isJoin) return UIConst.BATTLE_TEAM;
  return awaitsOpening() ? UIConst.BATTLE_TEAM_OPEN : UIConst.BattleTeam_Create;
}

export default defineFeature({
  frames: { [UIConst.BATTLE_TEAM]: () => import("./views/BattleTeamFrame") },
  popups: { BTRankStagePop: () => import("../ranks/views/BTRankStagePop") },
  register() {
    // Looks the helper up when called, since it is only added a few lines below. It also drops
    // whatever arguments an entry point passes, so that none is taken for a tab.
    const open = () => SwitchHelps.openBattleTeam();
    addRedPointChecks({ checkBattleTeamRedPoint: bandChecks.checkBattleTeamRedPoint });
    addOpenHelpers({
      openBattleTeam(tab = 0) {
        // With the switch closed, no screen opens. The tab goes to whichever screen is chosen; the
        // default 0 is the main tab of the band and also the only tab of the other two.
        if (SwitchHelps.isopen(BandSwitch.Band)) void App.ui.open(screenNow(), tab);
      },
      // Asks the same switch as openBattleTeam, so the answer tells whether that call would open a
      // screen.
      checkBattleTeamOpen: () => SwitchHelps.isopen(BandSwitch.Band),
    });
    functionEntries.register(BandSwitch.Band, open);
    chatLinks.register(BAND_RECRUITS, open);
    addJump(BAND_JUMP, open, { openType: BandSwitch.Band });
    addBandRank(RankType.BATTLE_TEAM_RANK, {
      title: "band_rank",
      rewards: SEASON_REWARDS,
      // A function, so that the score and the text are fetched when the limit is asked for and not
      // at registration.
      limit: () => Language.getString("bt62_1", leastSeasonScore()),
    });
    addBarButton("chat", {
      type: "battle_team",
      switches: [BandSwitch.Band],
      click: open,
      dot: bandDot,
    });
  },
});
