/*
 * Gives each couple a chat room of its own and sends the history again when a marriage begins or
 * ends.
 */
import { defineServerFeature, type Player, when } from "@sandbox/server/runtime";
import { ChatType } from "@/social/chat/ChatType";
import { sendHistory } from "../social/chat/chat";
import type { ChatRoom } from "../social/chat/rooms";
import { coupleOf, marriageChanged, partnerOf, playersOf } from "./couples";

/**
 * The key holds the couple's id, so another marriage means another room. Singles have none.
 */
function coupleRoom(player: Player): ChatRoom | undefined {
  const couple = coupleOf(player);
  return (
    couple && {
      key: `couple ${couple.id}`,
      members: playersOf(player.world, couple),
      // Yields a list of one, or an empty one without a partner.
      company: () => [partnerOf(player) ?? []].flat(),
    }
  );
}

export default defineServerFeature({
  chatRooms: { [ChatType.CHANNEL_11]: coupleRoom },
  // With the room, the lines that are heard there change.
  listeners: [when(marriageChanged, (player) => player.beforeCommit(sendHistory))],
});
