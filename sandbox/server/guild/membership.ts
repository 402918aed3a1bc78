import { found, type Player, refuse, type World } from "@sandbox/server/runtime";
import { GuildNews } from "@/guild/model/GuildNews";
import { GuildPush, GuildResult } from "@/guild/model/protocol";
import { cooldownEnd, MOST_APPLICANTS, memberLimit } from "@/guild/model/rules";
import { MapPush } from "@/world/map/protocol";
import { profileOf, updateProfile } from "../core/player/profile";
import { breakNews } from "../social/mail/breakNews";
import { isResident, type Person } from "../social/people/people";
import { pushAround } from "../world/sharedMaps";
import { allGuilds, enrol, type Guild, guildChanged, guildOf, levelOf, strike } from "./guilds";
import { sendGuild, sendGuildList, tellMembers } from "./info";
import { tellNews } from "./news";

/** Refuses the request with the words of a result, and `show`s anew what somebody else has changed. */
export const refuseWith = (result: number, show?: (player: Player) => void): never =>
  refuse(`guild result ${result}`, GuildPush.result, result, show);

/** Another officer may have been quicker than the player, who then hears of it and sees the guild anew. */
export function ensureCurrent(isStillSo: boolean): void {
  if (!isStillSo) refuseWith(GuildResult.Outdated);
}

/** Refuses a player who is in a guild, or has just left one. */
export function ensureFree(player: Player): void {
  if (guildOf(player)) refuseWith(GuildResult.HasGuild);
  if (cooldownEnd(profileOf(player).fpjt) >= player.second) refuseWith(GuildResult.Cooldown);
}

export const isFull = (guild: Guild): boolean => Object.keys(guild.members).length >= memberLimit(levelOf(guild));

export function apply(guild: Guild, person: Person): void {
  if (guild.applicants.includes(person.id)) refuseWith(GuildResult.AlreadyApplied);
  if (isFull(guild) || guild.applicants.length >= MOST_APPLICANTS) refuseWith(GuildResult.Full, sendGuildList);
  guild.applicants.push(person.id);
  tellMembers(person.world, guild);
}

/** Takes the person in, and ends all that person's applications. */
export function admit(guild: Guild, person: Person): void {
  const { world, name } = person;
  enrol(guild, person);
  tellNews(world, guild, GuildNews.Joined, name);
  settle(guild, person);
  breakNews(person, { key: "guild_admitted", args: [guild.name] }, "tip");
}

/** The applicant can look for another guild, or ask again. */
export function decline(guild: Guild, person: Person): void {
  withdraw(person.world, guild, person.id);
  breakNews(person, { key: "guild_declined", args: [guild.name] }, "tip");
  if (!isResident(person) && person.online) person.beforeCommit(sendGuildList);
}

export function appointTo(guild: Guild, person: Person, position: number): void {
  const { world, id, name } = person;
  found(guild.members[id], "no member").pd = position;
  tellNews(world, guild, GuildNews.Appointed + position, name);
  tellMembers(world, guild);
  breakNews(person, { key: `guild_appointed_${position}`, args: [guild.name] }, "tip");
}

/** What follows for a person who has entered a guild. */
export function settle(guild: Guild, person: Person): void {
  const { world, id } = person;
  for (const other of allGuilds(world)) withdraw(world, other, id);
  tellMembers(world, guild);
  if (!isResident(person)) changeGuild(person, guild.id);
}

function withdraw(world: World, guild: Guild, applicant: number): void {
  if (!guild.applicants.includes(applicant)) return;
  guild.applicants = guild.applicants.filter((id) => id !== applicant);
  tellMembers(world, guild);
}

/** Ends a membership. The last member takes the guild along. */
export function part(guild: Guild, person: Person, news: number): void {
  const { world, name } = person;
  strike(guild, person);
  if (Object.keys(guild.members).length > 0) tellNews(world, guild, news, name);
  tellMembers(world, guild);
  if (!isResident(person)) changeGuild(person, 0);
}

/** The player's record and the figure on the map follow. */
function changeGuild(player: Player, familyid: number): void {
  updateProfile(player, { familyid });
  if (player.online) pushAround(player, MapPush.roleFigure, { id: player.id, familyid });
  player.beforeCommit(sendGuild);
  guildChanged.emit(player);
}
