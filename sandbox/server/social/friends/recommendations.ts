import type { Player } from "@sandbox/server/runtime";
import { powerOf } from "../../core/player/power";
import { blacklist } from "../chat/blacklist";
import { allPeople, capOf, type Person } from "../people/people";
import { circle } from "./circle";

const SHOWN = 10;
/** Those shown are drawn from so many times as many. */
const CHOICE = 4;

/** Some people whom the player may want to know: those online first, and of about the player's power. */
export function recommendedTo(player: Player): Person[] {
  const { friends } = circle.of(player);
  const blocked = blacklist.of(player);
  const distance = (person: Person) => Math.abs(Math.log((capOf(person) + 1) / (powerOf(player) + 1)));
  const near = allPeople(player.world)
    .filter(({ id }) => id !== player.id && !(id in friends) && !(id in blocked))
    .sort((a, b) => Number(b.online) - Number(a.online) || distance(a) - distance(b))
    .slice(0, SHOWN * CHOICE);
  return Array.from({ length: Math.min(SHOWN, near.length) }, () => {
    const [drawn] = near.splice(player.world.randomBelow(near.length), 1);
    return drawn;
  }).filter((person) => person !== undefined);
}
