/*
 * Hooks the three worlds into the game's shared registries. The definition supplies the model, the
 * message proxy, the screens and the map scenes, and `register` then adds checks, conditions,
 * links, function entries, rankings and the road tab. The ways in meet in a few openers: a world's
 * functions lead to `openPVP`, while the link to the camps runs through `openCamps`, which first
 * picks a world. Worlds count from 1 and pages from 0, so mind which of the two an opener takes.
 */
import { addResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { SwitchId } from "@/core/switches/SwitchId";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addRoadTab } from "@/fairy/road/addRoadTab";
import { RoadSwitch, RoadTab } from "@/fairy/road/protocol";
import { TaskType } from "@/guide/task/protocol";
import { addRankMode } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { lazyPage } from "@/widgets/kit/Tab";
import { CampType } from "../campaign/camps";
import { bossScene } from "../modes/boss/bossMaps";
import { MapTimeTravelCamp } from "../modes/boss/MapTimeTravelCamp";
import { floorOpener } from "../modes/floors/MapFloorObiter";
import { MapTimeSpaceObiter } from "./MapTimeSpaceObiter";
import {
  BOSS_RANKS,
  BOSS_SWITCHES,
  CAMP_SWITCHES,
  DOOR_TASKS,
  FLOOR_CONDITIONS,
  TIME_CAMPS_JUMP,
  TIME_JUMP,
  TIME_WORLDS,
  TimeBossTab,
  type TimeWorld,
} from "./protocol";
import { doorDot, isWorldOpen, timeChecks } from "./redPoints";
import { BOSS_REWARDS } from "./rules";
import { TimePlayManager } from "./TimePlayManager";
import { TimePlayMsgProxy } from "./TimePlayMsgProxy";
import type { SpacetimeDoorFrame } from "./views/SpacetimeDoorFrame";
import type { TimeBossFrame } from "./views/TimeBossFrame";
import type { TimePlayFrame } from "./views/TimePlayFrame";
import type { TimePlayMainFrame } from "./views/TimePlayMainFrame";

/**
 * Derived from the object itself, so a check added to `timeChecks` is typed in the registry
 * without a change here.
 */
type TimeChecks = typeof timeChecks;

/**
 * Adds the type alone; the value behind `App.timeplay` comes from `models` below.
 */
declare module "@/core/App" {
  interface AppMembers {
    timeplay: TimePlayManager;
  }
}
/**
 * These events carry no arguments: listeners read the new state from `App.timeplay`.
 */
declare module "@/core/events/GEvent" {
  interface GameEvents {
    TIMECAMP_INFO: [];
    TIMETRAVEL_INFO: [];
    TIME_PLAY_UP_INFO: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TimeChecks {}
}
/**
 * Must agree with the object given to `addOpenHelpers` in `register`, which supplies the
 * functions.
 */
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openSpacetimeDoor(): void;
    /** Opens a world by its place, from 0. */
    openPVP(page: number): void;
    openTimePlayCampByType(world: TimeWorld): void;
    openTimePlayBoss(world: TimeWorld): void;
    openTimeFight(world: TimeWorld): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    SpacetimeDoorFrame: SpacetimeDoorFrame;
    TimeBossFrame: TimeBossFrame;
    TimePlayFrame: TimePlayFrame;
    TimePlayMainFrame: TimePlayMainFrame;
  }
}

/** The bosses' own screen, on one of its tabs. */
const openBoss = (tab: number) => (world: TimeWorld) => {
  if (isopen(BOSS_SWITCHES[world])) App.ui.open(UIConst.TIME_BOSS, tab, world);
};

/**
 * Page 0 is world 1 and page 2 is world 3; a page with no world, such as 3, does nothing.
 */
function openPVP(page: number): void {
  const world = TIME_WORLDS[page];
  if (!world) return;
  // The result of this `isopen` is dropped: the call counts for what it does itself when not
  // passed false. An open world first tries to turn a frame that is already there to the page, and
  // opens a new one if that fails.
  if (!isWorldOpen(world)) isopen(CAMP_SWITCHES[world]);
  else if (!App.ui.updateFrame(UIConst.TIME_PLAY_MAIN, [page])) App.ui.open(UIConst.TIME_PLAY_MAIN, page);
}

function openTimePlayCampByType(world: TimeWorld): void {
  // With every floor cleared this is still the last camp, so the screen opens all the same. It is
  // undefined for a world without camps, and then nothing opens.
  const camp = App.timeplay.getCanChallengeCamp(world);
  if (isopen(CAMP_SWITCHES[world]) && camp) App.ui.open(UIConst.TIME_PLAY, camp.tid);
}

