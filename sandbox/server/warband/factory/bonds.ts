import {
  HOUR,
  type Player,
  playerRecord,
  SECOND,
  serverEvent,
  startOfDay,
  type World,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { MINUTE_SECONDS } from "@/core/time/units";
import { sumOf } from "@/core/utils/lists";
import { WorkEnd, type WorkRecord } from "@/warband/factory/protocol";
import { productOfWork, WORK_SECONDS, workOf } from "@/warband/factory/rules";
import { isResident, type Person, personById, residents } from "../../social/people/people";

/** Who keeps somebody as a miner. */
export interface Bond {
  owner: number;
  /** The server seconds from which his work has not been counted yet, and at which he goes free. */
  from: number;
  until: number;
  /** 1 for each option that has been used on him. */
  ot: number;
  perf: number;
  saleSelf: number;
  /** The work that his master has been credited with. */
  done?: number;
}

/** Whoever has just got free can't be caught for so long. */
const GUARD_SECONDS = 1800;
const BOOK_LENGTH = 20;
/** The share of residents who toil for another one on a day, from this hour on. */
const RESIDENT_MINERS = { share: 0.2, fromHour: 6 };

export const bonds = worldRecord("factoryBonds", () => ({
  /** By the miner's id. */
  bound: {} as Record<number, Bond>,
  /** By id: until when somebody is guarded. */
  guarded: {} as Record<number, number>,
}));

/** What a player's miners have worked since he last collected the product. */
export const stocks = playerRecord("factoryStock", () => ({ work: 0, collected: 0 }));

/** The miners who have left a player, the last one first. */
export const books = playerRecord("factoryBook", () => ({ entries: [] as WorkRecord[] }));

/** The time of a miner is over, for him and for whoever has kept him. */
export const timeServed = serverEvent();

export const freedom = worldTimer("factoryFreedom", (world, key) => {
  const id = Number(key);
  const people = [id, bonds.of(world).bound[id]?.owner ?? id].map((uid) => personById(world, uid));
  release(world, id, WorkEnd.Served);
  for (const person of people) if (!isResident(person)) timeServed.emit(person);
});

/** Players only bind residents, and each other. What residents do among themselves follows from the day. */
function residentBond(person: Person): Bond | undefined {
  const { world, id } = person;
  if (!isResident(person)) return undefined;
  const morning = startOfDay(world.now) + RESIDENT_MINERS.fromHour * HOUR;
  const chance = person.chance(`factory${morning}`);
  const until = Math.floor(morning / SECOND) + WORK_SECONDS;
  if (world.now < morning || until <= world.second || chance.next() >= RESIDENT_MINERS.share) return undefined;
  if ((bonds.of(world).guarded[id] ?? 0) >= morning / SECOND) return undefined;
  const owner = chance.pick(residents(world).filter((other) => other.id !== id));
  return owner && { owner: owner.id, from: Math.floor(morning / SECOND), until, ot: 0, perf: 0, saleSelf: 0 };
}

export const bondOf = (person: Person): Bond | undefined =>
  bonds.of(person.world).bound[person.id] ?? residentBond(person);

export const isBound = (person: Person): boolean => bondOf(person) !== undefined;

export const isGuarded = ({ world, id }: Person): boolean => (bonds.of(world).guarded[id] ?? 0) > world.second;

/** The miners whom a player keeps, in the order in which they were caught. */
export const minersOf = ({ world, id }: Person): Person[] =>
  Object.entries(bonds.of(world).bound)
    .filter(([, { owner }]) => owner === id)
    .sort(([, a], [, b]) => a.until - b.until)
    .map(([uid]) => personById(world, Number(uid)));

/** The work of a miner that has not been counted yet. */
function workSince(world: World, { from, until, perf }: Bond): { minutes: number; work: number } {
  const minutes = Math.floor((Math.min(world.second, until) - from) / MINUTE_SECONDS);
  return { minutes, work: workOf(minutes, perf > 0) };
}

export function credit(world: World, bond: Bond, work: number): void {
  const owner = personById(world, bond.owner);
  if (!isResident(owner)) stocks.of(owner).work += work;
  bond.done = (bond.done ?? 0) + work;
}

/** Credits the owner with the work up to now. */
export function settle(world: World, bond: Bond): void {
  const { minutes, work } = workSince(world, bond);
  credit(world, bond, work);
  bond.from += minutes * MINUTE_SECONDS;
}

function enterInBook(world: World, id: number, { owner, done = 0 }: Bond, end: number): void {
  const master = personById(world, owner);
  if (isResident(master)) return;
  const book = books.of(master);
  const entry = { name: personById(world, id).name, end, product: productOfWork(done), time: world.second };
  book.entries = [entry, ...book.entries].slice(0, BOOK_LENGTH);
}

export function bind(person: Person, owner: Person, seconds = WORK_SECONDS): void {
  const { world, id } = person;
  const from = world.second;
  bonds.of(world).bound[id] = { owner: owner.id, from, until: from + seconds, ot: 0, perf: 0, saleSelf: 0 };
  freedom.set(world, (from + seconds) * SECOND, id);
}

export function prolong(world: World, id: number, bond: Bond, seconds: number): void {
  bond.until += seconds;
  freedom.set(world, bond.until * SECOND, id);
}

/** Sets a miner free, and guards him for a while. `end` is a `WorkEnd`. */
export function release(world: World, id: number, end: number): void {
  const { bound, guarded } = bonds.of(world);
  const bond = bound[id];
  if (bond) {
    settle(world, bond);
    enterInBook(world, id, bond, end);
  }
  delete bound[id];
  freedom.cancel(world, id);
  for (const [uid, until] of Object.entries(guarded)) {
    if (until < world.second - WORK_SECONDS) delete guarded[Number(uid)];
  }
  guarded[id] = world.second + GUARD_SECONDS;
}

/** All the work that waits to be paid, also of those who are still at it. */
export function workFor(player: Player): number {
  const bonded = Object.values(bonds.of(player.world).bound).filter(({ owner }) => owner === player.id);
  return stocks.of(player).work + sumOf(bonded, (bond) => workSince(player.world, bond).work);
}
