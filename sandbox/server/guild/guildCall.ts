import { arg, found, on, type Player } from "@sandbox/server/runtime";
import { escapeMarkup } from "@/engine/text/markup";
import { GuildRequest } from "@/guild/model/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { passGate } from "../social/chat/chat";
import { roomOf, sayIn } from "../social/chat/rooms";
import { senderOf } from "../social/chat/sender";

const CALL_LENGTH = 120;

/** The client has worded the call, with a link in a form that stands escaping. */
function callGuild(player: Player, text: string): void {
  passGate(player);
  const room = found(roomOf(player, ChatType.CHANNEL_13), "not in such a room");
  sayIn(player.world, room, { ...senderOf(player), op: ChatType.CHANNEL_13, text: escapeMarkup(text) });
}

/** Handles an operation that calls the player's guild to a fight or a place. */
export const guildCall = (op: number) =>
  on(GuildRequest.operate, [op, null, null, arg.text(CALL_LENGTH)], (player, _op, _1, _2, text) =>
    callGuild(player, text),
  );
