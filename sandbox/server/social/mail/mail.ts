import { arg, defineServerFeature, ensure, found, on, type Player, playerRecord } from "@sandbox/server/runtime";
import { CommonPush, type ServerNotice } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { type GoodsAmount, mergeGoods, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { sequence } from "@/core/utils/lists";
import { ALL_DONE, MAIL_SLOTS, MailOp, MailPush, type MailRecord, MailRequest } from "@/social/mail/protocol";
import { type Gift, type GoodsList, giveWhatFits } from "../../core/goods/inventory";
import { isResident, type Person, residents } from "../people/people";

/** What a feature sends. */
export interface Letter {
  /** Names the texts `mail_<key>_title` and `mail_<key>`. */
  key: string;
  /** What fills the letter's text, and the first also its title. A name in it needs no escaping. */
  args?: ServerNotice["args"];
  goods?: readonly GoodsAmount[] | string;
}

interface Mail {
  eid: number;
  key: string;
  args: NonNullable<ServerNotice["args"]>;
  goods: GoodsAmount[];
  taken: boolean;
  read: boolean;
  time: number;
}

/** The residents' letters. They take turns, so that two friends never write the same on two days running. */
const GREETINGS = ["greeting", "greeting_chess", "greeting_rain"] as const;
/** Beyond these, the oldest that holds nothing makes room. */
const MOST_MAILS = 100;
/** Beyond these, the goods of the oldest come together, as nobody fetches them. */
const MOST_UNFETCHED = 200;
const UNFETCHED = "unfetched";
const RECALL_SECONDS = 5;

const mailbox = playerRecord("mails", () => ({ lastId: 0, mails: [] as Mail[] }));

const holdsGoods = ({ goods, taken }: Mail): boolean => goods.length > 0 && !taken;

/**
 * Sends a letter, with goods or without, to a player who may be away; `world.player(id)` finds one by id. More kinds of
 * goods than a mail holds come in several. Residents read no mail.
 */
export function sendMail(person: Person, { key, args = [], goods = [] }: Letter): void {
  if (isResident(person)) return;
  const box = mailbox.of(person);
  const rest = mergeGoods(typeof goods === "string" ? parseGoodsList(goods) : goods);
  const sent: Mail[] = [];
  do {
    const held = rest.splice(0, MAIL_SLOTS);
    sent.push({ eid: ++box.lastId, key, args, goods: held, taken: false, read: false, time: person.second });
  } while (rest.length > 0);
  box.mails.push(...sent);
  person.push(MailPush.some, sent.map(recordOf));
  while (box.mails.length > MOST_MAILS) {
    const oldest = box.mails.find((mail) => !holdsGoods(mail));
    if (!oldest) break;
    remove(person, [oldest]);
  }
  if (box.mails.length > MOST_UNFETCHED && key !== UNFETCHED) joinOldest(person);
}

function joinOldest(player: Player): void {
  const oldest = mailbox.of(player).mails.slice(0, MOST_MAILS);
  forget(player, oldest);
  sendMail(player, { key: UNFETCHED, goods: oldest.flatMap(({ goods }) => goods) });
}

/** By key, the goods of the letters that leave when the transaction is done, and since when they take back others. */
const gathered = new WeakMap<Player, Map<string, { goods: GoodsAmount[]; since: number }>>();

/**
 * Sends goods in one letter with all others of its kind, however many features have some to send. A midnight brings things
 * in several moments.
 */
function gather(
  player: Player,
  key: string,
  goods: readonly GoodsAmount[],
  since = player.second - RECALL_SECONDS,
): void {
  if (goods.length === 0) return;
  const letters = gathered.get(player) ?? new Map();
  letters.set(key, { goods: [...(letters.get(key)?.goods ?? []), ...goods], since });
  gathered.set(player, letters);
  player.beforeCommit(sendGathered);
}

function sendGathered(player: Player): void {
  for (const [key, { goods, since }] of gathered.get(player) ?? []) {
    sendMail(player, { key, goods: [...recall(player, key, since), ...goods] });
  }
  gathered.delete(player);
}

/** Takes back what has been sent since then and not been opened. */
function recall(player: Player, key: string, since: number): GoodsAmount[] {
  const box = mailbox.of(player);
  const sent = box.mails.filter((mail) => mail.key === key && mail.time >= since && !mail.read && holdsGoods(mail));
  if (sent.length > 0) forget(player, sent);
  return sent.flatMap(({ goods }) => goods);
}

/** For what has been earned, and can be neither refused nor lost: what finds no room in the bags comes by mail. */
export function giveOrMail(player: Player, goods: GoodsList<Gift>, reason: GoodsReason): void {
  gather(player, "surplus", giveWhatFits(player, goods, reason));
}

/** For what was earned in a day that is over, and not claimed. */
export const mailUnclaimed = (player: Player, goods: readonly GoodsAmount[]): void => gather(player, "day_over", goods);

/** For what may come every day, also to players who are away: it joins all of its kind that they have not opened yet. */
export const addToLetter = (player: Player, key: string, goods: readonly GoodsAmount[]): void =>
  gather(player, key, goods, 0);

function recordOf(mail: Mail): MailRecord {
  const { eid, key, time, read, goods, args } = mail;
  const [subject] = args;
  // The client keeps what it is not told anew, so a slot that has been emptied is named as well.
  const annex = Object.fromEntries(
    sequence(MAIL_SLOTS).flatMap((slot) => [
      [`annex${slot + 1}`, goods[slot]?.tid ?? 0],
      [`count${slot + 1}`, goods[slot]?.count ?? 0],
    ]),
  );
  const record = { eid, key, time, read, hasannex: holdsGoods(mail), ...annex };
  return typeof subject === "string" ? { ...record, subject } : record;
}

function open(player: Player, eid: number): void {
  const mail = mailOf(player, eid);
  mail.read = true;
  player.push(MailPush.details, [{ eid, read: true, args: mail.args }]);
}

const mailOf = (player: Player, eid: number): Mail =>
  found(
    mailbox.of(player).mails.find((mail) => mail.eid === eid),
    "no such mail",
  );

/** What finds no room in the bags stays in its mail. */
function take(player: Player, mails: readonly Mail[]): void {
  const full = mails.filter(holdsGoods);
  ensure(full.length > 0, "nothing to take");
  const surplus = giveWhatFits(player, mergeGoods(full.flatMap(({ goods }) => goods)), GoodsReason.Reward);
  const left = new Map(surplus.map(({ tid, count }) => [tid, count]));
  const [first] = surplus;
  if (first) player.push(CommonPush.tip, { key: "bag_full", args: [{ tid: first.tid }] });
  for (const mail of full) {
    const kept = mail.goods.flatMap(({ tid, count }) => {
      const stays = Math.min(count, left.get(tid) ?? 0);
      left.set(tid, (left.get(tid) ?? 0) - stays);
      return stays > 0 ? [{ tid, count: stays }] : [];
    });
    mail.read = true;
    if (kept.length > 0) mail.goods = kept;
    else mail.taken = true;
  }
  player.push(MailPush.some, full.map(recordOf));
}

function remove(player: Player, mails: readonly Mail[]): void {
  ensure(mails.length > 0 && !mails.some(holdsGoods), "nothing to throw away");
  forget(player, mails);
}

function forget(player: Player, mails: readonly Mail[]): void {
  const box = mailbox.of(player);
  box.mails = box.mails.filter((mail) => !mails.includes(mail));
  player.push(
    MailPush.deleted,
    mails.map(({ eid }) => ({ eid })),
  );
}

export default defineServerFeature({
  requests: [
    on(MailRequest.open, [null, arg.count], (player, _, eid) => open(player, eid)),
    on(MailRequest.take, [MailOp.Take, arg.count], (player, _op, eid) => take(player, [mailOf(player, eid)])),
    on(MailRequest.take, [MailOp.TakeAll], (player) => take(player, mailbox.of(player).mails)),
    on(MailRequest.remove, [arg.count], (player, eid) => remove(player, [mailOf(player, eid)])),
    on(MailRequest.remove, [ALL_DONE], (player) =>
      remove(
        player,
        mailbox.of(player).mails.filter((mail) => mail.read && !holdsGoods(mail)),
      ),
    ),
  ],
  onLogin: (player) => player.push(MailPush.all, mailbox.of(player).mails.map(recordOf)),
  onNewDay(player) {
    const friend = player.world.pick(residents(player.world));
    const key = GREETINGS[player.world.openDay % GREETINGS.length];
    if (friend && key) sendMail(player, { key, args: [friend.name], goods: [{ tid: Currency.lingyu, count: 30 }] });
  },
  seedVeteran(player) {
    sendMail(player, { key: "welcome", args: [player.name], goods: [{ tid: Currency.lingyu, count: 500 }] });
  },
});
