import { found, type Player, serverEvent, type World, worldCollection, worldRecord } from "@sandbox/server/runtime";
import { holdsPosition, Position } from "@/guild/model/positions";
import { levelForBuilt } from "@/guild/model/rules";
import { refuseWithTip } from "../core/notices";
import { groupRecords } from "../social/groups";
import { type Person, personById } from "../social/people/people";

export interface Membership {
  /** The position. */
  pd: number;
  /** What the member has done for the guild. */
  activity: number;
}

export interface Guild {
  id: number;
  name: string;
  notice: string;
  /** What the members have built up, from which the level follows. */
  built: number;
  members: Record<number, Membership>;
  /** Those who want to join, the earliest first. */
  applicants: number[];
}

const guilds = worldCollection<Guild>("guilds");
/** The guild of everybody who is in one, by the person's id. */
const memberships = worldRecord("guildMemberships", (): Record<number, number> => ({}));

/** Those that have dissolved of late, as a fight that they took part in still names them. */
const dissolved = worldRecord("dissolvedGuilds", () => ({ latest: [] as Pick<Guild, "id" | "name">[] }));
const MOST_DISSOLVED = 20;

const records = groupRecords<Guild>();

/** The player has joined a guild, or is in none any more. */
export const guildChanged = serverEvent();
/** The player has applied to a guild. */
export const appliedTo = serverEvent<[guild: Guild]>();
/** The player has founded a guild, or has made room in one for somebody or for another applicant. */
export const roomMade = serverEvent<[guild: Guild]>();

export const allGuilds = (world: World): Guild[] => guilds.all(world);

export const findGuild = (world: World, id: number): Guild | undefined => guilds.get(world, id);

/** The id of a player's or a resident's guild, for whoever need not know more of it. */
export const guildIdOf = ({ id, world }: Person): number | undefined => memberships.peek(world)[id];

export function guildOf(person: Person): Guild | undefined {
  const id = guildIdOf(person);
  return id === undefined ? undefined : findGuild(person.world, id);
}

/** Also of a guild that has dissolved in the middle of a fight. */
export const nameOfGuild = (world: World, id: number): string =>
  (findGuild(world, id) ?? dissolved.of(world).latest.find((guild) => guild.id === id))?.name ?? "";

export const levelOf = ({ built }: Guild): number => levelForBuilt(built);

export const positionIn = ({ members }: Guild, { id }: Person): number | undefined => members[id]?.pd;

/** The leader, the deputies and the elders. */
export const isOfficer = (guild: Guild, person: Person): boolean =>
  holdsPosition(positionIn(guild, person), Position.Elder);

/** Whoever the guild consists of, the higher positions first. */
export function membersOf(world: World, { members }: Guild): Person[] {
  const ids = Object.keys(members).map(Number);
  return ids.sort((a, b) => (members[a]?.pd ?? 0) - (members[b]?.pd ?? 0)).map((id) => personById(world, id));
}

export function leaderOf(world: World, { id, members }: Guild): Person {
  const leader = Object.keys(members).find((uid) => members[Number(uid)]?.pd === Position.Leader);
  return personById(world, Number(found(leader, `guild ${id} has no leader`)));
}

export function onlineMembers(world: World, { members }: Guild): Player[] {
  return world.onlinePlayers().filter(({ id }) => id in members);
}

/** The player's guild. Without one, or below that position there, the request is refused with a tip. */
export function ensurePosition(player: Player, lowest: number = Position.Member): Guild {
  const guild = guildOf(player) ?? refuseWithTip("family103");
  if (!holdsPosition(positionIn(guild, player), lowest)) refuseWithTip("family37");
  return guild;
}

/**
 * One record for each guild, which ends with the guild. It is changed in place, like a player's.
 * `owed` says what a member who leaves has earned by it, or that it is `nothing`.
 */
export const guildRecord = records.record;

/** The same for what is earned by a score, or by a record that is no guild's. */
export const guildOwes = records.owes;

export function createGuild(world: World, name: string, leader: Person): Guild {
  const id = guilds.nextId(world);
  const guild: Guild = { id, name, notice: "", built: 0, members: {}, applicants: [] };
  guilds.set(world, id, guild);
  enrol(guild, leader, Position.Leader);
  return guild;
}

/** Only the list: `membership.ts` does what else belongs to it. */
export function enrol(guild: Guild, { id, world }: Person, pd: number = Position.Member): void {
  guild.members[id] = { pd, activity: 0 };
  memberships.of(world)[id] = guild.id;
}

export function strike(guild: Guild, person: Person): void {
  const { id, world } = person;
  records.payLeaver(person);
  delete guild.members[id];
  delete memberships.of(world)[id];
  if (Object.keys(guild.members).length > 0) return;
  const former = dissolved.of(world);
  former.latest = [...former.latest, { id: guild.id, name: guild.name }].slice(-MOST_DISSOLVED);
  guilds.delete(world, guild.id);
  records.end(world, guild);
}
