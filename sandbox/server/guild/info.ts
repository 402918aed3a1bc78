import { defineServerFeature, Order, type Player, type World, when } from "@sandbox/server/runtime";
import { sumOf } from "@/core/utils/lists";
import {
  type Applicant,
  type GuildMember,
  GuildPush,
  type GuildRecord,
  type GuildSummary,
} from "@/guild/model/protocol";
import { renamed } from "../core/rename";
import { CARD_CHANGES } from "../social/people/cardChanges";
import { cardOf, type Person, personById } from "../social/people/people";
import {
  allGuilds,
  type Guild,
  guildOf,
  isOfficer,
  leaderOf,
  levelOf,
  membersOf,
  onlineMembers,
  positionIn,
} from "./guilds";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** What this feature adds to what everybody sees of a guild. */
    guildSummary?(world: World, guild: Guild): Partial<GuildSummary>;
    /** What this feature adds to the guild's record, as this member sees it. */
    guildInfo?(player: Player, guild: Guild): Partial<GuildRecord>;
  }
}

function memberRecord(person: Person, { members }: Guild): GuildMember {
  const { uid, name, sex, head, hfrm, svip, cap, on, offlinetime } = cardOf(person);
  const { pd = 0, activity = 0 } = members[uid] ?? {};
  return { uid, name, sex, head, hfrm, svip, cap, ol: on, offlinetime, pd, stfd: activity };
}

function applicantRecord(person: Person): Applicant {
  const { uid: au, name, sex, head, hfrm, svip, cap } = cardOf(person);
  return { au, name, sex, head, hfrm, svip, cap };
}

function summaryOf(player: Player, guild: Guild): GuildSummary {
  const { world } = player;
  const members = membersOf(world, guild).map(cardOf);
  const { name, svip } = cardOf(leaderOf(world, guild));
  const own: GuildSummary = {
    id: guild.id,
    n: guild.name,
    g: levelOf(guild),
    name,
    svip,
    swd: guild.built,
    members: members.length,
    cap: sumOf(members, ({ cap }) => cap),
    applied: guild.applicants.includes(player.id),
  };
  return Object.assign(
    own,
    ...world.features.having("guildSummary").map((feature) => feature.guildSummary(world, guild)),
  );
}

/** The guilds that the player can apply to. */
export function sendGuildList(player: Player): void {
  player.push(
    GuildPush.list,
    allGuilds(player.world).map((guild) => summaryOf(player, guild)),
  );
}

/** Tells the player all about the guild, or that there is none. */
export function sendGuild(player: Player): void {
  const guild = guildOf(player);
  player.push(GuildPush.info, guild ? recordFor(player, guild) : {});
  if (guild) sendApplicants(player, guild);
}

function recordFor(player: Player, guild: Guild): GuildRecord {
  const { world } = player;
  const { id, name: n, notice: fmb, built } = guild;
  const own: GuildRecord = {
    id,
    n,
    fmb,
    built,
    g: levelOf(guild),
    pd: positionIn(guild, player),
    name: leaderOf(world, guild).name,
    mlist: membersOf(world, guild).map((member) => memberRecord(member, guild)),
  };
  return Object.assign(own, ...world.features.having("guildInfo").map((feature) => feature.guildInfo(player, guild)));
}

/** Only the officers hear who wants to join. */
function sendApplicants(player: Player, guild: Guild): void {
  const ids = isOfficer(guild, player) ? guild.applicants : [];
  player.push(
    GuildPush.applicants,
    ids.map((id) => applicantRecord(personById(player.world, id))),
  );
}

/** Tells every member who is online, once a request however much of the guild has changed. */
export function tellMembers(world: World, guild: Guild): void {
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendGuild);
}

/** Shows all members how one of them is now, who also finds himself among them. */
function showMember(player: Player, changed: Partial<GuildMember> = {}): void {
  const guild = guildOf(player);
  if (!guild) {
    showApplicant(player);
    return;
  }
  const record = { ...memberRecord(player, guild), ...changed };
  for (const member of onlineMembers(player.world, guild)) member.push(GuildPush.members, [record]);
}

function showApplicant({ id, world }: Player): void {
  for (const guild of allGuilds(world).filter(({ applicants }) => applicants.includes(id))) {
    for (const member of onlineMembers(world, guild)) sendApplicants(member, guild);
  }
}

function showNewName(player: Player): void {
  const guild = guildOf(player);
  if (guild) tellMembers(player.world, guild);
}

export default defineServerFeature({
  order: Order.Early,
  onLogin(player) {
    sendGuild(player);
    showMember(player);
  },
  // Until the hooks have run, whoever leaves still counts as online.
  onLogout: (player) => showMember(player, { ol: 0 }),
  listeners: [
    when(renamed, showNewName),
    ...CARD_CHANGES.map((event) => when(event, (player) => player.beforeCommit(showMember))),
  ],
});
