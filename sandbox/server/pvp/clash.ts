import { found, HOUR, type Player, type World } from "@sandbox/server/runtime";
import { nearest } from "@/core/utils/lists";
import { powerOf } from "../core/player/power";
import { partnerOf } from "../couple/couples";
import { residents } from "../social/people/people";
import type { Resident } from "../social/people/Resident";
import { fairPower } from "./copyOf";

/** How far luck sways a fight that is decided by power. */
const LUCK = { least: 0.9, most: 1.1 };
/** Beside the player's power: who dares to rob him, and finds it worthwhile. About every fourth succeeds. */
const RIVALS = { least: 0.75, most: 1.1 };
/** How far off the strength that is drawn a rival may be, also beside the player's power. */
const OFF_DRAWN = 0.05;

/** Who comes for a place that only one can hold: some of the strongest. Beside the player's power, as they fight. */
const PRETENDERS = { among: 6, power: 0.95 };

/** In hours, how long a player keeps in peace what others want as well. */
const RAIDS = { least: 3, most: 8 };

/** Decides a fight that nobody plays. `strength` is a share of the player's power. */
export function winsClash(player: Player, cap: number, strength = 1): boolean {
  const luck = player.world.randomBetween(LUCK);
  return strength * luck * powerOf(player) >= cap;
}

/** Whether the player keeps a place that a resident comes for. As in the player's own fights, nobody is out of reach. */
export const holdsPlace = (player: Player, { progress: { power } }: Resident): boolean =>
  winsClash(player, fairPower(player, power, 1));

/** The same for a place that only one can hold. It passes from every player sooner or later, however strong he is. */
export const holdsThrone = (player: Player): boolean => winsClash(player, PRETENDERS.power * powerOf(player));

export function pretenderTo(world: World): Resident {
  const byPower = residents(world).sort((a, b) => b.progress.power - a.progress.power);
  return found(world.pick(byPower.slice(0, PRETENDERS.among)), "nobody to follow");
}

/** Who reigns while no player does: the resident himself, until another of those who may has outgrown him. */
export function heirTo(world: World, mayReign: (resident: Resident) => boolean = () => true): Resident {
  const [strongest] = residents(world)
    .filter(mayReign)
    .sort((a, b) => b.progress.power - a.progress.power);
  return found(strongest, "nobody to reign");
}

/**
 * A resident who tries his luck against the player; nobody where no match is to be found. A strength is drawn first, and
 * nobody else comes in its place, or whoever stands just below the others would be robbed all the time. Nobody robs his
 * spouse.
 */
export function rivalOf(player: Player): Resident | undefined {
  const { world } = player;
  const own = powerOf(player);
  const wanted = world.randomBetween(RIVALS) * own;
  const off = ({ progress: { power } }: Resident) => Math.abs(power - wanted);
  const [rival] = nearest(residents(world), 1, off);
  const isFoe = rival && off(rival) <= OFF_DRAWN * own && rival.id !== partnerOf(player)?.id;
  return isFoe ? rival : undefined;
}

/** When the next resident comes for what the player holds. */
export function nextRaid({ now, world }: Player): number {
  return now + world.randomBetween(RAIDS) * HOUR;
}
