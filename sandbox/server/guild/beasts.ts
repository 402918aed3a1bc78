import { ensure, type Player, playerRecord, type World, weekOf } from "@sandbox/server/runtime";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { BEAST_SWITCH, Egg, eggTier, eggTiers, isStageDue } from "@/guild/beast/rules";
import { RankType } from "@/social/ranks/RankType";
import { isOpen } from "../core/switches";
import type { Letter } from "../social/mail/mail";
import { isResident, type Person } from "../social/people/people";
import { addRankScore } from "../social/ranks/tally";
import { type Guild, guildOf, guildRecord, isOfficer, leaderOf } from "./guilds";
import { tellMembers } from "./info";

function stageAt(experience: number): number {
  let stage = 0;
  while (isStageDue(stage, experience)) stage++;
  return stage;
}

/** A guild that has been there for a while has raised its beast as well. */
export const beasts = guildRecord("guildBeast", eggsLeft, ({ built }) => ({
  stage: stageAt(built),
  experience: built,
  /** The experience of this week and the last. */
  weeks: {} as Record<number, number>,
}));

/** The week in which the player joined, and the eggs taken in the latest week of claims. */
export const eggs = playerRecord("guildEggs", () => ({ joined: 0, week: 0, taken: [] as number[] }));

/** The eggs that the player has taken in a week, whatever the guild then was. */
export function takenEggs(player: Player, week: number): number[] {
  const record = eggs.of(player);
  if (record.week !== week) Object.assign(record, { week, taken: [] });
  return record.taken;
}

/** Takes those of these eggs that wait for the player. They were laid in the week before, while he was a member. */
export function takeEggs(player: Player, wanted: readonly number[], week = weekOf(player.now)): GoodsAmount[] {
  const guild = guildOf(player);
  if (!guild || eggs.of(player).joined >= week || !isOpen(player, BEAST_SWITCH)) return [];
  const tier = eggTiers()[eggTier(beasts.of(player.world, guild).weeks[week - 1] ?? 0)];
  const taken = takenEggs(player, week);
  return wanted.flatMap((egg) => {
    const tid = tier?.[egg];
    if (!tid || taken.includes(egg) || (egg === Egg.Officers && !isOfficer(guild, player))) return [];
    taken.push(egg);
    return [{ tid, count: 1 }];
  });
}

export function eggsLeft(player: Player, week?: number): Letter[] {
  return [{ key: "guild_eggs", goods: takeEggs(player, Object.values(Egg), week) }];
}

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
