/*
 * Remembers for the world who may not speak, by uid, and whoever posts lines asks isMuted first,
 * where an unknown uid counts as free.
 */
import { type World, worldRecord } from "@sandbox/server/runtime";
import { updateProfile } from "../../core/player/profile";
import { isResident, personById } from "../people/people";
import { unsay } from "./rooms";

const muted = worldRecord("muted", (): Record<number, boolean> => ({}));

export const isMuted = (world: World, uid: number): boolean => muted.of(world)[uid] ?? false;

function setMuted(world: World, uid: number, isNowMuted: boolean): void {
  const person = personById(world, uid);
  muted.of(world)[uid] = isNowMuted;
  // A resident's mute lives in the world record alone, while a player's profile also gets forbid,
  // as 1 or 0.
  if (!isResident(person)) updateProfile(person, { forbid: Number(isNowMuted) });
}

/** Takes back what a player or resident has said, and lets them say no more. */
export function mute(world: World, uid: number): void {
  setMuted(world, uid, true);
  unsay(world, uid);
}

export const unmute = (world: World, uid: number): void => setMuted(world, uid, false);
