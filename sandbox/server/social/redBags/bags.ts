import { HOUR, MINUTE, SECOND, type World } from "@sandbox/server/runtime";
import { TemplateManager } from "@/core/config/TemplateManager";
import { sequence } from "@/core/utils/lists";
import { Random } from "@/engine/time/random";
import { RedBagGoods, RedBagKind } from "@/social/redBags/protocol";
import { residents } from "../people/people";
import type { Resident } from "../people/Resident";

/** One red bag is given in each of these, and lasts as long. */
const SLOT = 2 * HOUR;
const LATEST = 90 * MINUTE;
export const SHARES = 12;
/** Residents who are after a bag. They leave room for players, unless those dawdle. */
const RIVALS = 9;
const SLOWEST_RIVAL = 50 * MINUTE;
const EVENING = 18;

const WORTH = { heaven: 600, friend: 300 };

/** A red bag of the schedule. All of it follows from the clock, so only what players grab is stored. */
export interface RedBag {
  id: number;
  type: number;
  iid: number;
  time: number;
  end: number;
  giver: Resident | undefined;
  /** The size of each share, in the order in which they go. */
  shares: number[];
}

export interface Rival {
  resident: Resident;
  time: number;
  thanks: number;
}

/** The bags that lie open at a time; several, as one may come before the last is taken back. */
export function bagsAt(world: World, time: number): RedBag[] {
  const slot = Math.floor(time / SLOT);
  return [slot - 1, slot]
    .map((id) => bagOf(world, id))
    .filter((bag) => bag.time <= time && bag.end > time && bag.time >= world.openedAt);
}

function bagOf(world: World, id: number): RedBag {
  const chance = new Random(id);
  const time = Math.floor((id * SLOT + chance.between(0, LATEST)) / SECOND) * SECOND;
  const isFromHeaven = new Date(id * SLOT).getUTCHours() + 8 >= EVENING;
  const kind = isFromHeaven ? "heaven" : "friend";
  return {
    id,
    type: isFromHeaven ? RedBagKind.System : RedBagKind.Player,
    iid: RedBagGoods[kind],
    time,
    end: time + SLOT,
    giver: isFromHeaven ? undefined : chance.pick(residents(world)),
    shares: split(WORTH[kind], chance),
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
  const guests = residents(world).filter((resident) => resident.id !== bag.giver?.id);
  return sequence(RIVALS).flatMap(() => {
    const [resident] = guests.splice(chance.int(0, guests.length - 1), 1);
    const time = bag.time + chance.between(SECOND, SLOWEST_RIVAL);
    return resident ? [{ resident, time, thanks: chance.int(0, wordings) }] : [];
  });
}
