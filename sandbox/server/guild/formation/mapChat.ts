/*
 * Lets players talk with those around them on a map, where the first feature with an entry for the
 * map's scene type decides who hears.
 */
import { arg, defineServerFeature, on, type Player } from "@sandbox/server/runtime";
import { MapChatRequest, MOST_EMOTICONS } from "@/guild/formation/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { emoticonCode, readEmoticons } from "@/social/chat/emoticonCodes";
import { MAX_LINE_LENGTH } from "@/social/chat/rules";
import { refuseWithTip } from "../../core/notices";
import { speak } from "../../social/chat/chat";
import type { ChatRoom } from "../../social/chat/rooms";
import { mapOf } from "../../world/maps";

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By scene type, who hears a player there. */
    mapChats?: Readonly<Record<number, (player: Player) => ChatRoom | undefined>>;
  }
}

/**
 * Leaves room for a line of nothing but emoticons: the greatest number of them, each with a code
 * for a five-digit id.
 */
const LONGEST = MOST_EMOTICONS * emoticonCode(99_999).length;

function roomAround(player: Player): ChatRoom | undefined {
  // Without a map the type is 0; if no feature has an entry for the type, there is no room.
  const type = mapOf(player)?.type ?? 0;
  const owner = player.world.features.having("mapChats").find(({ mapChats }) => mapChats[type]);
  return owner?.mapChats[type]?.(player);
}

/** The talk on the maps of guilds' battles. */
export default defineServerFeature({
  chatRooms: { [ChatType.CHANNEL_14]: roomAround },
  requests: [
    on(MapChatRequest.say, [ChatType.CHANNEL_14, null, null, arg.line(LONGEST)], (player, channel, _a, _b, text) => {
      // `LONGEST` admits more than the usual limit for the sake of emoticon codes, so a long line
      // without any is turned away here.
      if (text.length > MAX_LINE_LENGTH && readEmoticons(text).length === 0) refuseWithTip("familywar33");
      speak(player, channel, text);
    }),
  ],
});
