/*
 * Adapts a server-side player to the interface that the suit rules read; every answer is looked up
 * when asked, so a value held across a change is stale.
 */
import { countOf } from "@sandbox/server/core/goods/inventory";
import { stacksIn } from "@sandbox/server/core/goods/stacks";
import { profileOf } from "@sandbox/server/core/player/profile";
import { suitFloors } from "@sandbox/server/pve/suitCamps";
import type { Player } from "@sandbox/server/runtime";
import type { SuitOwner } from "@/role/suits/SuitOwner";

export function suitOwner(player: Player): SuitOwner {
  return {
    level: () => profileOf(player).grade,
    piecesIn: (bag) => stacksIn(player, bag),
    countOf: (tid) => countOf(player, tid),
    // A camp without an entry counts as 0 floors.
    floorsOf: (campId) => suitFloors.of(player)[campId] ?? 0,
  };
}
