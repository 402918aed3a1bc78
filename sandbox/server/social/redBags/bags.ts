import { HOUR, MINUTE, SECOND, type World, worldCollection } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence } from "@/core/utils/lists";
import { Random } from "@/engine/time/random";
import { type Person, personById, residents } from "../people/people";
import type { Resident } from "../people/Resident";
import { type OccasionName, occasionAt, occasions } from "./occasions";

/** One red bag is given in each of these, and lasts as long. */
const SLOT = 2 * HOUR;
const LATEST = 90 * MINUTE;
export const SHARES = 12;
/** Residents who are after a bag. They leave room for players, unless those dawdle. */
const RIVALS = 9;
const SLOWEST_RIVAL = 50 * MINUTE;

export interface RedBag {
  id: number;
  occasion: OccasionName;
  time: number;
  end: number;
  /** Nobody, one, or a couple. Worked out anew each time, as every second asks for the bags but hardly ever for these. */
  readonly givers: readonly Person[];
  /** The size of each share, in the order in which they go. */
  shares: number[];
}

export interface Rival {
  resident: Resident;
  time: number;
  thanks: number;
}

/** What players have celebrated. All other bags follow from the clock, so only what is grabbed of them is stored. */
const feasts = worldCollection<{ id: number; occasion: OccasionName; givers: number[]; time: number }>("redBagFeasts");
/** Beyond the numbers of the slots. */
const FIRST_FEAST = 1_000_000_000;

/** Gives everybody a red bag in the name of these people, at their own occasion. */
export function giveRedBag(world: World, occasion: OccasionName, givers: readonly Person[]): void {
  for (const { id, time } of feasts.all(world)) if (time + SLOT <= world.now) feasts.delete(world, id);
  const id = FIRST_FEAST + feasts.nextId(world);
  // A moment later, so that whoever is there sees it come.
  feasts.set(world, id, { id, occasion, givers: givers.map((giver) => giver.id), time: world.now + SECOND });
}

/** The bags that lie open at a time; several, as one may come before the last is taken back. */
export function bagsAt(world: World, time: number): RedBag[] {
  const slot = Math.floor(time / SLOT);
  const given = feasts
    .all(world)
    .map(({ id, occasion, givers, time: start }) =>
      bagOf({ id, occasion, time: start }, () => givers.map((giver) => personById(world, giver))),
    );
  return [...[slot - 1, slot].map((id) => scheduledBag(world, id)), ...given].filter(
    (bag) => bag.time <= time && bag.end > time && bag.time >= world.openedAt,
  );
}

function scheduledBag(world: World, id: number): RedBag {
  const time = Math.floor((id * SLOT + new Random(id).between(0, LATEST)) / SECOND) * SECOND;
  const occasion = occasionAt(world, id * SLOT);
  return bagOf({ id, occasion, time }, () => occasions[occasion].givers(world, new Random(id)));
}

function bagOf(bag: Pick<RedBag, "id" | "occasion" | "time">, findGivers: () => readonly Person[]): RedBag {
  return {
    ...bag,
    end: bag.time + SLOT,
    shares: split(occasions[bag.occasion].worth, new Random(bag.id)),
    get givers() {
      return findGivers();
    },
  };
}

/** Nobody goes away empty, and luck decides the rest. */
function split(worth: number, chance: Random): number[] {
  let rest = worth;
  return sequence(SHARES).map((share) => {
    const others = SHARES - share - 1;
    const part = others === 0 ? rest : chance.int(1, Math.floor((2 * rest) / (others + 1)) - 1);
    rest -= part;
    return part;
  });
}

export function rivalsFor(world: World, bag: RedBag): Rival[] {
  const chance = new Random(~bag.id);
  const wordings = TemplateManager.getConfigText("RED_BAG_RANDOM_TEXT").split("|").length;
  const hosts = bag.givers.map(({ id }) => id);
  const guests = residents(world).filter(({ id }) => !hosts.includes(id));
  return sequence(RIVALS).flatMap(() => {
    const [resident] = guests.splice(chance.int(0, guests.length - 1), 1);
    const time = bag.time + chance.between(SECOND, SLOWEST_RIVAL);
    return resident ? [{ resident, time, thanks: chance.int(0, wordings) }] : [];
  });
}
