/*
 * Decides when the beast and blood pages show a red dot, and names the events after which to look
 * again. Small checks are combined into larger ones, up to `beastPageDot`, and they read the
 * current state from `App` without keeping any of their own.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { RankType } from "@/social/ranks/RankType";
import { Position } from "../model/positions";
import { bloodLines, bloodVerdict } from "./blood";
import { BEAST_SWITCH, canOpenBox, eggTier, isStageDue, taskBoxes } from "./rules";

export const BEAST_EVENTS: readonly EventName[] = [
  "FAMILY_INFO",
  "FAMILY_TASK",
  "TASK_FAMILY_UPDATE",
  "FAMILY_MONSTER_EGG",
];
export const BLOOD_EVENTS: readonly EventName[] = ["FAMILY_INFO", "FAMILY_BLOOD", "GOODS_UPDATE"];

/**
 * `isJoin` is tested first, so the check isn't run for a player without a guild.
 */
const whileMember = (check: () => boolean) => whileOpen(BEAST_SWITCH, () => App.family.isJoin && check());

/**
 * Last week must have reached a tier and `melc` must be above 0. The members' egg then counts for
 * anyone, the officers' egg only if `holds(Position.Elder)` is true: with `mes_1` set and `mes_2`
 * unset, an Elder sees the dot and a plain member doesn't.
 */
const checkFamilyEggRedPoint = whileMember(() => {
  const { melc = 0, mes_1, mes_2, cycle_last = 0 } = App.family.monsterEggInfo;
  const isDue = melc > 0 && eggTier(cycle_last) >= 0;
  return isDue && (!mes_1 || (!mes_2 && App.family.holds(Position.Elder)));
});

const canRaise = () =>
  App.family.holds(Position.Elder) && isStageDue(App.family.fmaGrade, App.family.familyInfo.sme ?? 0);

const hasTask = () => Object.values(App.task.getTasksByType(TaskType.Guild)).some(isClaimable);

export const beastChecks = {
  /** An egg of last week can be claimed. */
  checkFamilyEggRedPoint,
  /** A box for the day's tasks can be opened. */
  checkFamilyAwardRedPoint: whileMember(() =>
    taskBoxes().some((_, index) => canOpenBox(App.family.taskInfo, index + 1)),
  ),
  /** A task is done, the beast can rise, or an egg waits. */
  familyAnimalRed: whileMember(() => hasTask() || canRaise() || checkFamilyEggRedPoint()),
  checkFamilyBlood: whileMember(() =>
    bloodLines().some((row) => bloodVerdict(row, App.family.getBloodGrade(row.sonType), countHeld).ok),
  ),
};

/** All that the beast's page has to say. */
export const beastPageDot = (): boolean =>
  beastChecks.familyAnimalRed() ||
  beastChecks.checkFamilyAwardRedPoint() ||
  App.rank.getIsNeedOpen(RankType.family_monster_rank_2);
