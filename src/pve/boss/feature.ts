/*
 * Connects the boss fights to the rest of the game: the replay map, the slot that starts the main
 * boss fight, the result frames by scene type and the reminder after a defeat. The frames and the
 * replay map load through dynamic imports. The entrance effect is imported directly, because the
 * slot creates it on the spot.
 */
import { mainBossSlot } from "@/battle/maps/fightSlots";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { taskReminders } from "@/guide/task/taskSlots";
import { SceneType } from "@/world/map/rules";
import { lazyBossScene } from "../modes/boss/bossMaps";
import { defeatReminder } from "./lostBoss";
import { BossRequest, REPLAY_SCENE } from "./protocol";
import type { BossListFrame } from "./views/BossListFrame";
import type { BossWinFrame } from "./views/BossWinFrame";
import type { MainBossLoseFrame } from "./views/MainBossLoseFrame";
import type { MainBossWinFrame } from "./views/MainBossWinFrame";
import { MapBossEnterEffect } from "./views/MapBossEnterEffect";
import type { RareBossPop } from "./views/RareBossPop";

/**
 * The names must match the keys of `popups` below: this block gives the compiler their types, that
 * one tells how to load them.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MainBossWinFrame: MainBossWinFrame;
    MainBossLoseFrame: MainBossLoseFrame;
    BossWinFrame: BossWinFrame;
    BossListFrame: BossListFrame;
    RareBossPop: RareBossPop;
  }
}

/**
 * A scene type listed here gets `openBossResult`. The chapter scene is left out, as it has an
 * opener of its own.
 */
const SHARED_BOSS_SCENES = [4, 5, 60, 61, 65, 66, 69, 103, SceneType.SharedArena];

/**
 * The first name is the frame for a victory, the second the one for a defeat. The opener below
 * names a frame for victory only.
 */
const openMainBossResult = byOutcome("MainBossWinFrame", "MainBossLoseFrame");
const openBossResult = byOutcome("BossWinFrame");

export default defineFeature({
  maps: {
    [REPLAY_SCENE]: lazyBossScene(() => import("./replay/MapMainBossObiter").then((code) => code.MapMainBossObiter)),
  },
  register() {
    taskReminders.register("lostBoss", defeatReminder);
    // The slot lets the map code start the fight without importing this feature. Nothing here
    // links the two functions: `playEntrance` hands `done` to the effect, and the request goes out
    // only when `enter` is called.
    mainBossSlot.fill({
      playEntrance: (done) => new MapBossEnterEffect().show(done),
      enter: (mapId) => App.socket.sendArgs(BossRequest.mainBoss, mapId),
    });
    addResultOpener([SceneType.Chapter], openMainBossResult);
    addResultOpener(SHARED_BOSS_SCENES, openBossResult);
  },
  popups: {
    MainBossWinFrame: () => import("./views/MainBossWinFrame"),
    MainBossLoseFrame: () => import("./views/MainBossLoseFrame"),
    BossWinFrame: () => import("./views/BossWinFrame"),
    BossListFrame: () => import("./views/BossListFrame"),
    RareBossPop: () => import("./views/RareBossPop"),
  },
});
