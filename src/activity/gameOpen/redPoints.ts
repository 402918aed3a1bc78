/*
 * Decides where the rank races show a red dot. One check answers for the pack and task tabs and
 * another for the finished races, both by tab number. The entry check runs them over the tabs that
 * the activity lists, so the button and the frame follow the same rules.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { isopen } from "@/core/switches/switchTests";
import { ComConst } from "@/core/utils/ComConst";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { ActivityType } from "../model/ActivityType";
import type { FunnyVo } from "../model/FunnyVo";
import { GAME_OPEN_SWITCH, GameOpenTab } from "./protocol";

export const GAME_OPEN_EVENTS = [
  GEvent.GAME_OPEN_TASK,
  GEvent.GAME_OPEN_RANK_STEP,
  GEvent.GOODPACKAGE_UPDATE,
  GEvent.RANK_LAST_PLACES,
  GEvent.CLICKFLAG,
];

const FIRST_TASK_TAB = GameOpenTab.Tasks1;

/** The tabs that the activity lists. */
export function tabsOf(activity: FunnyVo | undefined): { packs: number[]; ranks: number[] } {
  // With p4 "1,2,3,4|7,8" packs become 1 to 4 and ranks 7 and 8; without a second half ranks stay
  // empty.
  const [packs = [], ranks = []] = (activity?.p4 ?? "")
    .split(ComConst.SPL2)
    .map((list) => list.split(ComConst.SPL1).map(Number));
  return { packs, ranks };
}

/** Whether the pack or the task tab has something to take for free. */
function checkGameOpenRankBuyTogRed(tab: number): boolean {
  if (tab < FIRST_TASK_TAB)
    return App.gor.getAllIndulTemp(tab).some((pack) => !pack.price && App.directBuy.isPackDue(pack));
  // Task tabs start at 3 but their pages at 1, so tab 4 asks for page 4 - 3 + 1 = 2.
  return App.gor.getAllTaskTemp(TaskType.GameOpen, tab - FIRST_TASK_TAB + 1).some(isClaimable);
}

/** Whether the place in a finished race brings something. */
function checkGameOpenRankTogRed(tab: number): boolean {
  return tab === GameOpenTab.LastRanks && App.gor.finishedRaces.some(({ race }) => App.rank.getIsNeedOpen(race.list));
}

function checkGameOpenEnter(): boolean {
  const activity = App.funny.gameOpenRank;
  if (!activity) return false;
  const { packs, ranks } = tabsOf(activity);
  // The switch holds back only the pack and task tabs; unclaimed ranks count regardless of it.
  return (
    !App.funny.checkHasClick(ActivityType.GameOpenRank) ||
    (isopen(GAME_OPEN_SWITCH, false) && packs.some(checkGameOpenRankBuyTogRed)) ||
    ranks.some(checkGameOpenRankTogRed)
  );
}

export const gameOpenChecks = { checkGameOpenRankBuyTogRed, checkGameOpenRankTogRed, checkGameOpenEnter };
