import { defineServerFeature, type Player, type World, when } from "@sandbox/server/runtime";
import { ChatPush } from "@/social/chat/protocol";
import type { FamilyLogEntry } from "@/social/chat/text/familyLogText";
import { nothing } from "../social/groups";
import { type Guild, guildChanged, guildOf, guildRecord, onlineMembers } from "./guilds";

/** What the log above the guild's chat tells of; the text is "chatfamilyitem" and the number. */
export const GuildNews = {
  Founded: 1,
  Joined: 2,
  Left: 3,
  Removed: 4,
  HandedOver: 5,
  Renamed: 6,
  Donated: 7,
  LevelReached: 8,
  /** Plus the position. */
  Appointed: 10,
} as const;

const REMEMBERED = 20;

const log = guildRecord("guildLog", nothing, () => ({ entries: [] as FamilyLogEntry[] }));

export function tellNews(world: World, guild: Guild, news: number, ...params: (string | number)[]): void {
  const record = log.of(world, guild);
  record.entries = [{ jt: news, params }, ...record.entries].slice(0, REMEMBERED);
  for (const member of onlineMembers(world, guild)) member.beforeCommit(sendLog);
}

function sendLog(player: Player): void {
  const guild = guildOf(player);
  player.push(ChatPush.familyLog, guild ? log.of(player.world, guild).entries : []);
}

export default defineServerFeature({
  onLogin: sendLog,
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendLog))],
});
