import { GuildNews } from "@/guild/model/GuildNews";
import { say } from "../social/chat/rooms";
import type { Person } from "../social/people/people";
import { type Guild, levelOf } from "./guilds";
import { tellMembers } from "./info";
import { tellNews } from "./news";

const NEWS = "仙盟[fname]众志成城，晋升至[fmgrade]级！";
/** It gives the guild's name its colour. */
const NAME_QUALITY = 6;

/** What a member does for the guild: it builds the guild up, and counts as the member's activity. */
export function contribute(guild: Guild, person: Person, amount: number): void {
  const level = levelOf(guild);
  const membership = guild.members[person.id];
  if (membership) membership.activity += amount;
  guild.built += amount;
  const fmgrade = levelOf(guild);
  if (fmgrade > level) {
    tellNews(person.world, guild, GuildNews.LevelReached, fmgrade);
    say(person.world, { text: NEWS, fname: guild.name, fquality: NAME_QUALITY, fmgrade });
  }
  tellMembers(person.world, guild);
}
