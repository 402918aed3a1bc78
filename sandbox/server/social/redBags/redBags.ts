/*
 * Lets players see the open red bags, grab a share, and thank for it. Which bags are open, how
 * they are split and when residents come is worked out from the clock by the bags module; stored
 * here are the players' own grabs and their count for the day. Both kinds of grab are merged by
 * time, and a place in that order decides which share somebody gets. Requests look the bag up
 * among the open ones, change the stored grabs and push the result, while a check each second
 * tells players of bags that have newly come.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  ensure,
  found,
  on,
  type Player,
  sessionMemory,
  type World,
  worldCollection,
} from "@sandbox/server/runtime";
import { CommonRequest } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { ChatType, SpeakerKind } from "@/social/chat/ChatType";
import {
  type GrabRecord,
  GrabResult,
  RED_BAG_SWITCH,
  RED_BAG_UI_DATA,
  RedBagGoods,
  RedBagPush,
  type RedBagRecord,
  RedBagRequest,
} from "@/social/redBags/protocol";
import { canGrab } from "@/social/redBags/rules";
import { give } from "../../core/goods/inventory";
import { ensureOpen, isOpen } from "../../core/switches";
import { say } from "../chat/rooms";
import { senderOf } from "../chat/sender";
import { announce } from "../notice/notice";
import { cardOf, isResident, type Person, personById } from "../people/people";
import { bagsAt, type RedBag, rivalsFor, SHARES } from "./bags";
import { occasions } from "./occasions";

/**
 * One place in the queue for a bag. The size of the share isn't kept, as it follows from the
 * position; `thanks` is the number of the chosen wording, 0 while there is none.
 */
interface Grab {
  uid: number;
  time: number;
  thanks: number;
}

/** What players took, by bag; the residents' shares follow from the clock. */
const taken = worldCollection<{ grabs: Grab[] }>("redBagGrabs");
const today = dailyRecord("redBagsToday", () => ({ grabbed: 0 }));
/**
 * Up to when this session has been told of new bags.
 */
const seen = sessionMemory((player) => ({ until: player.now }));

const playersGrabs = (player: Player, { id }: RedBag): Grab[] => taken.get(player.world, id)?.grabs ?? [];

/** Everybody who has a share, in order. A resident who comes when all are gone has none. */
function grabsOf(player: Player, bag: RedBag): Grab[] {
  // The rivals are drawn from a generator seeded with the bag's id, so each call can work them out
  // again instead of storing them.
  const rivals = rivalsFor(player.world, bag).map(({ resident, time, thanks }) => ({ uid: resident.id, time, thanks }));
  // Late rivals are cut off by the clock first and by the number of shares last. The slice has to
  // follow the sort: with 9 rivals and 5 players, the last two of the 14 get nothing, whoever they
  // are.
  return [...playersGrabs(player, bag), ...rivals]
    .filter(({ time }) => time <= player.now)
    .sort((a, b) => a.time - b.time)
    .slice(0, SHARES);
}

function recordFor(player: Player, bag: RedBag): RedBagRecord {
  // `givers` is a getter that searches anew at each access, so it is read once here.
  const { id, occasion, givers, end } = bag;
  const [giver, partner] = givers;
  const grabs = grabsOf(player, bag);
  // A bag without a giver has an empty name and leaves the rest of the card undefined.
  const { name, sex, head, hfrm, vip, svip, relife, apid } = giver ? cardOf(giver) : { name: "" };
  return {
    id,
    type: occasions[occasion].type,
    iid: RedBagGoods[occasion],
    uid: giver?.id ?? 0,
    name,
    pname: partner?.name,
    sex,
    head,
    hfrm,
    vip,
    svip,
    relife,
    apid,
    r: grabs.some(({ uid }) => uid === player.id) ? GrabResult.Got : GrabResult.None,
    left: SHARES - grabs.length,
    all: SHARES,
    end: Math.floor(end / 1000),
  };
}

/**
 * Without `bags`, everything that is open is sent; otherwise just the bags that are new or have
 * changed.
 */
function sendList(player: Player, bags = bagsAt(player.world, player.now)): void {
  const list = Object.fromEntries(bags.map((bag) => [bag.id, recordFor(player, bag)]));
  player.push(RedBagPush.list, { rc: today.of(player).grabbed, redpkg_list: list });
}

/**
 * Searches the open bags alone, so a bag that has run out can be neither opened nor thanked for.
 */
function bagById(player: Player, id: number): RedBag {
  return found(
    bagsAt(player.world, player.now).find((bag) => bag.id === id),
    "no such red bag",
  );
}

function forgetClosedBags(world: World): void {
  // The store's keys are strings. Compared with numeric ids none would match, and the grabs of
  // open bags would be deleted as well.
  const openKeys = new Set(bagsAt(world, world.now).map(({ id }) => String(id)));
  for (const key of taken.keys(world)) if (!openKeys.has(key)) taken.delete(world, key);
}

