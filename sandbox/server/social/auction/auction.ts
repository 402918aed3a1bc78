/*
 * Runs auctions that follow on a boss kill. The check at login and on each second opens one when
 * it finds a new kill, which fills the world record with lots and starts two timers, one for the
 * end and one for the bids of residents. Bids of residents and of players meet in the same step,
 * which refunds, charges and announces. The end turns the lots into results and mails the prizes.
 * Kill times count seconds, so they are multiplied by SECOND before a timer takes them.
 */
import {
  arg,
  defineServerFeature,
  ensure,
  found,
  gmCommand,
  on,
  type Player,
  refuse,
  SECOND,
  type World,
  worldRecord,
  worldTimer,
} from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import type { AuctionTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { Random } from "@/engine/time/random";
import {
  AUCTION_SWITCH,
  type AuctionLot,
  AuctionOp,
  AuctionPush,
  AuctionRequest,
  type AuctionResult,
  BID_FAILED,
} from "@/social/auction/protocol";
import { auctionSeconds, bidPrice, lastKill } from "@/social/auction/rules";
import { charge } from "../../core/goods/inventory";
import { ensureOpen } from "../../core/switches";
import { say } from "../chat/rooms";
import { breakNews } from "../mail/breakNews";
import { giveOrMail, sendMail } from "../mail/mail";
import { findPerson, isResident, type Person, residents } from "../people/people";

const LOTS = 6;
/** A resident bids on some lot every so often, until the price is beyond what the lot is worth to them. */
const BID_PAUSE = { least: 8 * SECOND, most: 35 * SECOND };
const DEAREST = 4;

/**
 * Lots are keyed by their number, from 1 up, and are emptied when the auction closes. Results stay
 * until the next auction closes, so a later login can still show them.
 */
const auction = worldRecord("auction", () => ({
  killBossTime: 0,
  isOpen: false,
  lots: {} as Record<number, AuctionLot>,
  results: [] as AuctionResult[],
}));

const closing = worldTimer("auctionEnds", close);
const residentBid = worldTimer("auctionBid", letResidentBid);

const rowOf = ({ auctionItemId }: AuctionLot): AuctionTemp =>
  found(TemplateManager.getAuctionTempById(auctionItemId), "no such lot");

/** The population has felled a boss, whose spoils go to whoever bids most. */
function openAuction(world: World, killBossTime: number): void {
  const record = auction.of(world);
  // Seeded with the kill time, so the same kill draws the same lots from the same table.
  const chance = new Random(killBossTime);
  // A copy, since the splice below takes each drawn row out so that none comes up twice, and the
  // table's own list must stay whole.
  const rows = [...TemplateManager.getRows("auctiontemp")];
  record.killBossTime = killBossTime;
  record.isOpen = true;
  record.lots = {};
  for (let itemId = 1; itemId <= LOTS && rows.length > 0; itemId++) {
    const [row] = rows.splice(chance.int(0, rows.length - 1), 1);
    if (row) record.lots[itemId] = { itemId, auctionItemId: row.tid, itemCount: row.count, itemPrice: row.price };
  }
  // The end counts from the kill and not from the opening. An auction that opens 100 seconds after
  // the kill is 100 seconds shorter.
  closing.set(world, (killBossTime + auctionSeconds()) * SECOND);
  scheduleBid(world);
  world.broadcast(AuctionPush.times, { killBossTime });
  world.broadcast(AuctionPush.lots, record.lots);
  say(world, { text: `${chance.pick(residents(world))?.name}率众道友斩落妖王，所获奇珍已送入拍卖行，竞价开始！` });
}

function scheduleBid(world: World): void {
  residentBid.set(world, world.now + world.randomBetween(BID_PAUSE));
}

function letResidentBid(world: World): void {
  const { isOpen, lots } = auction.of(world);
  // Returning before the next bid is scheduled ends the chain of bids; the next opening starts it
  // again.
  if (!isOpen) return;
  const bidder = world.pick(residents(world).filter(({ online }) => online));
  const lot = world.pick(Object.values(lots));
  if (bidder && lot && lot.userId !== bidder.id && bidPrice(lot) <= worthOf(lot, bidder.chance(lot.auctionItemId))) {
    placeBid(world, lot, bidder);
  }
  scheduleBid(world);
}

/**
 * At a table price of 100 a lot is worth between 100 and 400 to a resident, so none of them bids
 * once the next price is above 400.
 */
const worthOf = (lot: AuctionLot, taste: Random): number => rowOf(lot).price * taste.between(1, DEAREST);

/** The last bidder has the money back at once. */
function placeBid(world: World, lot: AuctionLot, bidder: Person): void {
  const price = bidPrice(lot);
  const outbid = lot.userId ? findPerson(world, lot.userId) : undefined;
  // Residents neither pay nor get refunds. The refund reads the old price, so it has to come
  // before the lot is overwritten below.
  if (outbid && !isResident(outbid)) {
    giveOrMail(outbid, [{ tid: Currency.lingyu, count: lot.itemPrice }], GoodsReason.Quiet);
    breakNews(outbid, { key: "auction_outbid", args: [{ tid: rowOf(lot).item }] }, "tip");
  }
  if (!isResident(bidder)) charge(bidder, [{ tid: Currency.lingyu, count: price }], GoodsReason.Purchase);
  Object.assign(lot, { itemPrice: price, userId: bidder.id, userName: bidder.name });
  world.broadcast(AuctionPush.lots, { [lot.itemId ?? 0]: lot });
}

function bid(player: Player, lotId: number, price: number): void {
  ensureOpen(player, AUCTION_SWITCH);
  const { isOpen, lots } = auction.of(player.world);
  const lot = lots[lotId];
  // The client names the price it saw. If another bid came first the prices differ, and the player
  // is refused instead of paying a sum not agreed to. The refusal does not return, so the lot is
  // known to exist below.
  if (!isOpen || !lot || bidPrice(lot) !== price) {
    refuse("the price has changed", CommonPush.operateResult, { c: BID_FAILED, r: 2 });
  }
  ensure(lot.userId !== player.id, "the highest bid is the player's own");
  placeBid(player.world, lot, player);
}

/** Won lots come by mail, also to players who are away. */
function close(world: World): void {
  const record = auction.of(world);
  ensure(record.isOpen, "no auction runs");
  record.isOpen = false;
  record.results = Object.values(record.lots).map((lot) => {
    // In a result itemId is the id of the goods, whereas in a lot it is the lot's number.
    const { item: itemId } = rowOf(lot);
    const { itemCount, itemPrice, userId, userName } = lot;
    const winner = userId ? findPerson(world, userId) : undefined;
    if (!winner) return { itemId, itemCount, itemStatus: false };
    const goods = [{ tid: itemId, count: itemCount }];
    sendMail(winner, { key: "auction", args: [itemPrice, { tid: itemId }], goods });
    return { itemId, itemCount, itemStatus: true, userName, itemPrice };
  });
  record.lots = {};
  world.broadcast(AuctionPush.results, record.results);
}

/** Nobody needs an auction that nobody could see, so one opens only while a player is there. */
function openWhenDue(world: World): void {
  const record = auction.of(world);
  const kill = lastKill(world.second);
  // A kill opens one auction at most, because its time is kept in the record. With a kill at
  // second 1000 and a length of, say, 600, the last second at which it can still open is 1599.
  const isNews = kill > record.killBossTime && !record.isOpen;
  if (isNews && world.second < kill + auctionSeconds()) openAuction(world, kill);
}

export default defineServerFeature({
  requests: [
    on(AuctionRequest.operate, [AuctionOp.Bid, arg.count, arg.count], (player, _op, lot, price) =>
      bid(player, lot, price),
    ),
    on(AuctionRequest.operate, [AuctionOp.Lots], (player) => {
      player.push(AuctionPush.lots, auction.of(player.world).lots);
    }),
    on(AuctionRequest.operate, [AuctionOp.Results], (player) => {
      player.push(AuctionPush.results, auction.of(player.world).results);
    }),
  ],
  timers: [closing, residentBid],
  onLogin(player) {
    // Has to run before the record is read, so that a player whose login opens the auction is sent
    // its lots.
    openWhenDue(player.world);
    const { isOpen, killBossTime, lots, results } = auction.of(player.world);
    player.push(AuctionPush.results, results);
    if (!isOpen) return;
    player.push(AuctionPush.times, { killBossTime });
    player.push(AuctionPush.lots, lots);
  },
  onSecond: ({ world }) => openWhenDue(world),
  gm: {
    auction: gmCommand("开启拍卖", [], ({ world }) => {
      // The present second takes the place of a kill time, so kills before it no longer open an
      // auction.
      if (!auction.of(world).isOpen) openAuction(world, world.second);
    }),
  },
});
