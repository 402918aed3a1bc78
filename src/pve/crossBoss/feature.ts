/*
 * Registers the cross-server boss with the rest of the game: popups, map, red dots, result screen,
 * lucky rolls, damage ranks, a jump and a tab in the boss hall. Most entries are functions or lazy
 * imports, so state and views are read when needed and not at registration. Once started, it also
 * has the boss's coming announced through a popup.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { playerAndGuild } from "@/social/ranks/kit/placeTexts";
import { RankType } from "@/social/ranks/RankType";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { BossJump, BossSwitch, BossTab } from "../bossHall/protocol";
import { CampType } from "../campaign/camps";
import { bossScene } from "../modes/boss/bossMaps";
import { luckyRolls } from "../modes/hud/luckyRolls";
import { announceBoss } from "../modes/page/announceBoss";
import { addDamageRanks } from "../modes/steps/addDamageRanks";
import { CrossBossObiter } from "./CrossBossObiter";
import { crossRankRewards } from "./protocol";
import { CROSS_EVENTS, crossBossChecks, isCrossBossOut } from "./redPoints";
import { crossMarks, leastOfGuilds } from "./rules";
import type { CrBossDamagePop } from "./views/CrBossDamagePop";
import type { CrossBossOpenPop } from "./views/CrossBossOpenPop";
import type { CrossBossWinFrame } from "./views/CrossBossWinFrame";

type CrossBossChecks = typeof crossBossChecks;

/**
 * Adds the names of this feature's checks to the shared type, so that they can be used by name
 * with type checking. The checks themselves are added in register().
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends CrossBossChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CrBossDamagePop: CrBossDamagePop;
    CrossBossOpenPop: CrossBossOpenPop;
    CrossBossWinFrame: CrossBossWinFrame;
  }
}

/**
 * Reads the stage at each call, because CrossBossView sets it when its data is initialised. Both
 * ranks, players and guilds, take their rewards from this one band.
 */
const ownRewards = () => crossRankRewards(App.campaign.crBossMinStep);

export default defineFeature({
  popups: {
    // The type-only imports above keep these views out of the first load, and each is fetched by
    // its import here.
    CrBossDamagePop: () => import("./views/CrBossDamagePop"),
    CrossBossOpenPop: () => import("./views/CrossBossOpenPop"),
    CrossBossWinFrame: () => import("./views/CrossBossWinFrame"),
  },
  maps: { [CampType.CrossBoss]: bossScene(CrossBossObiter, { sharedMoves: true, bossRewards: "button" }) },
  register() {
    addRedPointChecks(crossBossChecks);
    addResultOpener([CampType.CrossBoss], byOutcome("CrossBossWinFrame"));
    luckyRolls.register(CampType.CrossBoss, { prize: () => "cross_roll", marks: crossMarks });
    addDamageRanks(
      { type: RankType.CROSS_BOSS_RANK_SELF, title: "cross_boss_rank", rewards: ownRewards, texts: playerAndGuild },
      {
        type: RankType.CROSS_BOSS_RANK_FAMILY,
        title: "cross_boss_guilds",
        rewards: ownRewards,
        // Follows the boss currently set for the player. Without a boss, or without an sp8 on it,
        // the least damage is 0.
        least: () => leastOfGuilds(App.campaign.curCrBossCamp),
      },
    );
    // The jump and the tab below use the same switch, so they open under the same condition.
    addJump(BossJump.Cross, () => SwitchHelps.openBoss(BossTab.Cross), {
      openType: BossSwitch.Cross,
      page: UIConst.BOSS,
    });
    addHubTab(UIConst.BOSS, {
      key: BossTab.Cross,
      order: BossTab.Cross,
      name: "crossBossBtn",
      label: "cross_boss_tab",
      switchId: BossSwitch.Cross,
      teaser: true,
      page: lazyPage("CrossBossView", () => import("./views/CrossBossView")),
      redDot: { check: crossBossChecks.checkCrossBoss, events: CROSS_EVENTS },
    });
  },
  start: () =>
    announceBoss({
      event: GEvent.CROSS_BOSS_PANEL,
      isOut: isCrossBossOut,
      switchId: BossSwitch.Cross,
      popup: "CrossBossOpenPop",
    }),
});
