import { defineServerFeature, MINUTE, type Player } from "@sandbox/server/runtime";
import { GUILD_SWITCH, RECRUITS } from "@/guild/model/rules";
import { ChatType } from "@/social/chat/ChatType";
import type { ChatLine } from "@/social/chat/protocol";
import { isOpen } from "../core/switches";
import { momentsBetween } from "../social/chat/moments";
import { senderOf } from "../social/chat/sender";
import { isResident } from "../social/people/people";
import { allGuilds, guildOf, membersOf } from "./guilds";
import { isFull } from "./membership";

/** One guild looks for members in each of these. */
const SLOT = 8 * MINUTE;

/** Only players without a guild hear it, from the highest of its members who is there. */
function callsForMembers(player: Player, after: number, until: number): ChatLine[] {
  const { world } = player;
  if (!isOpen(player, GUILD_SWITCH) || guildOf(player)) return [];
  return momentsBetween(after, until, SLOT).flatMap(({ rtime, chance }) => {
    // Most seconds have no such moment, and need not look at every guild.
    const guild = chance.pick(allGuilds(world).filter((guild) => !isFull(guild)));
    const speaker = guild && membersOf(world, guild).find((person) => isResident(person) && person.isOnlineAt(rtime));
    if (!speaker) return [];
    return [{ ...senderOf(speaker), op: ChatType.CHANNEL_2, item: { jt: RECRUITS, name: guild.name }, rtime }];
  });
}

export default defineServerFeature({ chatter: callsForMembers });
