import { found, type Player } from "@sandbox/server/runtime";
import { nearest } from "@/core/utils/lists";
import { powerOf } from "../core/player/power";
import { capOf, type Person } from "../social/people/people";

/** Of those whose strength fits, how many may turn up. */
const CHOICE = 6;

/** For each of these shares of the player's power somebody who is about as strong, the weakest first. */
export function evenFoes(player: Player, people: readonly Person[], shares: readonly number[]): Person[] {
  const own = powerOf(player);
  const met: Person[] = [];
  for (const share of shares) {
    const free = people.filter(({ id }) => id !== player.id && !met.some((each) => each.id === id));
    const fitting = nearest(free, CHOICE, (person) => Math.abs(capOf(person) - share * own));
    met.push(found(player.world.pick(fitting), "nobody to meet"));
  }
  return met.sort((a, b) => capOf(a) - capOf(b));
}
