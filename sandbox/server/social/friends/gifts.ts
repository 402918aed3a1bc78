/*
 * Lets a player send friends a limited number of gifts a day, each of which brings favor and a
 * bonus to both sides. Another player receives the gift at once, while a resident gives one back
 * later through a timer. Residents may also give first at the start of a day, through the same
 * timer. Every gift that arrives goes through `receive`.
 */
import {
  arg,
  dailyRecord,
  dayOf,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  on,
  type Player,
  playerRecord,
  playerTimer,
} from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { StaticData } from "@/core/config/StaticData";
import { GoodsReason } from "@/core/goods/protocol";
import { FriendPush, FriendRequest, type GiftReceived } from "@/social/friends/protocol";
import { GIFTS_A_DAY, type GiftRow, giftOf } from "@/social/friends/rules";
import { countActivity } from "../../activity/activities";
import { charge, give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { profileOf, updateProfile } from "../../core/player/profile";
import { giveOrMail } from "../mail/mail";
import { isResident, type Person, personById, residents } from "../people/people";
import type { Resident } from "../people/Resident";
import { circle, hasFriend, isFriendOf } from "./circle";
import { sendFriends } from "./friends";
import { whenNextOnline } from "./residentAnswers";

const REMEMBERED = 30;
const VETERAN_GIFTS = 20;
const RETURN = { soonest: 2 * MINUTE, latest: 40 * MINUTE };

/** How likely a friend gives on any day without having got anything. */
const GENEROSITY = 1 / 8;

const received = playerRecord("friendGifts", () => ({ gifts: [] as GiftReceived[] }));
const today = dailyRecord("friendGiftsSent", () => ({ count: 0 }));

const sendReceived = (player: Player) => player.push(FriendPush.gifts, received.of(player).gifts);
function sendCount(player: Player): void {
  const fgc = today.of(player).count;
  // Runs at login, on a new day and after each gift, so the profile is touched only if the number
  // differs.
  if (profileOf(player).fgc !== fgc) updateProfile(player, { fgc });
}

/**
 * A row holds the gift's id, the number of items it costs and the favor it adds, then the id and
 * count of the bonus.
 */
const bonusOf = ([, , , tid, count]: GiftRow) => [{ tid, count }];

function addFavor(player: Player, uid: number, favor: number): void {
  // Favor is kept on each side separately; between two players, `send` raises the sender's and
  // `receive` the other's.
  const { favor: all } = circle.of(player);
  all[uid] = (all[uid] ?? 0) + favor;
  player.beforeCommit(sendFriends);
}

function receive(player: Player, giver: Person, gift: GiftRow): void {
  const { id: uid, name } = giver;
  const record = received.of(player);
  // Newest first and cut to length: with 30 gifts remembered, the next one pushes out the oldest.
  record.gifts = [{ uid, name, tid: gift[0], time: player.second }, ...record.gifts].slice(0, REMEMBERED);
  addFavor(player, uid, gift[2]);
  giveOrMail(player, bonusOf(gift), GoodsReason.Drop);
  sendReceived(player);
}

/**
 * The timer's key is the resident's id as text, hence the conversion.
 */
const returned = playerTimer("giftsReturned", (player, uid) => {
  const resident = personById(player.world, Number(uid));
  if (!isResident(resident)) return;
  const gift = resident.chance(`gift ${player.now}`).pick(StaticData.FRIEND_GIFTS);
  if (gift) receive(player, resident, gift);
});

function returnLater(player: Player, resident: Resident): void {
  const delay = resident.chance(`returns ${player.now}`).between(RETURN.soonest, RETURN.latest);
  // The delay comes first and the wait for the resident second: a gift due in 10 minutes is timed
  // from that moment, not from now.
  returned.set(player, whenNextOnline(resident, player.now + delay), resident.id);
}

/** On some days one of the player's friends among the residents gives first. */
function bePresented(player: Player): void {
  const day = dayOf(player.now);
  const friends = residents(player.world).filter(({ id }) => hasFriend(player, id));
  // The draw depends on resident, player and day, so asking again the same day gives the same
  // result. `find` stops at the first success, which limits this to one giver a day.
  const giver = friends.find((each) => each.chance(`gives ${player.id} ${day}`).next() < GENEROSITY);
  // A giver who has not returned the friendship gives nothing, and nobody else steps in that day.
  if (giver && isFriendOf(giver, player)) returnLater(player, giver);
}

function send(player: Player, uid: number, tid: number): void {
  ensure(hasFriend(player, uid), "no friend");
  const gift = found(giftOf(tid), "no gift");
  const sent = today.of(player);
  // Checked before anything is charged. The count rises only further down, so a count equal to
  // GIFTS_A_DAY means that the allowance is used up.
  if (sent.count >= GIFTS_A_DAY) refuseWithTip("friend_gifts_used");
  charge(player, [{ tid, count: gift[1] }], GoodsReason.Upgrade);
  give(player, bonusOf(gift), GoodsReason.Drop);
  sent.count++;
  sendCount(player);
  addFavor(player, uid, gift[2]);
  countActivity(player, ActivityType.HolidayGift, 1);

  const friend = personById(player.world, uid);
  if (isResident(friend)) returnLater(player, friend);
  else receive(friend, player, gift);
}

export default defineServerFeature({
  timers: [returned],
  requests: [on(FriendRequest.gift, [arg.count, arg.count], send)],
  seedVeteran(player) {
    // The first resident is also among the friends that the friend list's own seeding adds.
    const [gift] = StaticData.FRIEND_GIFTS;
    const [friend] = residents(player.world);
    if (gift && friend) receive(player, friend, gift);
    const stock = StaticData.FRIEND_GIFTS.map(([tid]) => ({ tid, count: VETERAN_GIFTS }));
    give(player, stock, GoodsReason.Quiet);
  },
  onLogin(player) {
    sendReceived(player);
    sendCount(player);
  },
  onNewDay(player) {
    // The daily count starts again from 0, and this carries the 0 into the profile of a player who
    // stays online past the change of day.
    sendCount(player);
    bePresented(player);
  },
});
