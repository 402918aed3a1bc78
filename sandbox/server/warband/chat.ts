/*
 * Gives each war band a chat room, found through the player's current band, and sends the history
 * again when that band changes.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { sendHistory } from "../social/chat/chat";
import type { ChatRoom } from "../social/chat/rooms";
import { bandChanged, bandOf, membersOf, onlineMembers } from "./bands";

function bandRoom(player: Player): ChatRoom | undefined {
  const band = bandOf(player);
  return (
    band && {
      key: `war band ${band.id}`,
      members: onlineMembers(player.world, band),
      // Unlike the members online, this includes residents and absent players, listed when asked
      // for.
      company: () => membersOf(player.world, band),
    }
  );
}

export default defineServerFeature({
  chatRooms: { [ChatType.CHANNEL_17]: bandRoom },
  // With the room, the lines that are heard there change.
  listeners: [when(bandChanged, (player) => player.beforeCommit(sendHistory))],
});
