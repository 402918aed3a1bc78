/*
 * Unlocks, raises and wears the nine swords, and ranks people by the power of them. A raise pays
 * its verdict, writes grade, power and sum into the player's record, pushes these and then tells
 * the features that depend on them: power, tasks, ranking and the listeners for stars. The tasks
 * lead back into the raising, since the state asks through isTaskDone whether they are claimed,
 * and each unlocked sword brings the tasks of the next on offer. For residents the grades are
 * worked out from their hours instead of a record.
 */
import { pay } from "@sandbox/server/advance/shared/CardAccount";
import { starRaised } from "@sandbox/server/advance/shared/cardOperations";
import { inOneRecord } from "@sandbox/server/advance/shared/inOneRecord";
import { countOf, give } from "@sandbox/server/core/goods/inventory";
import { wearPart } from "@sandbox/server/core/player/look";
import { refreshPower } from "@sandbox/server/core/player/power";
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { isClaimed, refreshTasks, type TaskList } from "@sandbox/server/guide/tasks/taskBook";
import {
  arg,
  DAY,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  playerRecord,
  startOfDay,
  weekOf,
} from "@sandbox/server/runtime";
import { hasReached } from "@sandbox/server/social/people/hasReached";
import { isResident, type Person } from "@sandbox/server/social/people/people";
import type { Resident } from "@sandbox/server/social/people/Resident";
import { pushDeeds } from "@sandbox/server/social/ranks/gloriousDeeds";
import { powerShare } from "@sandbox/server/social/ranks/powerShare";
import { everyWeek, peopleBoard } from "@sandbox/server/social/ranks/RankBoard";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { numbersOf, rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import { NineSwordState } from "@/collection/nineSwords/NineSwordState";
import {
  NINE_SWORD_SWITCH,
  NINE_SWORDS,
  NineSwordOp,
  NineSwordPush,
  type NineSwordRecord,
  NineSwordRequest,
  SWORD_RANK_REWARDS,
} from "@/collection/nineSwords/protocol";
import { GoodsReason } from "@/core/goods/protocol";
import { sumOf } from "@/core/utils/lists";
import { TaskType } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { RankType } from "@/social/ranks/RankType";

/**
 * So many copies of the item each sword costs, not so many swords in all.
 */
const VETERAN_SWORDS = 12;
/** A resident unlocks the first sword soon, and each further one after so many hours of play. */
const HOURS_TO_A_SWORD = 60;

/**
 * Starts out empty: grades, powers, the sum and the worn sword appear as they are first written,
 * so readers need a fallback such as the zero in the ranking's score.
 */
export const nineSwordRecords = playerRecord("nineSwords", (): NineSwordRecord => ({}));

export function nineSwordsOf(player: Player): NineSwordState {
  const tasks = taskRows(TaskType.NineFairySword);
  const isTaskDone = (tid: number) => {
    // An id that is no task of this type counts as not done.
    const task = tasks.find((row) => row.tid === tid);
    return task !== undefined && isClaimed(player, task);
  };
  return new NineSwordState({ countOf: (tid) => countOf(player, tid), isTaskDone }, nineSwordRecords.of(player));
}

/** The midnight at which the ranking of this week closes. */
function weekEnd({ now }: Player): number {
  // Begins at the next midnight and goes on by whole days until the week changes. If weeks change
  // on Monday, a Wednesday starts with Thursday 0:00 and ends with Monday 0:00; on a Sunday the
  // first guess is already right.
  let end = startOfDay(now) + DAY;
  while (weekOf(end) === weekOf(now)) end += DAY;
  return end;
}

/**
 * Serves both for unlocking, from grade 0 to 1, and for each further grade. The order matters: the
 * payment comes before any change to the record, and the announcements come after all of them.
 */
function raise(player: Player, sword: number): void {
  ensureOpen(player, NINE_SWORD_SWITCH);
  const swords = nineSwordsOf(player);
  const row = found(rowOf(NINE_SWORDS, sword), "no such sword");
  pay(player, swords.raiseVerdict(sword));
  const record = nineSwordRecords.of(player);
  // The state was built over this record, so the grade is written first; the power worked out next
  // is then that of the new grade.
  record[`star_${sword}`] = swords.getGrade(sword) + 1;
  record[`acstar_${sword}`] = powerOf(swords.swordAttrs(row));
  // Summed afresh over all swords instead of adding a difference: powers of 500 and 300 give 800.
  record.cap = sumOf(swords.getSwordList(), ({ sonType }) => swords.getCapByStype(sonType));
  const { [`star_${sword}`]: star, [`acstar_${sword}`]: power, cap } = record;
  player.push(NineSwordPush.swords, { [`star_${sword}`]: star ?? 0, [`acstar_${sword}`]: power ?? 0, cap: cap ?? 0 });
  refreshPower(player);
  // An unlocked sword changes which tasks are on offer, so the list is renewed once the grade is
  // stored.
  refreshTasks(player);
  pushDeeds(player, RankType.NINEFAIRYSWORD_RANK);
  starRaised.emit(player, NINE_SWORDS, sword, swords.getGrade(sword));
}

function wear(player: Player, sword: number): void {
  ensureOpen(player, NINE_SWORD_SWITCH);
  const row = found(rowOf(NINE_SWORDS, sword), "no such sword");
  // Wearing costs nothing, but grade 0 means that the sword isn't unlocked yet.
  ensure(nineSwordsOf(player).getGrade(sword) > 0, "the sword is locked");
  nineSwordRecords.of(player).ill = sword;
  wearPart(player, "w", String(row.p6));
  player.push(NineSwordPush.swords, { ill: sword });
}

/** The tasks of a sword wait until those before it are unlocked. */
const swordTasks: TaskList = {
  reason: GoodsReason.Drop,
  isOn: (player) => isOpen(player, NINE_SWORD_SWITCH),
  offers(player, { tid }) {
    const swords = nineSwordsOf(player);
    const next = swords.getCurActStype();
    // Tasks don't know their sword; it is found as the one whose p5 lists the task.
    const leadsTo = swords.getSwordList().find(({ p5 }) => numbersOf(p5).includes(tid));
    // With the first sword unlocked and the second next, the tasks of both are on offer and those
    // of the third are not. Tasks of unlocked swords stay, and a task that no sword lists is never
    // offered.
    return leadsTo !== undefined && (leadsTo.sonType === next || swords.getGrade(leadsTo.sonType) > 0);
  },
};

/**
 * After 130 hours the count is 1 + 2 = 3, so the first three swords have the grades 3, 2 and 1,
 * each held down to its top grade. Before the switch is reached there are none.
 */
function swordsOfResident(resident: Resident): Record<number, number> {
  if (!hasReached(resident, NINE_SWORD_SWITCH)) return {};
  const count = 1 + Math.floor(resident.progress.hours / HOURS_TO_A_SWORD);
  const swords = rowsOf(NINE_SWORDS).slice(0, count);
  return Object.fromEntries(swords.map(({ sonType, maxgrade }, index) => [sonType, Math.min(count - index, maxgrade)]));
}

function shownSwords(player: Player): Record<number, number> {
  const swords = nineSwordsOf(player);
  // Locked swords are left out instead of shown with grade 0, as for residents, who also list only
  // what they have.
  const unlocked = swords.getSwordList().filter(({ sonType }) => swords.getGrade(sonType) > 0);
  return Object.fromEntries(unlocked.map(({ sonType }) => [sonType, swords.getGrade(sonType)]));
}

/** The grades of somebody's swords, by son type. */
export const swordsOf = (person: Person): Record<number, number> =>
  isResident(person) ? swordsOfResident(person) : shownSwords(person);

export default defineServerFeature({
  requests: [
    on(NineSwordRequest.raise, [NineSwordOp.Raise, arg.natural], (player, _op, sword) => raise(player, sword)),
    on(NineSwordRequest.wear, [NineSwordOp.Wear, arg.natural], (player, _op, sword) => wear(player, sword)),
  ],
  attributes(player) {
    return [inOneRecord(nineSwordsOf(player).allAttrs())];
  },
  taskLists: { [TaskType.NineFairySword]: swordTasks },
  cardStars: { [NINE_SWORDS]: (player, sword) => nineSwordsOf(player).getGrade(sword) },
  rankBoards: {
    [RankType.NINEFAIRYSWORD_RANK]: peopleBoard({
      // Reads the sum that the last raise stored, so ranking many players needs no state for each.
      score: (player) => nineSwordRecords.of(player).cap ?? 0,
      residentScore: (resident) => powerShare(resident, "nineSwords"),
      rewards: SWORD_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  profile: (person) => ({ nineis: swordsOf(person) }),
  onLogin(player) {
    // The end of the week is added to the push only and never stored, as it follows from the
    // clock.
    player.push(NineSwordPush.swords, { ...nineSwordRecords.of(player), endTime: weekEnd(player) });
    // Their dot is on the main screen, before anybody looks at the list.
    if (nineSwordsOf(player).getActNum() > 0) pushDeeds(player, RankType.NINEFAIRYSWORD_RANK);
  },
  // The midnight passed may have begun a new week, so the end is worked out again each day.
  onNewDay: (player) => player.push(NineSwordPush.swords, { endTime: weekEnd(player) }),
  seedVeteran(player) {
    const items = rowsOf(NINE_SWORDS).map(({ cost2 }) => ({ tid: Number(cost2), count: VETERAN_SWORDS }));
    give(player, items, GoodsReason.Quiet);
  },
});
