/*
 * Runs two auctions paid in bid tokens: world lots that change every few hours, and lots that a
 * guild has won for its own members. Both go through `bid` and `placeBid`, which charge the new
 * bidder at once and pay back the one before, so closing a lot merely mails the prize. Timers end
 * the rounds and the guild lots, and let residents bid against the players. World rounds open
 * while somebody is online, at login or when the last round ends. Tokens are bought through
 * `exchange`, up to a daily number.
 */
import {
  arg,
  dailyRecord,
  defineServerFeature,
  HOUR,
  MINUTE,
  on,
  type Player,
  refuse,
  SECOND,
  type World,
  when,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { TemplateManager } from "@/core/config/TemplateManager";
import { formatGoodsList, type GoodsAmount, parseGoodsList } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { StringUtil } from "@/core/utils/StringUtil";
import {
  BID_RESULT_KIND,
  BID_TOKEN,
  BidPush,
  type BidRecord,
  BidRequest,
  BidResult,
  type BidState,
  BidType,
} from "@/guild/bids/protocol";
import { DAILY_EXCHANGES, exchangeTerms, nextBid } from "@/guild/bids/rules";
import { DepotSwitch } from "@/guild/depot/protocol";
import { GuildResult } from "@/guild/model/protocol";
import { charge, give } from "../core/goods/inventory";
import { ensureOpen } from "../core/switches";
import { breakNews } from "../social/mail/breakNews";
import { giveOrMail, type Letter, sendMail } from "../social/mail/mail";
import { findPerson, isResident, type Person, residents } from "../social/people/people";
import {
  ensurePosition,
  findGuild,
  type Guild,
  guildChanged,
  guildIdOf,
  guildOf,
  guildRecord,
  onlineMembers,
} from "./guilds";
import { refuseWith } from "./membership";

const LOTS = 4;
/** The lots change at the full hours that this divides. */
const ROUND = 4 * HOUR;
/** How long members may bid for what their guild has won. */
const SPOILS_LAST = HOUR;
/** Residents bid every so often, until a lot costs this many times its first price. */
const RIVAL_PAUSE = { least: 5 * MINUTE, spread: 15 * MINUTE };
const DEAREST = 3;

const bids = worldRecord("guildBids", () => ({ endsAt: 0, lots: {} as Record<number, BidRecord> }));
/**
 * `returnBids` runs for a member who leaves. `lastId` keeps counting up, so a late bid on a closed
 * lot cannot land on a newer one.
 */
const spoils = guildRecord("guildSpoils", returnBids, () => ({ lastId: 0, lots: {} as Record<number, BidRecord> }));
const today = dailyRecord("guildBidsToday", () => ({ exchanged: 0 }));

const roundEnds = worldTimer("guildBidsEnd", (world) => {
  close(world);
  // If nobody is online no round follows, and the next login opens one.
  if (world.onlinePlayers().length > 0) openRound(world);
});
const rivalBids = worldTimer("guildBidsRival", letRivalBid);
const spoilsEnd = worldTimer("guildSpoilsEnd", (world, guildId) => {
  // The guild may be gone by the time its lots end.
  const guild = findGuild(world, Number(guildId));
  if (guild) closeSpoils(world, guild);
});

function stateFor(player: Player): BidState {
  const guild = guildOf(player);
  const lots = {
    [BidType.World]: bids.of(player.world).lots,
    [BidType.Guild]: guild ? spoils.of(player.world, guild).lots : {},
  };
  return { lots, exchanged: today.of(player).exchanged };
}

const sendBids = (player: Player): void => player.push(BidPush.all, stateFor(player));

/** Nobody needs lots that nobody could see, so a round opens only while a player is there. */
function openRound(world: World): void {
  const record = bids.of(world);
  // Logins come through here too, and must leave a running round alone. When a round's own timer
  // fires, `endsAt` is no longer ahead of now, so the next one can open.
  if (record.endsAt > world.now) return;
  // The next multiple of the round's length: 9.5 hours on the clock gives floor(9.5 / 4) + 1 = 3,
  // so the round ends at 12. At exactly 12 it gives 16.
  record.endsAt = (Math.floor(world.now / ROUND) + 1) * ROUND;
  const prizes = StringUtil.getDoubleNumArrBySplit(TemplateManager.getConfigText("FAMILY_BID_LOTS"));
  // Lots carry their start and end in seconds, while `endsAt` and the timers use the finer unit of
  // `world.now`.
  const [ast, aet] = [world.second, record.endsAt / SECOND];
  record.lots = {};
  for (let id = 1; id <= LOTS && prizes.length > 0; id++) {
    // Taking the prize out of the list keeps one entry from filling two lots. A list shorter than
    // `LOTS` gives fewer lots.
    const [[tid = 0, count = 0, acp = 0] = []] = prizes.splice(world.randomBelow(prizes.length), 1);
    record.lots[id] = { api: formatGoodsList([{ tid, count }]), acp, ast, aet };
  }
  roundEnds.set(world, record.endsAt);
  awaitRival(world);
  for (const player of world.onlinePlayers()) sendBids(player);
}

function close(world: World): void {
  const record = bids.of(world);
  for (const lot of Object.values(record.lots)) deliver(world, lot);
  record.lots = {};
}

/** Won lots come by mail, also to players who are away. */
function deliver(world: World, { ca, cb = 0, api = "" }: BidRecord): void {
  const winner = ca ? findPerson(world, ca) : undefined;
  const [prize] = parseGoodsList(api);
  // Without a bidder there is no winner, and the lot lapses. The price in `cb` is just told in the
  // letter, as it was paid with the bid.
  if (winner && prize) sendMail(winner, { key: "guild_bid", args: [cb, { tid: prize.tid }], goods: api });
}

/**
 * Puts up what a guild has won for its members alone, and gives the goods.
 * @param lots Each as its goods id, count and first price.
 */
export function auctionFor(world: World, guild: Guild, lots: string): GoodsAmount[] {
  const record = spoils.of(world, guild);
  const [ast, aet] = [world.now, world.now + SPOILS_LAST].map((time) => Math.floor(time / SECOND));
  const goods = StringUtil.getDoubleNumArrBySplit(lots).map(([tid = 0, count = 0, acp = 0]) => {
    // Numbers go on from the last one used: after 7, two new lots become 8 and 9.
    record.lots[++record.lastId] = { api: formatGoodsList([{ tid, count }]), acp, ast, aet };
    return { tid, count };
  });
  // Plans anew over all the guild's lots, as older ones may end before these.
  planSpoils(world, guild);
  for (const member of onlineMembers(world, guild)) sendBids(member);
  return goods;
}

function closeSpoils(world: World, guild: Guild): void {
  const { lots } = spoils.of(world, guild);
  for (const [id, lot] of Object.entries(lots)) {
    // A lot that ends exactly now is delivered; one that ends later stays for the next timer.
    if ((lot.aet ?? 0) * SECOND > world.now) continue;
    deliver(world, lot);
    delete lots[Number(id)];
  }
  planSpoils(world, guild);
  for (const member of onlineMembers(world, guild)) sendBids(member);
}

/** The guild's lots are for its members, so whoever leaves has his tokens back. */
function returnBids(player: Player): Letter[] {
  // Needs the old guild, so it has to run while the player still belongs to it.
  const guild = guildOf(player);
  if (!guild) return [];
  const { lots } = spoils.of(player.world, guild);
  const own = Object.entries(lots).filter(([, { ca }]) => ca === player.id);
  // Puts a new lot without the bidder's fields in place, as if nobody had bid. The old object
  // stays in `own`, from which the letter below reads the tokens to return.
  for (const [id, { api, acp, ast, aet }] of own) lots[Number(id)] = { api, acp, ast, aet };
  for (const member of onlineMembers(player.world, guild)) member.push(BidPush.some, { [BidType.Guild]: lots });
  return [{ key: "guild_bids_back", goods: own.map(([, { cb = 0 }]) => ({ tid: BID_TOKEN, count: cb })) }];
}

function planSpoils(world: World, guild: Guild): void {
  const ends = Object.values(spoils.of(world, guild).lots).map(({ aet = 0 }) => aet * SECOND);
  // One timer for each guild, set to its earliest end. With lots ending at 10:00 and 10:40 it
  // waits for 10:00, and `closeSpoils` then plans 10:40. The check matters, as the least of no
  // numbers is Infinity.
  if (ends.length > 0) spoilsEnd.set(world, Math.min(...ends), guild.id);
}

function awaitRival(world: World): void {
  // From 5 up to 20 minutes.
  rivalBids.set(world, world.now + RIVAL_PAUSE.least + world.randomBelow(RIVAL_PAUSE.spread));
}

function letRivalBid(world: World): void {
  const { lots, endsAt } = bids.of(world);
  // Returning here plans no further bid, so the chain stops until a login or a new round starts it
  // again.
  if (endsAt <= world.now || world.onlinePlayers().length === 0) return;
  const bidder = world.pick(residents(world).filter((person) => person.online && guildIdOf(person)));
  const id = world.pick(Object.keys(lots).map(Number));
  const lot = id === undefined ? undefined : lots[id];
  // What the lot is worth to this resident. At a first price of 100 and a factor of 2.4 that is
  // 240: a next bid of 200 is placed, one of 250 is not. A missing bidder or lot is worth 0.
  const worth = bidder && lot ? (lot.acp ?? 0) * bidder.chance(lot.api ?? "").between(1, DEAREST) : 0;
  if (bidder && id !== undefined && lot && lot.ca !== bidder.id && nextBid(lot) <= worth)
    placeBid(BidType.World, id, lot, bidder);
  awaitRival(world);
}

/** The last bidder has the tokens back at once. */
function placeBid(type: number, id: number, lot: BidRecord, bidder: Person): void {
  const { world } = bidder;
  // Has to be read before the lot is overwritten below, as it follows from the bid that stands.
  const price = nextBid(lot);
  const outbid = lot.ca ? findPerson(world, lot.ca) : undefined;
  // Residents bid without tokens: they are neither charged nor paid back.
  if (outbid && !isResident(outbid)) {
    giveOrMail(outbid, [{ tid: BID_TOKEN, count: lot.cb ?? 0 }], GoodsReason.Quiet);
    breakNews(outbid, { key: "guild_bid_outbid", args: [{ tid: parseGoodsList(lot.api)[0]?.tid ?? 0 }] }, "tip");
  }
  if (!isResident(bidder)) charge(bidder, [{ tid: BID_TOKEN, count: price }], GoodsReason.Purchase);
  const guild = guildOf(bidder);
  Object.assign(lot, { cb: price, ca: bidder.id, can: bidder.name, ads: guild?.id, adsn: guild?.name });
  // A guild's lots are shown to its own members, world lots to everyone online.
  const witnesses = type === BidType.Guild && guild ? onlineMembers(world, guild) : world.onlinePlayers();
  for (const witness of witnesses) witness.push(BidPush.some, { [type]: { [id]: lot } });
}

/**
 * The return type `never` lets `bid` treat the lot as present after its first check.
 */
function refuseBid(result: number): never {
  refuse("no such bid", CommonPush.operateResult, { c: BID_RESULT_KIND, r: result });
}

function bid(player: Player, type: number, id: number, price: number): void {
  ensureOpen(player, DepotSwitch.Bids);
  // Bidding takes a guild even for the world's lots.
  const guild = ensurePosition(player);
  const { lots } = type === BidType.Guild ? spoils.of(player.world, guild) : bids.of(player.world);
  const lot = lots[id];
  if (!lot || (lot.aet ?? 0) <= player.second) refuseBid(BidResult.Over);
  // The client names the price that it showed. If two players both offer 110, the first is placed
  // and raises the next bid, and the second is told of the change instead of paying more than he
  // agreed to.
  if (nextBid(lot) !== price) refuseBid(BidResult.PriceChanged);
  // The highest bidder cannot outbid himself.
  if (lot.ca === player.id) refuseBid(BidResult.Failed);
  placeBid(type, id, lot, player);
  player.push(CommonPush.operateResult, { c: BID_RESULT_KIND, r: BidResult.Placed });
}

function exchange(player: Player, count: number): void {
  ensureOpen(player, DepotSwitch.Bids);
  ensurePosition(player);
  const day = today.of(player);
  if (day.exchanged + count > DAILY_EXCHANGES) refuseWith(GuildResult.ExchangesUsed);
  // The goods to pay with, their price and the tokens for one exchange. At a price of 100 for 2
  // tokens, a count of 3 costs 300 and gives 6.
  const [tid = 0, price = 0, tokens = 0] = exchangeTerms();
  day.exchanged += count;
  charge(player, [{ tid, count: price * count }], GoodsReason.Purchase);
  give(player, [{ tid: BID_TOKEN, count: tokens * count }], GoodsReason.Reward);
  sendBids(player);
}

export default defineServerFeature({
  timers: [roundEnds, rivalBids, spoilsEnd],
  listeners: [when(guildChanged, sendBids)],
  requests: [
    on(BidRequest.info, [], sendBids),
    on(BidRequest.exchange, [arg.count], exchange),
    on(BidRequest.bid, [arg.oneOf(Object.values(BidType)), arg.count, arg.count], bid),
  ],
  onLogin(player) {
    openRound(player.world);
    // A round may still be running from before everyone left, with its rival bids stopped.
    // `openRound` does nothing then, so they are started here.
    awaitRival(player.world);
    sendBids(player);
  },
  onNewDay: sendBids,
});
