import { defineServerFeature, type Player, serverEvent, sessionMemory } from "@sandbox/server/runtime";
import { isResident } from "../social/people/people";
import { partnerOf } from "./couples";

/** The resident whom the player is married to has played another hour, and has grown. */
export const residentGrew = serverEvent();

const known = sessionMemory((): { hours?: number } => ({}));

function watch(player: Player): void {
  const partner = partnerOf(player);
  if (!partner || !isResident(partner)) return;
  const before = known.of(player).hours;
  const hours = Math.floor(partner.progress.hours);
  known.of(player).hours = hours;
  if (before !== undefined && before !== hours) residentGrew.emit(player);
}

export default defineServerFeature({ onSecond: watch });
