import {
  dayOf,
  ensure,
  type Features,
  type Player,
  playerRecord,
  type ServerFeature,
  serverEvent,
  sessionMemory,
  weekOf,
} from "@sandbox/server/runtime";
import type { TaskTemp } from "@/core/config/rows";
import { type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { TaskCondition, TaskPush, type TaskState } from "@/guide/task/protocol";
import { taskRows } from "@/guide/task/rules";
import { give } from "../../core/goods/inventory";
import { ensureMayEarn } from "../../platform/indulge";
import { giveOrMail, mailUnclaimed } from "../../social/mail/mail";

/** How the tasks of one type are handed out. */
export interface TaskList {
  /** One at a time, in the table's order; otherwise all at once. */
  inTurn?: boolean;
  /** The list starts afresh whenever this number changes: `daily`, `weekly`, or an event's round, whose feature pays what is left. */
  period?(player: Player): number;
  /** Whether the player has any of its tasks at present. */
  isOn?(player: Player): boolean;
  /** Whether the player has this task yet. It is asked of each, so what holds for all belongs in `isOn`. */
  offers?(player: Player, row: TaskTemp): boolean;
  /** How its rewards show; in the reward box unless given. */
  reason?: GoodsReason;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By task type. */
    taskLists?: Record<number, TaskList>;
    /** By condition type, how to read a task's progress. Where that gives nothing, `countTask` counts it. */
    taskProgress?: Record<number, (player: Player, row: TaskTemp) => number | undefined>;
  }
}

interface Page {
  period: number;
  counts: Record<number, number>;
  claimed: number[];
}

export const daily = (player: Player): number => dayOf(player.now);
export const weekly = (player: Player): number => weekOf(player.now);

export const taskClaimed = serverEvent<[row: TaskTemp]>();

const pages = playerRecord("tasks", (): Record<number, Page> => ({}));
const lastSent = sessionMemory((): Record<number, TaskState> => ({}));

/** The tasks of a type that the player has now, claimed or not. */
export function heldTasks(player: Player, taskType: number): TaskTemp[] {
  const list = listsOf(player).get(taskType);
  if (!list || list.isOn?.(player) === false) return [];
  const offered = (row: TaskTemp) => list.offers?.(player, row) ?? true;
  if (!list.inTurn) return taskRows(taskType).filter(offered);
  const claimed = new Set(pageOf(player, taskType).claimed);
  const current = taskRows(taskType).find(({ tid }) => !claimed.has(tid));
  return current && offered(current) ? [current] : [];
}

export function isClaimed(player: Player, row: TaskTemp): boolean {
  return pageOf(player, row.tt).claimed.includes(row.tid);
}

export function canClaim(player: Player, row: TaskTemp): boolean {
  return !isClaimed(player, row) && progressOf(player, row) >= row.mv;
}

/** The held tasks for which such a deed counts; one that names a `tar` asks for deeds on that target. */
function heldFor(player: Player, condition: number, target?: number): TaskTemp[] {
  const isCounted = ({ type, tar }: TaskTemp) => type === condition && (!tar || tar === target);
  // Whether the player has a task may take long to find out, and few lists have one of this condition.
  const taskTypes = [...listsOf(player).keys()].filter((taskType) => taskRows(taskType).some(isCounted));
  return taskTypes.flatMap((taskType) => heldTasks(player, taskType)).filter(isCounted);
}

/** Counts a deed for every held task that asks for it. */
export function countTask(player: Player, condition: number, amount = 1, target?: number): void {
  for (const row of heldFor(player, condition, target)) countFor(player, row, amount);
}

/** For a deed that the player undoes, and could do over and over. What is complete stays so. */
export function uncountTask(player: Player, condition: number): void {
  for (const { tt, tid, mv } of heldFor(player, condition)) {
    const { counts } = pageOf(player, tt);
    const count = counts[tid] ?? 0;
    if (count > 0 && count < mv) counts[tid] = count - 1;
  }
  refreshTasks(player);
}

/** Counts deeds for one task that the player holds, and answers how many of them it still asked for. */
export function countFor(player: Player, { tt, tid, mv }: TaskTemp, amount: number): number {
  const { counts } = pageOf(player, tt);
  const before = counts[tid] ?? 0;
  counts[tid] = Math.max(before, Math.min(mv, before + amount));
  refreshTasks(player);
  return counts[tid] - before;
}

/** Sends the tasks that have changed, when the request is done. Call it when something that a task reads changes. */
export function refreshTasks(player: Player): void {
  player.beforeCommit(sendChanges);
}

export function claimTasks(player: Player, taskType: number, rows: readonly TaskTemp[]): void {
  ensure(rows.length > 0 && rows.every((row) => canClaim(player, row)), "no complete task");
  ensureMayEarn(player);
  const reason = listsOf(player).get(taskType)?.reason ?? GoodsReason.Reward;
  claim(player, rows, (rewards) => give(player, rewards, reason));
}

/** Claims a task that gives way to others before the player has taken its reward. */
export function claimPassed(player: Player, row: TaskTemp): void {
  if (canClaim(player, row)) claim(player, [row], (rewards) => giveOrMail(player, rewards, GoodsReason.Reward));
}

