/*
 * Carries private lines between a player and one other person, who may be a resident. Each player
 * holds his own side of a conversation under the other's id, so a line is delivered to the
 * speaker's side and, if the partner is a player who has not blocked him, a second time to the
 * partner's. Marking as read, opening and closing work on the side of the player who asks. All
 * windows go out with their lines at login, and again to online partners when a name or portrait
 * changes.
 */
import { arg, defineServerFeature, ensure, found, on, type Player, refuse, when } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { CHAT_GATES, passesChatGate } from "@/core/switches/chatGateRules";
import { MAX_LINE_LENGTH } from "@/social/chat/rules";
import { FriendPush, FriendRequest, PrivateChat } from "@/social/friends/protocol";
import { profileOf } from "../../core/player/profile";
import { renamed } from "../../core/rename";
import { isOpen } from "../../core/switches";
import { portraitChanged } from "../../role/portraits";
import { blacklist } from "../chat/blacklist";
import { noteLine, passGate } from "../chat/chat";
import { findPerson, isResident, personById } from "../people/people";
import { conversations, deliver, openConversation, windowOf } from "./conversations";
import { answerLater } from "./residentAnswers";

/** The kind of operate result that ends a conversation with nobody. */
const NO_PARTNER = 20;

function say(player: Player, uid: number, text: string): void {
  ensure(uid !== player.id, "oneself");
  passGate(player, text);
  const { svip, chapter } = profileOf(player);
  const speaker = { svip, chapter, isOpen: (id: number) => isOpen(player, id) };
  ensure(passesChatGate(CHAT_GATES.couple, speaker), "private lines are not open to the player");
  ensure(text.trim(), "an empty line");

  const partner = personById(player.world, uid);
  deliver(player, partner, player, text);
  noteLine(player);
  // A resident gets no copy of the line; he answers later by a timer. A player who has blocked the
  // speaker gets none either, but the speaker has his own copy by now and is not told of the
  // difference.
  if (isResident(partner)) answerLater(player, partner);
  else if (!(player.id in blacklist.of(partner))) deliver(partner, player, player, text);
}

function markRead(player: Player, uid: number): void {
  found(conversations.of(player)[uid], "no such conversation").read = 1;
}

function open(player: Player, uid: number): void {
  ensure(uid !== player.id, "oneself");
  // A game master types the id.
  const partner = findPerson(player.world, uid);
  // Refusing does not return, so below this line there is a partner to open the conversation with.
  if (!partner) refuse("no such player", CommonPush.operateResult, { c: NO_PARTNER, r: 2, userId: uid });
  player.push(FriendPush.window, windowOf(player, openConversation(player, partner)));
}

function close(player: Player, uid: number): void {
  const conversation = found(conversations.of(player)[uid], "no such conversation");
  // Closing counts as reading too. The conversation stays in the record with its lines.
  Object.assign(conversation, { close: 1, read: 1 });
  player.push(FriendPush.window, windowOf(player, conversation));
}

function sendWindows(player: Player): void {
  const all = Object.values(conversations.of(player));
  const windows = all.map((conversation) => ({ ...windowOf(player, conversation), lines: conversation.lines }));
  player.push(FriendPush.windows, windows);
}

/** The partners see the player's new name or head over the conversation. */
function tellPartners({ id, world }: Player): void {
  // Partners who are away can be passed over, as their next login sends them the windows anyway.
  for (const partner of world.onlinePlayers()) {
    if (id in conversations.of(partner)) partner.beforeCommit(sendWindows);
  }
}

export default defineServerFeature({
  requests: [
    on(
      FriendRequest.chat,
      [PrivateChat.Say, arg.count, 0, arg.line(MAX_LINE_LENGTH)],
      (player, _action, uid, _, text) => say(player, uid, text),
    ),
    on(FriendRequest.chat, [PrivateChat.Read, arg.count], (player, _action, uid) => markRead(player, uid)),
    on(FriendRequest.chat, [PrivateChat.Open, arg.count, 0], (player, _action, uid) => open(player, uid)),
    on(FriendRequest.chat, [PrivateChat.Close, arg.count], (player, _action, uid) => close(player, uid)),
  ],
  onLogin: sendWindows,
  listeners: [renamed, portraitChanged].map((event) => when(event, tellPartners)),
  linesTakenBack(world, uid) {
    // Conversations are keyed by partner, so this finds the side that others hold with the person.
    // Their own lines stay, and so do his copies, which lie under his partners' ids.
    for (const player of world.allPlayers()) {
      const conversation = conversations.of(player)[uid];
      if (conversation) conversation.lines = conversation.lines.filter((line) => line.uid !== uid);
    }
  },
});
