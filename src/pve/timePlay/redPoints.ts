/*
 * Decides when the red dots of the space-time door light up. Checks for camps, output, boss and up
 * selection are joined per world in `checkTimePlayRpByType`, then over the worlds in
 * `checkTimePlayRp`; `checkTimeDoorRp` chooses between that and the door's tasks. `worldDot` and
 * `doorDot` pair a check with the events after which it must be asked again.
 */
import { albumDot } from "@/collection/album/redPoints";
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import type { EventName } from "@/core/events/DispatcherManager";
import { anyDot, type RedDot } from "@/core/redpoint/RedDot";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { SwitchId } from "@/core/switches/SwitchId";
import { isopen } from "@/core/switches/switchTests";
import { moonDrawDot } from "@/draw/moon/redPoints";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import type { CampTemp } from "../campaign/camps";
import { templatePower } from "../modes/floors/rules";
import { floorsOf } from "../outputCamps/rules";
import { BOSS_SWITCHES, CAMP_SWITCHES, TIME_WORLDS, TimeSwitch, type TimeWorld } from "./protocol";
import { bossFloors, ticketOf } from "./rules";

/**
 * The checks here keep no result of their own, so a change to something they read, such as goods
 * or total power, reaches a dot through an event on this list.
 */
export const TIME_PLAY_EVENTS: readonly EventName[] = [
  ...(["TIMECAMP_INFO", "TIMETRAVEL_INFO", "TIME_PLAY_UP_INFO", "SHIKIGAMI_STAR_UPDATE"] as const),
  ...(["GOODS_UPDATE", "TOTAL_FIGHT_CHANGE", "QV_UPDATE_HOUR1"] as const),
];

export const isWorldOpen = (world: TimeWorld): boolean =>
  isopen(CAMP_SWITCHES[world], false) || isopen(BOSS_SWITCHES[world], false);

/** What a world's page leads to besides its own modes. */
const pageLinksDot = anyDot(albumDot, moonDrawDot);

/** The next floor of a camp is within the player's power. */
function checkTimeCampRPByType(camp: CampTemp): boolean {
  // `sp1` holds the camp's world; any value but 1, 2 or 3 leaves the dot off.
  const world = TIME_WORLDS.find((each) => each === Number(camp.sp1));
  const { camps } = App.timeplay;
  // With 4 of 5 floors cleared this is 5 and passes the range test; with 5 cleared it is 6, and
  // the power of a floor that does not exist is never asked for.
  const next = camps.getCampFloor(camp) + 1;
  return (
    world !== undefined &&
    isopen(CAMP_SWITCHES[world], false) &&
    next <= floorsOf(camp) &&
    camps.canFight(camp) &&
    App.player.totalCap >= templatePower(camp, next)
  );
}

const checkTimePlayOutputRp = whileOpen(TimeSwitch.Output, (world: number): boolean =>
  App.timeplay.camps.isOutputDue(world),
);

/** A world's boss has fallen, and its reward waits. */
function checkTimeBossStepRP(camp: CampTemp): boolean {
  const { l, hp, mhp } = App.timeplay.bossOf(camp);
  // `mhp > 0` rules out the `NO_BOSS` record, whose `hp` is 0 as well though nothing has fallen.
  return mhp > 0 && hp === 0 && l <= bossFloors(camp);
}

/**
 * Looks at the boss alone, without the switches that `checkTimeBossRpByType` asks for.
 */
export function hasBossFallen(world: TimeWorld): boolean {
  const camp = App.campaign.getTimeBossByType(world);
  return camp !== undefined && checkTimeBossStepRP(camp);
}

/** The first world's boss opens those of the others. */
const checkTimeBossRpByType = whileOpen(BOSS_SWITCHES[1], (world: TimeWorld): boolean => {
  const camp = App.campaign.getTimeBossByType(world);
  if (!camp || !isopen(BOSS_SWITCHES[world], false)) return false;
  // Comes before the ticket test, as a waiting reward needs no ticket.
  if (checkTimeBossStepRP(camp)) return true;
  const canGoOn = App.timeplay.bossOf(camp).l <= bossFloors(camp) && CondHelp.isReachByTemp(camp);
  return canGoOn && App.goods.getCountByTId(ticketOf(camp) ?? 0) > 0;
});

const checkTimePlayUpRp = whileOpen(TimeSwitch.Up, (): boolean => {
  const { timeplay } = App;
  // An empty open slot makes this 0, so a companion with any power lights the dot. With the slots
  // full and the weakest at 300, a newcomer needs more than 300. With no slot open it is infinite,
  // and nobody qualifies.
  const least = timeplay.getCurrUpMinCap();
  return timeplay.companions.some(
    ({ sonType }) => !timeplay.getIsUpBySub(sonType) && timeplay.powerOf(sonType) > least,
  );
});

/** Anything on the page of a world. */
function checkTimePlayRpByType(world: TimeWorld): boolean {
  // Needed first: the up selection and the page links do not depend on the world, and would light
  // the page of a closed one.
  if (!isWorldOpen(world)) return false;
  const camp = App.timeplay.getCanChallengeCamp(world);
  return (
    (camp !== undefined && checkTimeCampRPByType(camp)) ||
    checkTimePlayOutputRp(world) ||
    checkTimeBossRpByType(world) ||
    checkTimePlayUpRp() ||
    pageLinksDot.check()
  );
}

const checkTimePlayRp = (): boolean => TIME_WORLDS.some(checkTimePlayRpByType);

/** Before the door is open, that a task of it is done, or all of them are. */
function checkTimeDoorRp(): boolean {
  // Once this state holds, the door's tasks no longer count.
  if (App.openfeatures.spaceTimeState()) return checkTimePlayRp();
  return (
    Object.values(App.task.getTasksByType(TaskType.TimeDoor)).some(isClaimable) || isopen(SwitchId.SpacetimeDoor, false)
  );
}

export const timeChecks = {
  checkTimeCampRPByType,
  checkTimePlayOutputRp,
  checkTimeBossRpByType,
  checkTimePlayUpRp,
  checkTimePlayRpByType,
  checkTimePlayRp,
  checkTimeDoorRp,
};

export const worldDot = (world: TimeWorld): RedDot => ({
  check: () => checkTimePlayRpByType(world),
  // Built at each reading, so the links' events are not fetched while the modules load.
  get events() {
    return [...TIME_PLAY_EVENTS, ...pageLinksDot.events];
  },
});

/** The dot of every way to the door of time. */
export const doorDot: RedDot = {
  check: checkTimeDoorRp,
  get events(): EventName[] {
    return ["SPACE_TIME_TASK", "FUNC_OPEN_CHANGE", ...TIME_PLAY_EVENTS, ...pageLinksDot.events];
  },
};
