import { type Player, playerRecord } from "@sandbox/server/runtime";
import { totalCount } from "@/core/goods/goodsList";
import { GoodsPush, type GoodsRecord } from "@/core/goods/protocol";
import { bagCapacity } from "@/core/player/rules";
import { profileOf } from "../player/profile";

// The stored stacks, one by one. To give or charge by goods id, use `inventory.ts`.

export type Stack = Readonly<GoodsRecord>;

const holdings = playerRecord("goods", (): { lastId: number; stacks: Record<number, GoodsRecord> } => ({
  lastId: 0,
  stacks: {},
}));
const unsent = new WeakMap<Player, Map<number, Stack>>();

export function allStacks(player: Player): Stack[] {
  return Object.values(holdings.of(player).stacks);
}

export function stacksIn(player: Player, bag: number): Stack[] {
  return allStacks(player).filter((stack) => stack.btype === bag);
}

/** How many of these goods lie in a bag. Many things ask for it every second. */
export function countIn(player: Player, bag: number, tid: number): number {
  const stacks = Object.values(holdings.peek(player).stacks);
  return totalCount(stacks.filter((stack) => stack.tid === tid && stack.btype === bag));
}

/** The stack with this instance id, provided that it lies in this bag. */
export function findStack(player: Player, bag: number, id: number): Stack | undefined {
  const stack = holdings.of(player).stacks[id];
  return stack?.btype === bag ? stack : undefined;
}

export function freeSlots(player: Player, bag: number): number {
  if (player.isSeeding) return Number.POSITIVE_INFINITY;
  return Math.max(0, bagCapacity(profileOf(player), bag) - stacksIn(player, bag).length);
}

export function addStack(player: Player, goods: Omit<GoodsRecord, "id" | "time">): Stack {
  const stack = { ...goods, id: ++holdings.of(player).lastId, time: player.second };
  holdings.of(player).stacks[stack.id] = stack;
  noteChange(player, stack);
  return stack;
}

/** Changes a stack in place; a count of 0 removes it. A request's changes go out as one push. */
export function updateStack(player: Player, stack: Stack, changes: Partial<Omit<GoodsRecord, "id">>): void {
  Object.assign(stack, changes);
  if (stack.count === 0) delete holdings.of(player).stacks[stack.id];
  noteChange(player, stack);
}

function noteChange(player: Player, stack: Stack): void {
  unsent.set(player, (unsent.get(player) ?? new Map()).set(stack.id, stack));
  player.beforeCommit(sendChanges);
}

function sendChanges(player: Player): void {
  player.push(GoodsPush.changed, [...(unsent.get(player)?.values() ?? [])]);
  unsent.delete(player);
}
