import type { Player } from "@sandbox/server/runtime";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Seat } from "@/pvp/skyPalace/palace";
import { powerOf } from "../../core/player/power";
import { isResident, type Person } from "../../social/people/people";
import { powerShare } from "../../social/ranks/powerShare";

/** The features whose power a seat compares. */
const SOURCES: Partial<Record<number, readonly string[]>> = {
  [Seat.War]: ["advance/ride", "advance/blade", "advance/talisman"],
  [Seat.Mine]: ["advance/wings"],
  [Seat.GuildWar]: ["advance/artifact"],
  [Seat.GuildBoss]: ["child/family"],
  [Seat.Team]: ["advance/phantom/phantom"],
};

function powerFrom(player: Player, sources: readonly string[]): number {
  const features = player.world.features.list.filter(({ name }) => sources.includes(name));
  return sumAttrs(features.flatMap(({ attributes }) => attributes?.(player) ?? [])).attrcap;
}

/** What the contenders of a seat compare, which for the throne is all their power. */
export function comparedPower(person: Person, seat: number): number {
  const sources = SOURCES[seat];
  if (isResident(person)) return sources ? Math.round(powerShare(person, `seat${seat}`)) : person.progress.power;
  return sources ? powerFrom(person, sources) : powerOf(person);
}
