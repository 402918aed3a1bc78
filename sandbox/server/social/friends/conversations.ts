import { type Player, playerRecord } from "@sandbox/server/runtime";
import { FriendPush, type PrivateLine, type WindowRecord } from "@/social/friends/protocol";
import { LINES_MOST, WINDOWS_MOST } from "@/social/friends/rules";
import { senderOf } from "../chat/sender";
import { type Person, personById } from "../people/people";

type Conversation = Omit<WindowRecord, "cvo" | "own"> & { lines: PrivateLine[] };

/** By partner. Each side keeps its own, so one may close or lose what the other still has. */
export const conversations = playerRecord("privateChat", (): Record<number, Conversation> => ({}));

export function windowOf(player: Player, { lines: _lines, ...window }: Conversation): WindowRecord {
  return { ...window, cvo: senderOf(personById(player.world, window.uid)), own: senderOf(player) };
}

/** The conversation with a partner; a new one takes the place of the longest silent. */
export function openConversation(player: Player, partner: Person): Conversation {
  const all = conversations.of(player);
  const held = all[partner.id];
  if (held) return Object.assign(held, { close: 0 });
  const oldest = Object.values(all).sort((a, b) => a.t - b.t)[0];
  if (oldest && Object.keys(all).length >= WINDOWS_MOST) delete all[oldest.uid];
  const opened: Conversation = { uid: partner.id, read: 1, close: 0, t: player.now, lines: [] };
  all[partner.id] = opened;
  return opened;
}

/** Puts a line into one side's conversation, whether or not that player is online. */
export function deliver(player: Player, partner: Person, speaker: Person, text: string): void {
  const conversation = openConversation(player, partner);
  const line = { uid: speaker.id, text, rtime: player.now };
  conversation.lines = [...conversation.lines, line].slice(-LINES_MOST);
  conversation.t = player.now;
  conversation.read = speaker.id === player.id ? 1 : 0;
  player.push(FriendPush.line, { window: windowOf(player, conversation), line });
}
