/*
 * Keeps each player's blocked accounts as a record from id to 1. Blocking and unblocking both
 * check first, then change the record, send the whole list to the client and emit the event, so
 * listeners see the new state.
 */
import { arg, defineServerFeature, ensure, on, type Player, playerRecord, serverEvent } from "@sandbox/server/runtime";
import { ChatPush, ChatRequest } from "@/social/chat/protocol";
import { MOST_BLOCKED } from "@/social/chat/rules";
import { personById } from "../people/people";

/** Whom the player has blocked, by account id. */
export const blacklist = playerRecord("blacklist", (): Record<number, 1> => ({}));

/** The player has blocked somebody, or let somebody go again. */
export const blacklistChanged = serverEvent();

const sendBlacklist = (player: Player) => player.push(ChatPush.blacklist, blacklist.of(player));

export function block(player: Player, uid: number): void {
  ensure(uid !== player.id, "oneself");
  // Checked before the insertion, so the list can reach MOST_BLOCKED entries but not pass it.
  ensure(Object.keys(blacklist.of(player)).length < MOST_BLOCKED, "too many are blocked");
  // An id that belongs to nobody is refused here.
  blacklist.of(player)[personById(player.world, uid).id] = 1;
  sendBlacklist(player);
  blacklistChanged.emit(player);
}

function unblock(player: Player, uid: number): void {
  ensure(uid in blacklist.of(player), "not blocked");
  delete blacklist.of(player)[uid];
  sendBlacklist(player);
  blacklistChanged.emit(player);
}

export default defineServerFeature({
  requests: [on(ChatRequest.block, [arg.count], block), on(ChatRequest.unblock, [arg.count], unblock)],
  onLogin: sendBlacklist,
});
