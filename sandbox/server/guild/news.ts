/*
 * Keeps a short log of news for each guild and sends the whole of it, newest first, to a member at
 * login, after a change of guild and whenever something is told.
 */
import { defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import { ChatPush } from "@/social/chat/protocol";
import type { FamilyLogEntry } from "@/social/chat/text/familyLogText";
import { nothing } from "../social/groups";
import { type Guild, guildChanged, guildOf, guildRecord, onlineMembers } from "./guilds";

const REMEMBERED = 20;

const log = guildRecord("guildLog", nothing, () => ({ entries: [] as FamilyLogEntry[] }));

export function tellNews(world: World, guild: Guild, news: number, ...params: (string | number)[]): void {
  const record = log.of(world, guild);
  // A new array takes the place of the old one. With 20 entries held, a new one drops the oldest.
  record.entries = [{ jt: news, params }, ...record.entries].slice(0, REMEMBERED);
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendLog);
}

function sendLog(player: Player): void {
  const guild = guildOf(player);
  // A player without a guild gets an empty list.
  player.push(ChatPush.familyLog, guild ? log.of(player.world, guild).entries : []);
}

export default defineServerFeature({
  onLogin: sendLog,
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendLog))],
});
