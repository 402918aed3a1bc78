import type { Player } from "@sandbox/server/runtime";
import type { Crew } from "../battle/bossRoom/BossMode";
import { isResident } from "../social/people/people";
import { coupleOf, partnerOf } from "./couples";

/** The two fight by themselves. A resident comes along, while a player comes in person. */
export function coupleCrew(player: Player): Crew {
  const partner = partnerOf(player);
  return {
    id: coupleOf(player)?.id ?? `single ${player.id}`,
    helpers: partner && isResident(partner) ? [partner.id] : [],
  };
}
