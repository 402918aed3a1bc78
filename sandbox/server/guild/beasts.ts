import { ensure, type World, weekOf } from "@sandbox/server/runtime";
import { isStageDue } from "@/guild/beast/rules";
import { RankType } from "@/social/ranks/RankType";
import { nothing } from "../social/groups";
import { isResident, type Person } from "../social/people/people";
import { addRankScore } from "../social/ranks/tally";
import { type Guild, guildRecord, leaderOf } from "./guilds";
import { tellMembers } from "./info";

function stageAt(experience: number): number {
  let stage = 0;
  while (isStageDue(stage, experience)) stage++;
  return stage;
}

/** A guild that has been there for a while has raised its beast as well. */
export const beasts = guildRecord("guildBeast", nothing, ({ built }) => ({
  stage: stageAt(built),
  experience: built,
  /** The experience of this week and the last. */
  weeks: {} as Record<number, number>,
}));

export function raiseStage(world: World, guild: Guild): void {
  const beast = beasts.of(world, guild);
  ensure(isStageDue(beast.stage, beast.experience), "not experienced enough");
  beast.stage++;
  tellMembers(world, guild);
}

/** What a member does for the beast. Residents who lead a guild raise theirs as soon as they can. */
export function feed(guild: Guild, person: Person, amount: number): void {
  const { world } = person;
  const beast = beasts.of(world, guild);
  const week = weekOf(world.now);
  beast.experience += amount;
  beast.weeks = { [week - 1]: beast.weeks[week - 1] ?? 0, [week]: (beast.weeks[week] ?? 0) + amount };
  addRankScore(person, RankType.family_monster_rank_1, amount);
  addRankScore({ world, id: guild.id }, RankType.family_monster_rank_2, amount);
  if (isResident(leaderOf(world, guild)) && isStageDue(beast.stage, beast.experience)) raiseStage(world, guild);
  else tellMembers(world, guild);
}
