/*
 * Plugs the couples' duel into the game: its message proxy, the map scene it is fought on, its two
 * result popups and, in `register`, the ways to reach its page. The jump and the function entry
 * share one opener, which leads to the duel tab of the couple frame. The page and the popups are
 * imported on demand, so up front this module needs just their types.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { anyDot } from "@/core/redpoint/RedDot";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { lazyPage } from "@/widgets/kit/Tab";
import { coupleRank } from "../coupleRank";
import { addCpPage } from "../frame/addCpPage";
import { CpPage } from "../frame/CpPage";
import { CpPvpMsgProxy } from "./CpPvpMsgProxy";
import { MapCpPvpObiter } from "./MapCpPvpObiter";
import { PVP_JUMP, PVP_SCENE, PVP_SWITCH } from "./protocol";
import { PVP_EVENTS, pvpChecks } from "./redPoints";
import { PVP_RANK_REWARDS } from "./rules";
import type { CpPvpLoseFrame, CpPvpWinFrame } from "./views/pvpResultFrames";

type PvpChecks = typeof pvpChecks;

/**
 * Takes its members from `pvpChecks` itself, so a check added there is typed here without being
 * listed again.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends PvpChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CpPvpWinFrame: CpPvpWinFrame;
    CpPvpLoseFrame: CpPvpLoseFrame;
  }
}

export default defineFeature({
  proxies: [CpPvpMsgProxy],
  maps: { [PVP_SCENE]: bossScene(MapCpPvpObiter) },
  popups: {
    // Both names lead to the same module, so showing either loads the code of both.
    CpPvpWinFrame: () => import("./views/pvpResultFrames"),
    CpPvpLoseFrame: () => import("./views/pvpResultFrames"),
  },
  register() {
    const open = () => SwitchHelps.openCp(CpPage.Pvp);
    addRedPointChecks(pvpChecks);
    addResultOpener([PVP_SCENE], byOutcome("CpPvpWinFrame", "CpPvpLoseFrame"));
    addJump(PVP_JUMP, open, { openType: PVP_SWITCH, page: UIConst.CPFRAME });
    functionEntries.register(PVP_SWITCH, open);
    // The tab's dot joins two sources: the duel's own check, tied to `PVP_EVENTS`, and the dot of
    // its ranking.
    addCpPage({
      key: CpPage.Pvp,
      name: "cpPvpBtn",
      label: "cp_pvp",
      switchId: PVP_SWITCH,
      page: lazyPage("CpPvpView", () => import("./views/CpPvpView")),
      redDot: anyDot({ check: pvpChecks.checkCpPvpTogRedPoint, events: PVP_EVENTS }, ranksDot(RankType.CP_PVP_RANK)),
    });
    addRankMode(RankType.CP_PVP_RANK, {
      title: "cp_pvp",
      score: "cppvp5",
      ownScore: "public205",
      rewards: PVP_RANK_REWARDS,
      // The season and its end are functions because `register` runs before they are asked for;
      // each call reads the current state of `App.cp`.
      season: () => App.cp.getCpPvpStep(),
      endSecond: () => App.cp.trialInfo.endtime,
      ...coupleRank,
    });
  },
});
