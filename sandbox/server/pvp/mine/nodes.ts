import { HOUR, type Player, SECOND, type World, weekOf, worldCollection } from "@sandbox/server/runtime";
import { guardOf } from "@/pve/modes/floors/rules";
import { type MineArea, type MineNode, type Occupant, OccupantType } from "@/pvp/mine/protocol";
import { filledBoxes } from "@/pvp/mine/rules";
import { guildIdOf, guildOf } from "../../guild/guilds";
import { cardOf, isResident, type Person, personById, residents } from "../../social/people/people";
import { powerAtChapter } from "../../social/people/progress";
import { endOfWeek } from "../weeks";

export const FLOORS = 8;
const NODES_PER_FLOOR = 6;
/** By their place on a floor: who holds the nodes that no player has taken. The rest are vacant on the lowest floors. */
const GUARDED = [1, 4];
const INHABITED = [2, 3, 5];
const VACANT_BELOW = 4;
/** A guardian is a match for whoever has just passed this chapter, and so many more for each floor. */
const GUARD_CHAPTER = { first: 40, perFloor: 8 };
/** So long a node stays vacant before whoever held it first comes back. */
const RETURN = 2 * HOUR;
/** In per mille for each member of one guild on a floor, and at the most. */
const MARKUP = { each: 50, most: 300 };

interface Claim {
  /** A person, or 0 for nobody. */
  holder: number;
  since: number;
  /** When it may be attacked again. */
  guard: number;
}

const claims = worldCollection<Claim>("mineNodes");

const nodeId = (aid: number, place: number) => aid * 100 + place;
export const floorOf = (nid: number): number => Math.floor(nid / 100);
const placeOf = (nid: number) => nid % 100;
export const isNode = (nid: number): boolean =>
  floorOf(nid) >= 1 && floorOf(nid) <= FLOORS && placeOf(nid) >= 1 && placeOf(nid) <= NODES_PER_FLOOR;

export const floors = (): number[] => Array.from({ length: FLOORS }, (_, index) => index + 1);
export const nodesOn = (aid: number): number[] =>
  Array.from({ length: NODES_PER_FLOOR }, (_, index) => nodeId(aid, index + 1));

/** Two floors each are equally rich. */
export const areaOf = (aid: number): MineArea => ({ aid, qua: Math.ceil(aid / 2) });

/** Stronger residents hold deeper floors. Each week others do. */
function firstResident(world: World, nid: number): Person | undefined {
  const place = INHABITED.indexOf(placeOf(nid));
  if (place < 0) return undefined;
  // By what they are when the week ends, so that nobody moves during it as he grows.
  const weekEnd = endOfWeek(world.now);
  const powers = new Map(residents(world).map((each) => [each, each.progressAt(weekEnd).power]));
  const ranked = [...powers.keys()].sort((a, b) => (powers.get(a) ?? 0) - (powers.get(b) ?? 0));
  const index = (floorOf(nid) - 1) * INHABITED.length + place;
  const step = ranked.length / (FLOORS * INHABITED.length);
  return ranked[Math.floor(index * step) + (weekOf(world.now) % Math.floor(step))];
}

/** A claim that has not run out. */
function claimOn(world: World, nid: number): Claim | undefined {
  const claim = claims.get(world, nid);
  return claim && (claim.holder > 0 || world.now < claim.since + RETURN) ? claim : undefined;
}

/** The node that somebody has taken. */
const takenBy = (world: World, id: number): string | undefined =>
  claims.keys(world).find((nid) => claims.get(world, nid)?.holder === id);

/** The person on a node, if it is one. Residents leave their own for one that they have taken. */
export function holderOf(world: World, nid: number): Person | undefined {
  const claim = claimOn(world, nid);
  if (claim) return claim.holder > 0 ? personById(world, claim.holder) : undefined;
  const first = firstResident(world, nid);
  return first && takenBy(world, first.id) === undefined ? first : undefined;
}

export function occupantOf(world: World, nid: number): Occupant | undefined {
  const holder = holderOf(world, nid);
  if (holder) return { ...asOccupant(holder), type: OccupantType.Player };
  const isGuarded = GUARDED.includes(placeOf(nid)) || (placeOf(nid) === NODES_PER_FLOOR && floorOf(nid) > VACANT_BELOW);
  return claimOn(world, nid) || !isGuarded ? undefined : guardian(nid);
}

export function asOccupant(person: Person): Omit<Occupant, "type"> {
  const { uid, name, cap, sex, hfrm, head, vip, svip, familyn } = cardOf(person);
  return { uid, name, cap, sex, hfrm, head, vip, svip, familyn };
}

function guardian(nid: number): Occupant {
  const aid = floorOf(nid);
  const { name = "", head = 0 } = guardOf(aid * NODES_PER_FLOOR + placeOf(nid)) ?? {};
  const cap = powerAtChapter(GUARD_CHAPTER.first + GUARD_CHAPTER.perFloor * aid);
  return { type: OccupantType.Boss, name, head, cap, sex: 0, hfrm: 0, vip: 0, svip: 0 };
}

export function nodeOf(player: Player, nid: number): MineNode {
  const { world, id, second } = player;
  const claim = claimOn(world, nid);
  const since = claim?.holder === id ? Math.floor(claim.since / SECOND) : 0;
  return {
    nid,
    aid: floorOf(nid),
    since,
    box: filledBoxes(since, second),
    guard: Math.ceil((claim?.guard ?? 0) / SECOND),
    occs: occupantOf(world, nid),
  };
}

export const isGuarded = (world: World, nid: number): boolean => (claimOn(world, nid)?.guard ?? 0) > world.now;
export const heldSince = (world: World, nid: number): number => claims.get(world, nid)?.since ?? world.now;

/** @param holder 0 to leave the node vacant. Whoever has taken another before leaves that. */
export function settle(world: World, nid: number, holder: number, guard: number): void {
  const left = holder > 0 ? takenBy(world, holder) : undefined;
  if (left) claims.set(world, left, { holder: 0, since: world.now, guard: 0 });
  claims.set(world, nid, { holder, since: world.now, guard: world.now + guard });
}

/** What has been dug until then is paid for. */
export function digFrom(world: World, nid: number, since: number): void {
  const claim = claims.get(world, nid);
  if (claim) claim.since = since;
}

export function vacateAll(world: World): void {
  for (const aid of floors()) for (const nid of nodesOn(aid)) claims.delete(world, nid);
}

/** How many members of the person's guild hold nodes of a floor, and what that adds to their income. */
export function fellowsOn(person: Person, aid: number): { fnum: number; markup: number } {
  const guild = guildOf(person);
  const holders = guild ? nodesOn(aid).flatMap((nid) => holderOf(person.world, nid) ?? []) : [];
  const fnum = holders.filter((holder) => guildIdOf(holder) === guild?.id).length;
  return { fnum, markup: Math.min(MARKUP.most, fnum * MARKUP.each) };
}

export const isPlayer = (person: Person | undefined): person is Player => person !== undefined && !isResident(person);
