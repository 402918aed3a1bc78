/*
 * Works out the figure by which contenders for a seat are measured. A seat listed in SYSTEMS
 * compares only the power of its card systems, plus the seat's godware for a player; a seat that
 * is not listed compares whole power. Residents take a share of their power instead, as their
 * figures come from progress and not from card records.
 */
import type { Player } from "@sandbox/server/runtime";
import { artifactSystem } from "@/advance/artifact/artifactSystem";
import { bladeSystem } from "@/advance/blade/bladeSystem";
import { phantomSystem } from "@/advance/phantom/phantomSystem";
import { rideSystem } from "@/advance/ride/rideSystem";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { talismanSystem } from "@/advance/talisman/talismanSystem";
import { wingSystem } from "@/advance/wings/wingSystem";
import { childSystem } from "@/child/model/childSystems";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { godwareCap, godwareRow } from "@/pvp/skyPalace/godware/rules";
import { Seat } from "@/pvp/skyPalace/palace";
import { powerOf } from "../../core/player/power";
import { isResident, type Person } from "../../social/people/people";
import { powerShare } from "../../social/ranks/powerShare";
import { godwares } from "./godwares";

/** The systems whose power a seat compares. */
const SYSTEMS: Partial<Record<Seat, readonly CardSystem[]>> = {
  [Seat.War]: [rideSystem, bladeSystem, talismanSystem],
  [Seat.Mine]: [wingSystem],
  [Seat.GuildWar]: [artifactSystem],
  [Seat.GuildBoss]: [childSystem],
  [Seat.Team]: [phantomSystem],
};

/** With the seat's godware, which brings one of their cards. */
function powerFrom(player: Player, seat: Seat, systems: readonly CardSystem[]): number {
  // Matches by identity, so the entries in SYSTEMS must be the same objects that the features
  // register.
  const features = player.world.features.having("cardSystem").filter(({ cardSystem }) => systems.includes(cardSystem));
  const row = godwareRow(seat);
  const record = godwares.of(player)[seat];
  // Adds nothing if the seat has no godware row or the player no record for it.
  const godware = row && record ? godwareCap(row, record) : 0;
  return sumAttrs(features.flatMap(({ attributes }) => attributes?.(player) ?? [])).attrcap + godware;
}

/** What the contenders of a seat compare, which for the throne is all their power. */
export function comparedPower(person: Person, seat: Seat): number {
  const systems = SYSTEMS[seat];
  // The key differs by seat, so that a resident's share can differ from one seat to the next.
  if (isResident(person)) return systems ? Math.round(powerShare(person, `seat${seat}`)) : person.progress.power;
  return systems ? powerFrom(person, seat, systems) : powerOf(person);
}
