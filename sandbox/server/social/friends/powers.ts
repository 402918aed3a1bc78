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

/** A resident has grown by the same means as the player who looks at him, but has strong and weak sides of his own. */
function powersOfResident(resident: Resident, own: PowerShares): PowerShares {
  const weights = Object.entries(own).map(
    ([part, power]) => [part, power * resident.chance(part).between(1, 3)] as const,
  );
  const total = sumOf(weights, ([, weight]) => weight);
  return Object.fromEntries(
    weights.map(([part, weight]) => [part, Math.round((resident.progress.power * weight) / total)]),
  );
}

function compare(player: Player, uid: number): void {
  const own = powersOf(player);
  const other = personById(player.world, uid);
  const others = isResident(other) ? powersOfResident(other, own) : powersOf(other);
  // What neither of them has begun is nothing to compare.
  const parts = Object.keys(own).filter((part) => own[part] || others[part]);
  const compared = (shares: PowerShares) => Object.fromEntries(parts.map((part) => [part, shares[part] ?? 0]));
  player.push(FriendPush.powers, { [player.id]: compared(own), [uid]: compared(others) });
}

export default defineServerFeature({ requests: [on(FriendRequest.compare, [arg.count], compare)] });
