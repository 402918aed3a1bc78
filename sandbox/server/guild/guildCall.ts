import { arg, ensure, found, on, type Player } from "@sandbox/server/runtime";
import { escapeMarkup } from "@/engine/text/markup";
import { GuildRequest } from "@/guild/model/protocol";
import { ChatType } from "@/social/chat/ChatType";
import { passGate } from "../social/chat/chat";
import { roomOf, sayIn } from "../social/chat/rooms";
import { senderOf } from "../social/chat/sender";

const CALL_LENGTH = 120;

/** The colour of a call, its underlining and its link to the place, as clients write them. */
const marksOf = (jump: number) =>
  new RegExp(`\\[(?:font%color=#[\\da-f]{6}|a%href=event:sk=${jump}|u|/(?:font|a|u))\\]`, "g");

/** The client has worded the call, with a link in a form that stands escaping. */
function callGuild(player: Player, jump: number, text: string): void {
  ensure(!/[[\]]/.test(text.replace(marksOf(jump), "")), "marks that no call has");
  passGate(player);
  const room = found(roomOf(player, ChatType.CHANNEL_13), "not in such a room");
  sayIn(player.world, room, { ...senderOf(player), op: ChatType.CHANNEL_13, text: escapeMarkup(text) });
}

/** Handles an operation that calls the player's guild to a fight or a place, to which the call may link. */
export const guildCall = (op: number, jump: number) =>
  on(GuildRequest.operate, [op, null, null, arg.line(CALL_LENGTH)], (player, _op, _1, _2, text) =>
    callGuild(player, jump, text),
  );
