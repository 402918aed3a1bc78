/*
 * Keeps the player's friend list and pushes the lists the client shows: friends, recommendations,
 * attention and blacklist. Adding or removing someone changes the player's circle and then queues
 * fresh lists for the player and, if online, for the other person. Whether a resident likes a
 * player is worked out from the clock and not stored, so no event announces it; a check run every
 * second compares counts instead.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  MINUTE,
  on,
  type Player,
  sessionMemory,
  when,
} from "@sandbox/server/runtime";
import {
  FOUND_IN_CHAT,
  type FriendEntry,
  FriendList,
  FriendOption,
  FriendPush,
  FriendRequest,
} from "@/social/friends/protocol";
import { FRIENDS_MOST } from "@/social/friends/rules";
import { refuseWithTip } from "../../core/notices";
import { blacklist, blacklistChanged } from "../chat/blacklist";
import { allPeople, cardOf, findPerson, isResident, type Person, personById, residents } from "../people/people";
import { circle, hasFriend, isFriendOf } from "./circle";
import { deliver } from "./conversations";
import { recommendedTo } from "./recommendations";

function friendsOf(player: Player): FriendEntry[] {
  const { friends, favor } = circle.of(player);
  return Object.keys(friends).map((key) => {
    const person = personById(player.world, Number(key));
    // s1 is always 1, since these people come from the player's own list; s2 tells whether the
    // friendship is returned. Favor is 0 until a gift has passed between the two.
    return { ...cardOf(person), favor: favor[person.id] ?? 0, s1: 1, s2: isFriendOf(person, player) ? 1 : 0 };
  });
}

/** Those who have the player on their lists, unless the player has met, ignored or blocked them. */
function attentionOn(player: Player): Person[] {
  const { friends, ignored } = circle.of(player);
  const blocked = blacklist.of(player);
  const isNews = ({ id }: Person) => id !== player.id && !(id in friends) && !(id in ignored) && !(id in blocked);
  return allPeople(player.world).filter((person) => isNews(person) && isFriendOf(person, player));
}

const SENDERS: Record<FriendList, (player: Player) => void> = {
  [FriendList.Friends]: (player) => player.push(FriendPush.friends, friendsOf(player)),
  [FriendList.Recommended]: (player) => player.push(FriendPush.recommended, recommendedTo(player).map(cardOf)),
  [FriendList.Attention]: (player) => player.push(FriendPush.attention, attentionOn(player).map(cardOf)),
  [FriendList.Blacklist](player) {
    const people = Object.keys(blacklist.of(player)).map((uid) => personById(player.world, Number(uid)));
    player.push(FriendPush.blacklist, people.map(cardOf));
  },
};

export const sendFriends = SENDERS[FriendList.Friends];
const sendAttention = SENDERS[FriendList.Attention];

const countFans = (player: Player): number =>
  residents(player.world).filter((resident) => isFriendOf(resident, player)).length;
const lastLook = sessionMemory((player) => ({ time: player.now, fans: countFans(player) }));

/** Residents take to a player, or return a friendship, at any moment. */
function noticeFans(player: Player): void {
  // The first look of a session takes the present count as its baseline and pushes nothing, as
  // login has sent both lists.
  const look = lastLook.of(player);
  // Counting asks every resident, so it is done once a minute at most although the hook runs each
  // second.
  if (player.now - look.time < MINUTE) return;
  const fans = countFans(player);
  // Only a rise is news: from 3 fans to 5 both lists go out, while a fall merely lowers the
  // baseline.
  if (fans > look.fans) {
    sendFriends(player);
    sendAttention(player);
  }
  Object.assign(look, { time: player.now, fans });
}

function tellOther(player: Player, uid: number): void {
  const person = findPerson(player.world, uid);
  // Residents have no client to tell, and a player who is offline gets both lists at the next
  // login.
  if (!person || isResident(person) || !person.online) return;
  person.beforeCommit(sendFriends);
  person.beforeCommit(sendAttention);
}

function add(player: Player, uids: readonly number[]): void {
  const { friends, ignored } = circle.of(player);
  const blocked = blacklist.of(player);
  // The set drops repeated ids, and an existing friend is skipped so that the time of the first
  // adding stays; residents count their wait for returning a friendship from it.
  for (const uid of new Set(uids)) {
    ensure(uid !== player.id, "oneself");
    ensure(!(uid in blocked), "blocked");
    if (uid in friends) continue;
    friends[personById(player.world, uid).id] = player.now;
    // Together with `remove`, this keeps a person from being friend and ignored at once.
    delete ignored[uid];
    tellOther(player, uid);
  }
  // Counted after the whole batch, so addAll succeeds or is refused as one. A list of exactly
  // FRIENDS_MOST passes.
  if (Object.keys(friends).length > FRIENDS_MOST) refuseWithTip("friend18");
  player.beforeCommit(sendFriends);
  player.beforeCommit(sendAttention);
}

function remove(player: Player, uid: number): void {
  ensure(hasFriend(player, uid), "no friend");
  delete circle.of(player).friends[uid];
  // Without this mark, a former friend who still lists the player would turn up under attention
  // right away.
  circle.of(player).ignored[uid] = 1;
  tellOther(player, uid);
  player.beforeCommit(sendFriends);
}

function choose(player: Player, option: FriendOption, _foundOn: number, uid: number): void {
  if (option === FriendOption.Add) add(player, [uid]);
  else remove(player, uid);
}

function ignoreAll(player: Player): void {
  // The list is complete before the first mark is set, so marking people does not disturb the
  // loop.
  for (const { id } of attentionOn(player)) circle.of(player).ignored[id] = 1;
  sendAttention(player);
}

const listKinds = arg.oneOf(Object.values(FriendList));
const findingPlaces = arg.oneOf([...Object.values(FriendList), FOUND_IN_CHAT]);

const VETERAN_FRIENDS = 8;

export default defineServerFeature({
  seedVeteran(player) {
    const known = residents(player.world).slice(0, VETERAN_FRIENDS);
    add(
      player,
      known.map(({ id }) => id),
    );
    // The friend is both partner and speaker, so the conversation starts out unread.
    const [friend] = known;
    if (friend) deliver(player, friend, friend, "前辈，好久不见，近来可好？");
  },
  requests: [
    on(FriendRequest.list, [listKinds], (player, kind) => SENDERS[kind](player)),
    on(FriendRequest.option, [arg.oneOf(Object.values(FriendOption)), findingPlaces, arg.count], choose),
    on(FriendRequest.addAll, [arg.list(arg.count)], add),
    on(FriendRequest.ignoreAll, [], ignoreAll),
  ],
  onLogin(player) {
    sendFriends(player);
    sendAttention(player);
  },
  onSecond: noticeFans,
  listeners: [when(blacklistChanged, sendAttention)],
});
