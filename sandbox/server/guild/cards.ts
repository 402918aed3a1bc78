import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { GUILD_LEVEL_CONDITION } from "@/guild/model/rules";
import { ChatType } from "@/social/chat/ChatType";
import { sendHistory } from "../social/chat/chat";
import type { ChatRoom } from "../social/chat/rooms";
import { guildChanged, guildOf, levelOf, membersOf, onlineMembers, positionIn } from "./guilds";

function guildRoom(player: Player): ChatRoom | undefined {
  const guild = guildOf(player);
  return (
    guild && {
      key: `guild ${guild.id}`,
      members: onlineMembers(player.world, guild),
      company: () => membersOf(player.world, guild),
    }
  );
}

/** The guild as the rest of the world knows it: on cards, in the chat and in conditions. */
export default defineServerFeature({
  personCard(person) {
    const guild = guildOf(person);
    return guild ? { familyn: guild.name, familyid: guild.id, pd: positionIn(guild, person) } : {};
  },
  // An empty name, as a client keeps what is not told anew.
  profile: (person) => ({ familyn: guildOf(person)?.name ?? "" }),
  chatRooms: { [ChatType.CHANNEL_13]: guildRoom },
  conditions: {
    [GUILD_LEVEL_CONDITION](player) {
      const guild = guildOf(player);
      return guild ? levelOf(guild) : 0;
    },
  },
  // With the room, the lines that are heard there change.
  listeners: [when(guildChanged, (player) => player.beforeCommit(sendHistory))],
});
