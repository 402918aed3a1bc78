import type { World } from "@sandbox/server/runtime";
import { MOST_STARTS } from "@/guild/devil/rules";
import { nothing } from "../../social/groups";
import type { SkilledFight } from "../formation/skills";
import type { Squads } from "../formation/squads";
import { type Guild, guildRecord } from "../guilds";
import { DEVIL_DAYS, stageAt } from "../war/schedule";

/** The battle for a guild's camp, in which one demon comes after the other. */
export interface Camp extends SkilledFight {
  endsAt: number;
  felled: number;
  /** The mean power of the residents, by which all guilds meet the same demons. */
  might: number;
  /** By member. */
  damage: Record<number, number>;
}

/** What a guild brings to the hunt. */
export interface Band {
  /** The day of the hunt that it is about. */
  event: number;
  hasSigned: boolean;
  squads: Squads;
  /** The battles that can still be begun, and those that were bought. */
  starts: number;
  bought: number;
  camp: Camp | null;
}

const freshBand = (event: number): Band => ({
  event,
  hasSigned: false,
  squads: {},
  starts: MOST_STARTS,
  bought: 0,
  camp: null,
});

const bands = guildRecord("devilBands", nothing, () => freshBand(0));
/** What the leader has written outlasts the hunt. */
export const bandMessages = guildRecord("devilMessages", nothing, () => ({ text: "" }));

export const presentHunt = (world: World) => stageAt(DEVIL_DAYS, world.now);

/** As the last hunt has left it. */
export const lastBand = (world: World, guild: Guild): Band => bands.of(world, guild);

/** For the present hunt: what was for another one is forgotten. */
export function bandOf(world: World, guild: Guild): Band {
  const band = bands.of(world, guild);
  const { event } = presentHunt(world);
  if (band.event !== event) Object.assign(band, freshBand(event));
  return band;
}
