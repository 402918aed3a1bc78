/*
 * Sets, merges and takes off gems, which lie as stacks in two bags: loose piles, and single inlaid
 * gems whose p1 names their hole. The exported functions edit those stacks and emit gemsChanged
 * once at the end, however many gems they went through. Merging is paid for with a charge, while
 * the other operations merely shift gems between the bags. Whether gems are open to the player is
 * left to the caller.
 */
import { ensure, found, type Player, serverEvent } from "@sandbox/server/runtime";
import { BagType } from "@/core/goods/BagType";
import { sonTypeOf } from "@/core/goods/goodsKinds";
import { GoodsReason } from "@/core/goods/protocol";
import {
  betterGem,
  type Gems,
  gemGrade,
  gemIn,
  HOLES,
  holeKey,
  mergeCost,
  mergedGem,
  nextMerge,
  positionOfGem,
} from "@/items/forging/gemRules";
import { ALL_GEM_KINDS } from "@/items/forging/protocol";
import { POSITIONS } from "@/items/forging/rules";
import { charge } from "../../core/goods/inventory";
import { addStack, findStack, type Stack, stacksIn, updateStack } from "../../core/goods/stacks";
import { profileOf } from "../../core/player/profile";

/** Gems were set, merged or taken off. */
export const gemsChanged = serverEvent<[]>();

export function gemsOf(player: Player): Gems<Stack> {
  return { inlaid: stacksIn(player, BagType.InlaidGems), loose: stacksIn(player, BagType.Gems) };
}

/**
 * Searches the inlaid bag alone, so the id of a loose gem is refused.
 */
const inlaidGem = (player: Player, id: number) => found(findStack(player, BagType.InlaidGems, id), "no such gem");

/** A move, not a gain: nothing that counts goods received may hear of it. */
function takeOff(player: Player, gem: Stack): void {
  const pile = gemsOf(player).loose.find(({ tid }) => tid === gem.tid);
  if (pile) updateStack(player, pile, { count: pile.count + 1 });
  else addStack(player, { tid: gem.tid, count: 1, btype: BagType.Gems });
  // One gem was added to the loose bag above and one goes from the inlaid bag here, so the
  // player's total stays the same.
  updateStack(player, gem, { count: 0 });
}

function inlay(player: Player, position: number, hole: number): void {
  const gems = gemsOf(player);
  const better = betterGem(gems, position, hole, profileOf(player).svip);
  if (!better) return;
  const replaced = gemIn(gems.inlaid, position, hole);
  // The old gem must leave first, or two gems would share one hole key.
  if (replaced) takeOff(player, replaced);
  addStack(player, { tid: better.tid, count: 1, btype: BagType.InlaidGems, p1: holeKey(position, hole) });
  updateStack(player, better, { count: better.count - 1 });
}

function merge(player: Player, gem: Stack): void {
  charge(player, found(mergeCost(gem.tid, gemsOf(player).loose), "too few gems"), GoodsReason.Upgrade);
  // The bag and hole key carry over, so the result sits where the old gem was. It is a new stack,
  // which keeps a repeated request from merging it again.
  addStack(player, { tid: found(mergedGem(gem.tid), "top grade"), count: 1, btype: gem.btype, p1: gem.p1 });
  updateStack(player, gem, { count: 0 });
}

/** One pass will do: a gem that is replaced is no better than those set before it, and is offered to the holes after. */
export function inlayAll(player: Player): void {
  for (const position of POSITIONS) {
    for (const hole of HOLES) inlay(player, position, hole);
  }
  gemsChanged.emit(player);
}

export function mergeOne(player: Player, id: number, tid: number): void {
  const gem = inlaidGem(player, id);
  // Guards against a request that was meant for a different gem than the one now under this id.
  ensure(gem.tid === tid, "another gem lies there");
  merge(player, gem);
  gemsChanged.emit(player);
}

export function mergeAll(player: Player, sonType: number, belowGrade = Infinity, position?: number): void {
  const isWanted = (gem: Stack) =>
    (sonType === ALL_GEM_KINDS || sonTypeOf(gem.tid) === sonType) &&
    gemGrade(gem.tid) < belowGrade &&
    (position === undefined || positionOfGem(gem) === position);
  const next = () => {
    const { inlaid, loose } = gemsOf(player);
    // The filter applies to the inlaid gems to be raised. Loose ones all stay in, since they pay
    // for the merge.
    return nextMerge({ inlaid: inlaid.filter(isWanted), loose });
  };
  // Searched anew after each merge, because the merged gem is a new stack that may qualify again
  // and the loose piles have shrunk.
  for (let gem = next(); gem; gem = next()) merge(player, gem);
  gemsChanged.emit(player);
}

export function removeGem(player: Player, id: number): void {
  takeOff(player, inlaidGem(player, id));
  gemsChanged.emit(player);
}
