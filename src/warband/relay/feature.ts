/*
 * Plugs the relay between two bands into the game: its screen, its two result popups, its map, and
 * its entries among the band's screens, ranks and modes. Views and map come through dynamic
 * imports, and the view classes named here are imported as types only, for the typed list of
 * frames and popups. What `register` hands over is mostly callbacks, so scores, counts and red
 * dots are read when someone asks for them, not at registration.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { SKILL_BARS } from "@/battle/skills/bar/skillBars";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { anyDot } from "@/core/redpoint/RedDot";
import { Language } from "@/core/text/Language";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import { RankType } from "@/social/ranks/RankType";
import { BattleTeamMsgProxy } from "../model/BattleTeamMsgProxy";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens } from "../model/bandScreens";
import { RelayOp } from "../model/protocol";
import { addBandRank, bandRankDot } from "../ranks/addBandRank";
import { RELAY_REWARDS, RELAY_SCENE, relayTerms } from "./rules";
import type { BattleTeamPvpFrame } from "./views/BattleTeamPvpFrame";
import type { BattleTeamPvpLoseFrame, BattleTeamPvpWinFrame } from "./views/BattleTeamPvpLoseFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamPvpFrame: BattleTeamPvpFrame;
  }
  interface Popups {
    BattleTeamPvpWinFrame: BattleTeamPvpWinFrame;
    BattleTeamPvpLoseFrame: BattleTeamPvpLoseFrame;
  }
}

/**
 * Both results live in one module, so the two popup entries share this loader and the module is
 * loaded once.
 */
const resultFrames = () => import("./views/BattleTeamPvpLoseFrame");

/**
 * Takes the class out of the module's exports, because the loader has to yield the class itself.
 */
const loadRelayMap = async () => (await import("./MapBattleTeamObiter")).MapBattleTeamObiter;

export default defineFeature({
  frames: { BattleTeamPvpFrame: () => import("./views/BattleTeamPvpFrame") },
  popups: { BattleTeamPvpWinFrame: resultFrames, BattleTeamPvpLoseFrame: resultFrames },
  maps: { [RELAY_SCENE]: lazyBossScene(loadRelayMap, { hiddenBars: FIGHT_MAP_BARS | SKILL_BARS }) },
  register() {
    bandScreens.add("BattleTeamPvpFrame");
    addResultOpener([RELAY_SCENE], byOutcome("BattleTeamPvpWinFrame", "BattleTeamPvpLoseFrame"));
    addBandRank(RankType.BATTLE_TEAM_PVP, {
      title: "band_relay_rank",
      rewards: RELAY_REWARDS,
      // A function, so the score is looked up at each call; without the config it comes out as 0.
      limit: () => Language.getString("bt62", relayTerms().leastScore),
    });
    bandModes.register(BandMode.Relay, {
      label: "band_relay",
      open: () => void App.ui.open("BattleTeamPvpFrame"),
      dot: anyDot(
        { check: () => (App.bt.pvpCountInfo.left ?? 0) > 0, events: [GEvent.BT_PVP_INFO] },
        bandRankDot(RankType.BATTLE_TEAM_PVP),
      ),
      // Sends the same request with which the relay's page opens.
      refresh: () => BattleTeamMsgProxy.sendRelay(RelayOp.Refresh),
    });
  },
});
