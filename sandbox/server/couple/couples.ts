import { ensure, type Player, serverEvent, type World, worldCollection, worldRecord } from "@sandbox/server/runtime";
import { refuseWithTip } from "../core/notices";
import { groupRecords } from "../social/groups";
import { isResident, type Person, personById } from "../social/people/people";

/** A marriage. Either half may be a resident, but not both. */
export interface Couple {
  id: number;
  /** First who had posted, then who proposed. */
  members: readonly [number, number];
  /** When the wedding was, in server milliseconds. */
  since: number;
  /** The kind of betrothal gift. */
  gift: number;
}

const couples = worldCollection<Couple>("couples");
/** The couple that everybody who is married belongs to, by the person's id. */
const marriages = worldRecord("marriages", (): Record<number, number> => ({}));

const records = groupRecords<Couple>();

/** The player has married, or is single again. */
export const marriageChanged = serverEvent();

/** The marriage of a player or a resident. */
export function coupleOf({ id, world }: Person): Couple | undefined {
  const coupleId = marriages.of(world)[id];
  return coupleId === undefined ? undefined : couples.get(world, coupleId);
}

export const isMarried = (person: Person): boolean => coupleOf(person) !== undefined;

/** The player's marriage. Without one, the request is refused with a tip. */
export const inCouple = (player: Player): Couple => coupleOf(player) ?? refuseWithTip("CP55");

export function partnerOf(person: Person): Person | undefined {
  const partner = coupleOf(person)?.members.find((id) => id !== person.id);
  return partner === undefined ? undefined : personById(person.world, partner);
}

export const allCouples = (world: World): Couple[] => couples.all(world);

/** Those of the two who play: whoever is to hear of a change. */
export function playersOf(world: World, { members }: Couple): Player[] {
  return members.flatMap((id) => {
    const person = personById(world, id);
    return isResident(person) ? [] : person;
  });
}

/** One record for each couple, which both share and which ends with the marriage. `guildRecord` is its like. */
export const coupleRecord = records.record;

/** What else is settled with each player as the marriage ends. */
export const coupleOwes = records.owes;

/** Marries two who are both single. */
export function marry(poster: Person, wooer: Person, gift: number): Couple {
  ensure(!isMarried(poster) && !isMarried(wooer), "one of the two is married");
  const { world } = poster;
  const couple: Couple = { id: couples.nextId(world), members: [poster.id, wooer.id], since: world.now, gift };
  couples.set(world, couple.id, couple);
  for (const id of couple.members) marriages.of(world)[id] = couple.id;
  announce(world, couple);
  return couple;
}

export function divorce(world: World, couple: Couple): void {
  for (const player of playersOf(world, couple)) records.payLeaver(player);
  for (const id of couple.members) delete marriages.of(world)[id];
  couples.delete(world, couple.id);
  records.end(world, couple);
  announce(world, couple);
}

function announce(world: World, couple: Couple): void {
  for (const player of playersOf(world, couple)) marriageChanged.emit(player);
}
