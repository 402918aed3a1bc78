/*
 * Registers the guild scuffle with the rest of the client: its manager, message proxy, popups, map
 * scene, red dot checks, hub tabs, result frames and rank list. The declarations at the top only
 * widen shared types, so that the manager, the events and the popups are known by name elsewhere.
 * What is passed to defineFeature then does the work in three parts: tables of loaders, register
 * for the entries in shared registries, and start for the listeners. Most of these pieces read the
 * state held in App.fs, and the switch, jump and scene ids come from protocol.ts.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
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
import { lazyBossScene } from "@/pve/modes/boss/bossMaps";
import { announceBoss } from "@/pve/modes/page/announceBoss";
import { WarTab } from "@/pvp/skyPalace/palace";
import { guildTexts } from "@/social/ranks/kit/placeTexts";
import { ranksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { FamilyScuffleManager } from "./FamilyScuffleManager";
import { FamilyScuffleMsgProxy } from "./FamilyScuffleMsgProxy";
import { SCUFFLE_JUMP, SCUFFLE_SCENE, SCUFFLE_SWITCH } from "./protocol";
import { isScuffleOpen, scuffleChecks } from "./redPoints";
import { SCUFFLE_RANKS } from "./rules";
import type { FamilyScuffleEnterPop } from "./views/FamilyScuffleEnterPop";
import type { FamilyScuffleLoseFrame, FamilyScuffleWinFrame } from "./views/FamilyScuffleResultFrame";

/**
 * An interface can extend a named type but not a typeof expression, hence this alias.
 */
type ScuffleChecks = typeof scuffleChecks;

declare module "@/core/App" {
  interface AppMembers {
    fs: FamilyScuffleManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A scuffle has begun or ended, or the player has gone there. */
    FAMILY_SCUFFLE_TIME: [];
    /**
     * Like the other events here it carries no arguments, so a listener has to read the new state
     * from App.fs.
     */
    FAMILY_SCUFFLE_SCORE: [];
    FAMILY_SCUFFLE_SKILL: [];
    FAMILY_SCUFFLE_BOSS_RECORD: [];
    FAMILY_SCUFFLE_FM_STAT: [];
    FAMILY_SCUFFLE_PER_STAT: [];
    FAMILY_SCUFFLE_PLAYER_BUFF: [];
  }
}
/**
 * Takes its members from scuffleChecks itself, so a check added there is typed here without
 * another edit.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ScuffleChecks {}
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    FamilyScuffleEnterPop: FamilyScuffleEnterPop;
    FamilyScuffleWinFrame: FamilyScuffleWinFrame;
    FamilyScuffleLoseFrame: FamilyScuffleLoseFrame;
  }
}

/**
 * The arena's module is imported only when this loader is called.
 */
const loadArena = async () => (await import("./MapFamilyScuffleObiter")).MapFamilyScuffleObiter;
const open = () => SwitchHelps.openLingXiaoWar(WarTab.Scuffle);

export default defineFeature({
  models: () => ({ fs: FamilyScuffleManager.instance }),
  proxies: [FamilyScuffleMsgProxy],
  popups: {
    FamilyScuffleEnterPop: () => import("./views/FamilyScuffleEnterPop"),
    // Both result popups load the same module, which exports a class under each of the two names.
    FamilyScuffleWinFrame: () => import("./views/FamilyScuffleResultFrame"),
    FamilyScuffleLoseFrame: () => import("./views/FamilyScuffleResultFrame"),
  },
  maps: {
    [SCUFFLE_SCENE]: lazyBossScene(loadArena, {
      sharedMoves: true,
      quiet: true,
      crowded: true,
      joystick: true,
      sides: "guild",
      mapName: "none",
    }),
  },
  register() {
    addRedPointChecks(scuffleChecks);
    // The switch and the jump share one opener, so both lead to the same tab of the hub.
    functionEntries.register(SCUFFLE_SWITCH, open);
    addJump(SCUFFLE_JUMP, open, { openType: SCUFFLE_SWITCH, page: UIConst.LINGXIAO_WAR });
    // The tab's dot joins two sources: the check for an open scuffle not yet visited, and the dot
    // of the ranks. The check depends on the guild as well as on the scuffle, hence the two
    // events. A claimable stage is not among these sources.
    addHubTab(UIConst.LINGXIAO_WAR, {
      key: WarTab.Scuffle,
      order: WarTab.Scuffle,
      label: "fs_tab",
      switchId: SCUFFLE_SWITCH,
      redDot: anyDot(
        { check: scuffleChecks.checkFamilyScuffleRP, events: [GEvent.FAMILY_SCUFFLE_TIME, GEvent.FAMILY_INFO] },
        ranksDot(RankType.FAMILY_SCUFFLE),
      ),
      background: sceneryName("guild_scuffle"),
      page: lazyPage("FamilyScuffleView", () => import("./views/FamilyScuffleView")),
    });
    // Stands in the same place and under the same label as the real tab, but with a key of its
    // own.
    addHubTab(UIConst.LINGXIAO_WAR, {
      key: "scufflePreview",
      order: WarTab.Scuffle,
      label: "fs_tab",
      // The preview shows just while the switch is closed.
      shown: () => !isopen(SCUFFLE_SWITCH, false),
      page: lazyPage("LxWarPreView", () => import("./views/LxWarPreView")),
    });
    addResultOpener([SCUFFLE_SCENE], byOutcome("FamilyScuffleWinFrame", "FamilyScuffleLoseFrame"));
    addRankMode(RankType.FAMILY_SCUFFLE, {
      title: "fs_ranks",
      score: "soaring08",
      rewards: SCUFFLE_RANKS,
      texts: guildTexts,
      // A function, so the text is looked up when it is asked for and not at registration.
      limit: () => Language.getString("fs_rank_limit"),
    });
  },
  start() {
    announceBoss({
      event: GEvent.FAMILY_SCUFFLE_TIME,
      // The same event tells of a beginning and of an end, so this test has to tell them apart,
      // and it also leaves out players without a guild.
      isOut: () => App.family.isJoin && isScuffleOpen(),
      switchId: SCUFFLE_SWITCH,
      popup: "FamilyScuffleEnterPop",
      screen: UIConst.LINGXIAO_WAR,
    });
    // What the old guild has done says nothing of the next one.
    DispatcherManager.addListener(GEvent.FAMILY_CLEARED, () => App.fs.reset({ isOver: App.fs.fSMapInfo.isOver }));
  },
});
