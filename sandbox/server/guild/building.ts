import type { Person } from "../social/people/people";
import { type Guild, levelOf } from "./guilds";
import { tellMembers } from "./info";
import { GuildNews, tellNews } from "./news";

/** What a member does for the guild: it builds the guild up, and counts as the member's activity. */
export function contribute(guild: Guild, person: Person, amount: number): void {
  const level = levelOf(guild);
  const membership = guild.members[person.id];
  if (membership) membership.activity += amount;
  guild.built += amount;
  if (levelOf(guild) > level) tellNews(person.world, guild, GuildNews.LevelReached, levelOf(guild));
  tellMembers(person.world, guild);
}
