import { HOUR, type Player, playerRecord, SECOND, type World, worldCollection } from "@sandbox/server/runtime";
import type { EscortBox } from "@/fairy/escort/protocol";
import { hasArrived, mostStars, starTerms } from "@/fairy/escort/rules";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { hasReached } from "../../social/people/hasReached";
import { allPeople, cardOf, isResident, type Person, residents } from "../../social/people/people";
import type { Resident } from "../../social/people/Resident";

/** Residents send a box in so many of these spans. */
const RESIDENTS_SPAN = 2 * HOUR;
const RESIDENTS_ZEAL = 0.5;

/** A box on its way, or arrived. */
export interface Box {
  star: number;
  /** The server second at which it arrives. */
  end: number;
  /** The people who have robbed it. */
  robbers: number[];
}

export const escorts = playerRecord("escort", () => ({
  /** The star of the next box. */
  star: 1,
  box: undefined as Box | undefined,
  /** Whose boxes are on the player's screen. */
  seen: [] as number[],
}));

const residentsBoxes = worldCollection<Box>("escortRobberies");

/**
 * A resident's box follows from the clock, and each resident has hours of his own; only the robbers are stored.
 * @param back How many boxes before the present one.
 */
function boxOfResident(resident: Resident, back = 0): Box | undefined {
  if (!hasReached(resident, MODE_SWITCHES[RoadMode.JadePool])) return undefined;
  const { world, id } = resident;
  const phase = resident.chance("escort").next() * RESIDENTS_SPAN;
  const span = Math.floor((world.now - phase) / RESIDENTS_SPAN) - back;
  const chance = resident.chance(`escort${span}`);
  if (chance.next() > RESIDENTS_ZEAL) return undefined;
  const star = Math.ceil(mostStars() * chance.next() ** 2) || 1;
  const { seconds } = starTerms(star);
  const start = Math.floor((phase + span * RESIDENTS_SPAN) / SECOND);
  const end = start + seconds + Math.floor(chance.next() * (RESIDENTS_SPAN / SECOND - seconds));
  const stored = residentsBoxes.get(world, id);
  return stored?.end === end ? stored : { star, end, robbers: [] };
}

/** Residents whose last box was this precious, and has arrived. */
export const sendersOf = (world: World, star: number): Resident[] =>
  residents(world).filter((resident) => (boxOfResident(resident, 1)?.star ?? 0) >= star);

/** Somebody's box while it travels. */
export function travellingBox(person: Person): Box | undefined {
  const box = isResident(person) ? boxOfResident(person) : escorts.of(person).box;
  const { second } = person.world;
  return box && !hasArrived({ et: box.end }, second) ? box : undefined;
}

export function rob(person: Person, box: Box, robber: number): void {
  box.robbers.push(robber);
  if (isResident(person)) residentsBoxes.set(person.world, person.id, box);
}

export function shownBox(person: Person, { star, end, robbers }: Box): EscortBox {
  const { uid, name, cap, sex, head, hfrm, vip, svip } = cardOf(person);
  return { uid, name, cap, sex, head, hfrm, vip, svip, qua: star, et: end, robbed: robbers.length };
}

/** Those of others whose boxes travel now. */
export const travellers = (world: World, player: Player): Person[] =>
  allPeople(world).filter((person) => person.id !== player.id && travellingBox(person));
