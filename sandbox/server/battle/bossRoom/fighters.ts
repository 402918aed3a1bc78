/*
 * Lets the other boss room code handle players and residents alike by id. An id found among the
 * room's helpers is answered from the wounds and revival times kept in the room; any other is
 * taken for a player's, whose state lies outside it.
 */
import type { World } from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import type { UnitAttrs } from "@/world/map/protocol";
import { attributesOf } from "../../core/player/power";
import { profileOf } from "../../core/player/profile";
import { cardOf, isResident, type Person, personById } from "../../social/people/people";
import { awaitsRevival, lifeOf, scheduleRevival, woundRole } from "../../world/sharedMaps";
import { fightBuffAttrs } from "../fightBuffs";
import { helperAttributes, helperLife, layLow, woundHelper } from "./helpers";
import { playersIn, type Room } from "./Room";

// Whoever fights in a room, player or resident, by id.

const isHelper = (room: Room, id: number) => id in room.helpers;

/**
 * The fallen count too, so a crew's damage totals keep them.
 */
export const fightersIn = (world: World, room: Room): number[] => [
  ...playersIn(world, room).map(({ id }) => id),
  ...Object.keys(room.helpers).map(Number),
];

/**
 * Ownership passes to heirs from this list, and a loser still on it keeps his boss if there is no
 * heir.
 */
export function standingIn(world: World, room: Room): number[] {
  const players = playersIn(world, room).filter((player) => !awaitsRevival(player));
  // A helper whose time is up still counts as fallen until runHelpers clears revivesAt.
  const helpers = Object.entries(room.helpers).filter(([, { revivesAt }]) => revivesAt === undefined);
  return [...players.map(({ id }) => id), ...helpers.map(([id]) => Number(id))];
}

export function attributesIn(world: World, room: Room, id: number): UnitAttrs {
  if (isHelper(room, id)) return helperAttributes(world, room, id);
  const player = world.player(id);
  return sumAttrs([attributesOf(player), ...fightBuffAttrs(player)]);
}

/**
 * A player's hp leaves out the fight buffs that attributesIn adds.
 */
export function lifeIn(world: World, room: Room, id: number): { hp: number; lefthp: number } {
  if (isHelper(room, id)) return helperLife(world, room, id);
  const player = world.player(id);
  return { hp: attributesOf(player).hp, lefthp: lifeOf(player) };
}

/** Takes life from a fighter and gives what is left. */
export function woundIn(world: World, room: Room, id: number, damage: number, by?: number): number {
  // Only a helper remembers who struck him, as the foe for his next blows; without `by` he keeps
  // the former one.
  return isHelper(room, id) ? woundHelper(world, room, id, damage, by) : woundRole(world.player(id), damage);
}

/** On a shared map the fallen come back. */
export function layLowIn(world: World, room: Room, id: number): void {
  if (isHelper(room, id)) layLow(world, room, id);
  else scheduleRevival(world.player(id));
}

/** 0 for no guild. */
export function guildIdOf(person: Person): number {
  return isResident(person) ? (cardOf(person).familyid ?? 0) : profileOf(person).familyid;
}

/** Nobody strikes a guild mate. */
export function areAllies(world: World, id: number, other: number): boolean {
  const guild = guildIdOf(personById(world, id));
  // Without the first test, two fighters with no guild would be allies, as 0 equals 0.
  return guild !== 0 && guild === guildIdOf(personById(world, other));
}