function claim(player: Player, rows: readonly TaskTemp[], pay: (rewards: GoodsAmount[]) => void): void {
  for (const { tt, tid } of rows) {
    const page = pageOf(player, tt);
    page.claimed.push(tid);
    delete page.counts[tid];
  }
  pay(rows.flatMap(({ reward }) => parseGoodsList(reward)));
  for (const row of rows) taskClaimed.emit(player, row);
  refreshTasks(player);
}

/** The player is about to lose the tasks of a list. What is done of them still counts, and is paid as its period ends. */
export function keepDone(player: Player, taskType: number): void {
  const done = heldTasks(player, taskType).filter((row) => canClaim(player, row));
  for (const { tid, mv } of done) pageOf(player, taskType).counts[tid] = mv;
}

/**
 * Claims for the player what he has left of the `daily` or the `weekly` lists. Call it before the day or the week is over,
 * as the points for a task may belong to an event that ends with it.
 */
export function claimRest(player: Player, ending: typeof daily): void {
  const lists = [...listsOf(player)].filter(([, { period }]) => period === ending);
  const rows = lists.flatMap(([taskType]) => [
    ...doneIn(pageOf(player, taskType), taskType),
    ...heldTasks(player, taskType).filter((row) => canClaim(player, row)),
  ]);
  if (rows.length > 0) claim(player, [...new Set(rows)], (rewards) => mailUnclaimed(player, rewards));
}

/**
 * Hands over what was done of a list, but not claimed, in a period that is over. It does so once, as nothing else ends that
 * period for a player who has no such tasks in the next one. Ask before those are handed out.
 */
export function takeUnclaimed(player: Player, taskType: number): TaskTemp[] {
  const book = pages.of(player);
  const page = book[taskType];
  if (!page || page.period === listsOf(player).get(taskType)?.period?.(player)) return [];
  delete book[taskType];
  return doneIn(page, taskType);
}

/** The deeds that were counted, whether or not the player still has the task. */
const doneIn = ({ claimed, counts }: Page, taskType: number): TaskTemp[] =>
  taskRows(taskType).filter(({ tid, mv }) => !claimed.includes(tid) && (counts[tid] ?? 0) >= mv);

/** Makes this the current task of a list that is taken in turn, without the rewards of those before it. */
export function skipToTask(player: Player, taskType: number, isTarget: (row: TaskTemp) => boolean): void {
  const rows = taskRows(taskType);
  const index = rows.findIndex(isTarget);
  const before = index < 0 ? rows : rows.slice(0, index);
  Object.assign(pageOf(player, taskType), { counts: {}, claimed: before.map(({ tid }) => tid) });
  refreshTasks(player);
}

export function sendAllTasks(player: Player): void {
  lastSent.reset(player);
  sendChanges(player);
}

function sendChanges(player: Player): void {
  if (!player.online) return;
  const sent = lastSent.of(player);
  const held = allHeld(player).map((row) => stateOf(player, row));
  const heldIds = new Set(held.map(({ tid }) => tid));
  const withdrawn = Object.values(sent).filter(({ tid }) => !heldIds.has(tid));
  const changed = held.filter(({ tid, pro, fin }) => sent[tid]?.pro !== pro || sent[tid]?.fin !== fin);
  for (const { tid } of withdrawn) delete sent[tid];
  for (const state of changed) sent[state.tid] = state;
  const states = [...withdrawn.map((state) => ({ ...state, fin: true })), ...changed];
  if (states.length > 0) player.push(TaskPush.tasks, states);
}

/** A task that has been told to be complete stays so, though what it reads may fall again. Only goods have to be kept. */
function stateOf(player: Player, row: TaskTemp): TaskState {
  const { tid, tt, mv, type } = row;
  const fin = isClaimed(player, row);
  const pro = fin ? mv : Math.min(mv, progressOf(player, row));
  if (!fin && pro === mv && type !== TaskCondition.OwnGoods) pageOf(player, tt).counts[tid] = mv;
  return { tid, tt, pro, fin };
}

function progressOf(player: Player, row: TaskTemp): number {
  const counted = pageOf(player, row.tt).counts[row.tid] ?? 0;
  if (counted >= row.mv) return counted;
  return player.world.features.derive(progressIn)[row.type]?.(player, row) ?? counted;
}

function allHeld(player: Player): TaskTemp[] {
  return [...listsOf(player).keys()].flatMap((taskType) => heldTasks(player, taskType));
}

const listsIn = (list: Features["list"]): Map<number, TaskList> =>
  new Map(
    list.flatMap(({ taskLists = {} }) => Object.entries(taskLists)).map(([type, tasks]) => [Number(type), tasks]),
  );

/** Every change of a player's tasks asks for these hundreds of times. */
const listsOf = ({ world }: Player): Map<number, TaskList> => world.features.derive(listsIn);

const progressIn = (list: Features["list"]): NonNullable<ServerFeature["taskProgress"]> =>
  Object.assign({}, ...list.map(({ taskProgress }) => taskProgress).reverse());

function pageOf(player: Player, taskType: number): Page {
  const book = pages.of(player);
  const period = listsOf(player).get(taskType)?.period?.(player) ?? 0;
  const stored = book[taskType];
  const page = stored?.period === period ? stored : { period, counts: {}, claimed: [] };
  book[taskType] = page;
  return page;
}
