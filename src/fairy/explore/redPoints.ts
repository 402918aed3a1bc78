/*
 * Tells when exploring has something for the player to do. The checks keep no state and read
 * App.explore afresh at each call.
 */
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { Fairy, FairySwitch } from "../finding/protocol";
import { isFinished } from "./rules";

export const EXPLORE_EVENTS: readonly EventName[] = [
  "EXPLORE_INFO",
  "EXPLORE_GRADE_INFO",
  "FIND_FAIRY",
  "FIND_FAIRY_TEN_AVATAR",
  "TRIGGER_EVENT_UPDATE",
];

const isGained = (): boolean => App.ff.getStarGrade(Fairy.TenBodies) > 0;

/** Whether an exploration is over and its finds wait. */
const checkExploreGetRP = (): boolean =>
  (App.explore.exploreInfo.tb ?? []).some((run) => isFinished(run, App.clock.serverSecond));

/** A plan may be dropped without a word, so it sends nobody yet. */
const checkCanExploreRP = (): boolean =>
  isGained() && App.explore.getCanExploreList().length > 0 && App.explore.getNoFightList([]).length > 0;

/**
 * With no encounter set, the answer is false and the event check is not asked.
 */
const checkEncounterRp = (): boolean => {
  const { encounter } = App.explore;
  return encounter !== undefined && App.triggevt.checkEventRP(encounter);
};

/**
 * The three single checks ignore the Explore switch. Only checkExploreRP is wrapped in whileOpen,
 * and it stops at the first check that holds.
 */
export const exploreChecks = {
  checkExploreGetRP,
  checkCanExploreRP,
  checkEncounterRp,
  checkExploreRP: whileOpen(
    FairySwitch.Explore,
    () => checkExploreGetRP() || checkCanExploreRP() || checkEncounterRp(),
  ),
};
