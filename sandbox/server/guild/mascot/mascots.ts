/*
 * Keeps one mascot for each guild and finds the activity round it belongs to. Nothing is reset
 * when a round begins: mascotOf notices on first access that the stored round differs and starts
 * afresh, so callers must reach the record through it and not through mascots directly.
 */
import { type Player, SECOND, type World } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import type { ActivityDefinition } from "@/activity/model/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { fedWith, type MascotGrowth } from "@/guild/mascot/rules";
import { RankType } from "@/social/ranks/RankType";
import { roundOf } from "../../activity/schedule";
import { refuseWithTip } from "../../core/notices";
import { nothing } from "../../social/groups";
import type { Person } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { ensurePosition, type Guild, guildOf, guildRecord } from "../guilds";

export const FOOD_EXPERIENCE = 10;

/**
 * Handed out as it is by ownMascot, so it must never be changed. The records get copies of its
 * fields.
 */
const NEWBORN: MascotGrowth = { step: 0, grade: 0, exp: 0 };
export const mascots = guildRecord("guildMascot", nothing, () => ({ round: 0, ...NEWBORN }));

/** The activity while it runs. */
export function runningMascots(world: World): ActivityDefinition | undefined {
  const row = TemplateManager.getRows("funnytemp").find(({ type }) => type === ActivityType.Mascot);
  const round = row && roundOf(world, row);
  // showEnd is in seconds and world.now in the unit of SECOND. The end itself is already outside.
  return round?.isExist && world.now < round.showEnd * SECOND ? round : undefined;
}

/** Each round of the activity brings a newborn mascot. Change it in place. */
export function mascotOf(world: World, guild: Guild, { round }: Pick<ActivityDefinition, "round">) {
  const mascot = mascots.of(world, guild);
  // Assigning into the stored object keeps it the guild's record. Passing any other round than the
  // running one wipes the growth.
  return mascot.round === round ? mascot : Object.assign(mascot, { round, ...NEWBORN });
}

/** That of the player's guild; without a guild, one that has never grown. */
export function ownMascot(player: Player, activity: Pick<ActivityDefinition, "round">): MascotGrowth {
  const guild = guildOf(player);
  return guild ? mascotOf(player.world, guild, activity) : NEWBORN;
}

/**
 * The same experience goes to the mascot, to the person's score and to the guild's, which is
 * ranked under its own id. Costs and crits are the caller's matter.
 */
export function feed(guild: Guild, person: Person, activity: ActivityDefinition, experience: number): void {
  const { world } = person;
  const mascot = mascotOf(world, guild, activity);
  Object.assign(mascot, fedWith(activity.bagList, mascot, experience));
  addRankScore(person, RankType.FAMILY_MASCOT_PERSON_RANK, experience);
  addRankScore({ world, id: guild.id }, RankType.FAMILY_MASCOT_RANK, experience);
}

/** The player's guild and the running activity, or a refusal with a tip. */
export function ensureMascot(player: Player): { guild: Guild; activity: ActivityDefinition } {
  // The guild is checked first, so a player without one hears of that even while no activity runs.
  const guild = ensurePosition(player);
  return { guild, activity: runningMascots(player.world) ?? refuseWithTip("public035") };
}