/** Leads to the furthest world with a floor to clear. Once there is none, to one where the camps' output is collected. */
function openCamps(): void {
  const { camps } = App.timeplay;
  // Stays in ascending order, which lets `findLast` below mean the furthest world. With worlds 1
  // and 2 open, 2 cleared and 1 not, the choice falls on 1.
  const worlds = TIME_WORLDS.filter((world) => isopen(CAMP_SWITCHES[world], false));
  const unfinished = worlds.findLast((world) => !camps.campsOfArea(world).every((camp) => camps.isCleared(camp)));
  // The furthest open world with output due, or else the furthest open one, or else world 1. That
  // last resort keeps `indexOf` from giving -1 when none is open, and leaves the refusal to
  // `openPVP`.
  const gathering = worlds.findLast((world) => camps.isOutputDue(world)) ?? worlds.at(-1) ?? TIME_WORLDS[0];
  if (unfinished) openTimePlayCampByType(unfinished);
  else openPVP(TIME_WORLDS.indexOf(gathering));
}

/**
 * Counts the tasks whose `fin` is set, as the progress of the `DOOR_TASKS` condition.
 */
const finishedTasks = () => Object.values(App.task.getTasksByType(TaskType.TimeDoor)).filter(({ fin }) => fin).length;

export default defineFeature({
  models: () => ({ timeplay: TimePlayManager.instance }),
  proxies: [TimePlayMsgProxy],
  frames: {
    // Loaded when the screen is asked for. The views are imported above as types only, which keeps
    // them out of this module's own load.
    SpacetimeDoorFrame: () => import("./views/SpacetimeDoorFrame"),
    [UIConst.TIME_BOSS]: () => import("./views/TimeBossFrame"),
    [UIConst.TIME_PLAY]: () => import("./views/TimePlayFrame"),
    [UIConst.TIME_PLAY_MAIN]: () => import("./views/TimePlayMainFrame"),
  },
  maps: {
    [CampType.TimeSpace]: bossScene(MapTimeSpaceObiter),
    [CampType.TimeBoss]: bossScene(MapTimeTravelCamp, { pveDamageRank: true }),
  },
  register() {
    // Looks the helper up at the call, so it may be written before `addOpenHelpers` has supplied
    // it.
    const open = () => SwitchHelps.openSpacetimeDoor();
    addRedPointChecks(timeChecks);
    addCondition(DOOR_TASKS, { progress: finishedTasks, text: "time_door_condition" });
    addOpenHelpers({
      openSpacetimeDoor: openHelper({ screen: "SpacetimeDoorFrame", switches: [RoadSwitch.TimeDoor] }),
      openPVP,
      openTimePlayCampByType,
      openTimePlayBoss: openBoss(TimeBossTab.Hits),
      openTimeFight: openBoss(TimeBossTab.Fight),
    });
    addJump(TIME_JUMP, open, { openType: RoadSwitch.TimeDoor, page: "SpacetimeDoorFrame" });
    addJump(TIME_CAMPS_JUMP, openCamps, { openType: CAMP_SWITCHES[1], page: UIConst.TIME_PLAY });
    functionEntries.register(SwitchId.SpacetimeDoor, open);
    // `index` is the page for `openPVP`, `world` the key of the tables: world 2 goes with page 1
    // and condition 132.
    for (const [index, world] of TIME_WORLDS.entries()) {
      addCondition(FLOOR_CONDITIONS[world], {
        progress: () => App.timeplay.camps.getChallengeCampPro(world),
        text: `time_floors_${world}`,
      });
      functionEntries.register(CAMP_SWITCHES[world], () => openPVP(index));
      // Shares the page with the camps' function, since `openPVP` lets a world in when either
      // switch is open.
      functionEntries.register(BOSS_SWITCHES[world], () => openPVP(index));
      addRankMode(BOSS_RANKS[world], {
        title: `time_rank_${world}`,
        score: "time_damage",
        rewards: BOSS_REWARDS,
        // A function, because `etime` is 0 until the server's push and changes with the season.
        endSecond: () => App.timeplay.seasonEnd,
      });
    }
    addResultOpener([CampType.TimeSpace], floorOpener("FloorWinFrame"));
    addRoadTab({
      key: RoadTab.TimeDoor,
      name: "spacetimeDoorBtn",
      label: "time_door",
      switchId: RoadSwitch.TimeDoor,
      background: sceneryName("time_door"),
      page: lazyPage("SpacetimeDoorPage", () => import("./views/SpacetimeDoorPage")),
      redDot: doorDot,
    });
  },
});
