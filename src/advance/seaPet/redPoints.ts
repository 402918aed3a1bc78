/*
 * Works out the red dots of the sea pets. The card dots come from the shared checks, while those
 * of the tasks combine the star rule with the state of each pet's tasks. A single pet's check is
 * the base: the check of the whole page asks it for pet after pet, and petTaskDot joins that with
 * the events that call for a new answer.
 */
import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { TaskType } from "@/guide/task/protocol";
import { tasksOf } from "./petRules";

/**
 * Reads App.mspet only when a check runs, so this module can load before the model is there.
 */
const checks = checksOf(() => App.mspet);

/** Whether a pet can be activated, or one of its tasks be claimed, which pays even for a pet that is owned already. */
function checkMseaPetTaskRPByStype(sonType: number): boolean {
  // The closed system is ruled out before the star rule or a task is asked, so no dot shows for
  // pets that cannot be reached yet.
  const { mspet, task } = App;
  const pet = mspet.cardRow(sonType);
  if (!mspet.dots.isOpen) return false;
  return mspet.rules.star(sonType).ok || tasksOf(pet).some((tid) => task.checkTaskRp(tid, TaskType.MountSea));
}

/**
 * A pet without tasks has no place on the task page, so it raises no dot there and does not keep
 * the bar button alive.
 */
export const taskPets = (): UpgradeTemp[] => App.mspet.getAllTemp().filter((pet) => tasksOf(pet).length > 0);

export const seaPetChecks = {
  checkMsetPetRP: checks.any,
  checkMseaPetTogRP: checks.cardsOfKind,
  checkMseaPetCardRP: checks.card,
  checkMseaPetTaskRPByStype,
  // Stops at the first pet with something to do.
  checkMseaPetTaskRP: (): boolean => taskPets().some(({ sonType }) => checkMseaPetTaskRPByStype(sonType)),
};

/**
 * MSPetTaskTogItem refreshes on these events as well, so one removed here would leave its ticks,
 * locks and dots out of date too.
 */
export const petTaskDot = {
  check: seaPetChecks.checkMseaPetTaskRP,
  events: [GEvent.TASK_MOUNTSEA_UPDATE, GEvent.MSPET_INFO, GEvent.GOODS_UPDATE] as const,
};

type SeaPetChecks = typeof seaPetChecks;

/**
 * Derived from the object above, so a new check is typed in the registry without being listed
 * twice.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends SeaPetChecks {}
}
