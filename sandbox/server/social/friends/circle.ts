import { MINUTE, type Player, playerRecord } from "@sandbox/server/runtime";
import { isResident, type Person } from "../people/people";
import type { Resident } from "../people/Resident";

interface Circle {
  /** Those on the player's list, and since when, in server milliseconds. */
  friends: Record<number, number>;
  /** Those whose attention the player has waved aside. */
  ignored: Record<number, 1>;
  favor: Record<number, number>;
}

export const circle = playerRecord("friends", (): Circle => ({ friends: {}, ignored: {}, favor: {} }));

export const hasFriend = (player: Player, uid: number): boolean => uid in circle.of(player).friends;

/** A few residents take to a player unasked. The others return a friendship after some minutes. */
const LIKING = { share: 1 / 12, soonest: 3 * MINUTE, latest: 48 * 60 * MINUTE };
const ANSWER = { soonest: MINUTE / 2, latest: 8 * MINUTE };

function likes(resident: Resident, player: Player): boolean {
  const chance = resident.chance(`likes ${player.id}`);
  const addedAt = circle.of(player).friends[resident.id] ?? Number.POSITIVE_INFINITY;
  if (player.now >= addedAt + chance.between(ANSWER.soonest, ANSWER.latest)) return true;
  const fondFrom = player.account.createdAt + chance.between(LIKING.soonest, LIKING.latest);
  return chance.next() < LIKING.share && player.now >= fondFrom;
}

/** Whether the person has the player as a friend. */
export const isFriendOf = (person: Person, player: Player): boolean =>
  isResident(person) ? likes(person, player) : hasFriend(person, player.id);
