import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { sumOf } from "@/core/utils/lists";
import { FriendPush, FriendRequest, type PowerShares } from "@/social/friends/protocol";
import { isResident, personById } from "../people/people";
import type { Resident } from "../people/Resident";

/** The player's power by the part of the game that gives it, which is the folder of the feature. */
function powersOf(player: Player): PowerShares {
  const shares: PowerShares = {};
  for (const { name, attributes } of player.world.features.list) {
    if (!attributes) continue;
    const [part = name] = name.split("/");
    shares[part] = (shares[part] ?? 0) + sumAttrs(attributes(player)).attrcap;
  }
  return shares;
}

/** A resident has strong and weak sides. */
function powersOfResident(resident: Resident, parts: readonly string[]): PowerShares {
  const weights = parts.map((part) => [part, resident.chance(part).between(1, 3)] as const);
  const total = sumOf(weights, ([, weight]) => weight);
  return Object.fromEntries(
    weights.map(([part, weight]) => [part, Math.round((resident.progress.power * weight) / total)]),
  );
}

function compare(player: Player, uid: number): void {
  const own = powersOf(player);
  const other = personById(player.world, uid);
  const others = isResident(other) ? powersOfResident(other, Object.keys(own)) : powersOf(other);
  player.push(FriendPush.powers, { [player.id]: own, [uid]: others });
}

export default defineServerFeature({ requests: [on(FriendRequest.compare, [arg.count], compare)] });