function open(player: Player, id: number): void {
  ensureOpen(player, RED_BAG_SWITCH);
  const bag = bagById(player, id);
  const record = recordFor(player, bag);
  if (canGrab(record, today.of(player).grabbed, player.second)) {
    // Must be read before the grab is stored, as that would lengthen the list. With three grabs so
    // far, the player is fourth and gets `shares[3]`.
    const share = bag.shares[grabsOf(player, bag).length] ?? 0;
    const grabs = [...playersGrabs(player, bag), { uid: player.id, time: player.now, thanks: 0 }];
    taken.set(player.world, id, { grabs });
    forgetClosedBags(player.world);
    today.of(player).grabbed++;
    give(player, [{ tid: Currency.lingyu, count: share }], GoodsReason.Quiet);
    tellOfShare(player, bag, share);
    // Comes after the day's count has gone up, since the list carries that count.
    sendList(player, [bag]);
    sendOpened(player, bag, GrabResult.Got);
  } else {
    // Whoever has a share sees it again. Otherwise an empty bag is `TooLate`, and one with shares
    // left, refused for another reason, is `None`. This relies on `None` being falsy.
    sendOpened(player, bag, record.r || (record.left > 0 ? GrabResult.None : GrabResult.TooLate));
  }
}

/** A banner for what is rare. Residents marry every day, and whoever gives a bag has a celebration of their own. */
function tellOfBag(player: Player, { occasion, givers }: RedBag): void {
  const news = occasions[occasion].news?.(...givers.map(({ name }) => name));
  // A festival bag has no givers and is rare; a wedding bag is rare if a player is among the
  // couple, but not if both are residents.
  const isRare = givers.length === 0 || givers.some((giver) => !isResident(giver));
  const isOwn = givers.some(({ id }) => id === player.id);
  if (news && isRare && !isOwn && isOpen(player, RED_BAG_SWITCH)) announce([player], news);
}

function tellOfShare(player: Player, { givers: [giver] }: RedBag, count: number): void {
  say(player.world, {
    ...senderOf(player),
    op: ChatType.CHANNEL_2,
    urt: SpeakerKind.RedBagNotice,
    text: giver ? "[name]抢到[name1]的红包，喜得[count][gid]！" : "[name]抢到天降红包，喜得[count][gid]！",
    name1: giver?.name,
    gid: Currency.lingyu,
    count,
  });
}

function sendOpened(player: Player, bag: RedBag, r: number): void {
  // Grabs come in the order of the shares, so the index of one finds the other.
  const grabs = grabsOf(player, bag).map((grab, index) =>
    grabRecord(personById(player.world, grab.uid), bag.shares[index] ?? 0, grab.thanks),
  );
  player.push(RedBagPush.opened, { id: bag.id, r, left: SHARES - grabs.length, all: SHARES, grabs });
}

function grabRecord(person: Person, count: number, thanks: number): GrabRecord {
  const { uid: playerId, name, sex, head, hfrm, vip, svip, relife } = cardOf(person);
  return { playerId, name, sex, head, hfrm, vip, svip, relife, iid: Currency.lingyu, count, thanks };
}

/**
 * Looks through the players' stored grabs alone, and answers just the one who thanks; others see
 * the words when they next open the bag.
 */
function thank(player: Player, id: number, thanks: number): void {
  const bag = bagById(player, id);
  const grabs = playersGrabs(player, bag);
  const own = found(
    grabs.find(({ uid }) => uid === player.id),
    "no share of it",
  );
  ensure(own.thanks === 0, "thanked already");
  // Wordings are counted from 1, as 0 means not thanked yet. With three of them, 3 is the last
  // allowed.
  ensure(thanks <= TemplateManager.getConfigText("RED_BAG_RANDOM_TEXT").split("|").length, "no such words");
  // `own` is an element of `grabs`, so the list stored next already contains the change.
  own.thanks = thanks;
  taken.set(player.world, id, { grabs });
  sendOpened(player, bag, GrabResult.Got);
}

export default defineServerFeature({
  requests: [
    on(CommonRequest.uiData, [RED_BAG_UI_DATA], (player) => sendList(player)),
    on(RedBagRequest.open, [null, arg.count], (player, _, id) => open(player, id)),
    on(RedBagRequest.thank, [null, arg.count, arg.natural, arg.count], (player, _, id, _giver, thanks) =>
      thank(player, id, thanks),
    ),
  ],
  onLogin(player) {
    // Bags that are open at login are in the list sent here, and must not be announced as new a
    // second later.
    seen.of(player).until = player.now;
    sendList(player);
  },
  onSecond(player) {
    const eyes = seen.of(player);
    // A bag due at 100 is fresh in the check that moves `until` from 99 to 100, and no longer in
    // the next, where 100 > 100 fails.
    const fresh = bagsAt(player.world, player.now).filter(({ time }) => time > eyes.until);
    // Has to move on even when nothing is fresh, hence before the return.
    eyes.until = player.now;
    if (fresh.length === 0) return;
    sendList(player, fresh);
    for (const bag of fresh) tellOfBag(player, bag);
  },
});
