/*
 * Plays the life of a guild through test clients against a test server: welfare and donations, the
 * daily worship, altar draws, the depot and the bidding. The tests set up their people with
 * startGuild, which yields a leader, a plain member and an outsider, so that one request can be
 * tried with different rights. A request sent by `attempt` returns undefined when it was accepted
 * and the refusal otherwise, while `last` reads the newest push of a kind. Time moves only by
 * server.advance, on which the daily resets and the deeds of residents depend.
 */
import { DAY, HOUR, type Player } from "@sandbox/server/runtime";
import { startTestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { expect, it } from "vitest";
import { BagType } from "@/core/goods/BagType";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { PlayerPush } from "@/core/player/protocol";
import { DrawPush } from "@/draw/shared/protocol";
import { ALTAR_DRAW, AltarPush, AltarRequest } from "@/guild/altar/protocol";
import { altarPrice, DAILY_DRAWS } from "@/guild/altar/rules";
import { BID_TOKEN, BidPush, BidRequest } from "@/guild/bids/protocol";
import { nextBid } from "@/guild/bids/rules";
import { DailyOp, DonationRequest } from "@/guild/daily/protocol";
import { donationOf } from "@/guild/daily/rules";
import { DepotPush, DepotRequest, FETCH_GOODS } from "@/guild/depot/protocol";
import { donationPoints, GUILD_CHEST, SMELTED_PER_CHEST, takingPrice } from "@/guild/depot/rules";
import { Position } from "@/guild/model/positions";
import { GuildPush, GuildRequest, GuildResult } from "@/guild/model/protocol";
import { DEPOT_COIN, GUILD_COIN } from "@/guild/model/rules";
import { MailPush } from "@/social/mail/protocol";
import { countOf, give } from "../core/goods/inventory";
import { stacksIn } from "../core/goods/stacks";
import { updateProfile } from "../core/player/profile";
import { allGuilds, createGuild, enrol, guildOf } from "./guilds";
import { settle } from "./membership";

const SWORD = 200130001;

/**
 * Counts in the server's own inventory, so a check does not depend on what has been pushed to the
 * client.
 */
const held = (client: TestClient, tid: number): number => client.onServer((player) => countOf(player, tid));
const receive = (client: TestClient, tid: number, count: number): void =>
  client.onServer((player) => give(player, [{ tid, count }], GoodsReason.Quiet));

/** A leader and a plain member of one guild, and somebody without any. */
async function startGuild() {
  const server = await startTestServer();
  const clients = ["ann", "bob", "cid"].map((name) => server.login(name)) as [TestClient, TestClient, TestClient];
  for (const client of clients) client.onServer((player) => updateProfile(player, { chapter: 30 }));
  const [ann, bob, cid] = clients;
  // The first to join finds no guild with ann and founds one, the second finds hers and is
  // enrolled. The test for an existing guild keeps the founder from being enrolled twice, and
  // settle then writes the guild's id into the profile, as it does for every other way in.
  const join = (player: Player) => {
    const guild = guildOf(player.world.player(ann.id) ?? player) ?? createGuild(player.world, "新盟", player);
    if (!guildOf(player)) enrol(guild, player);
    settle(guild, player);
  };
  ann.onServer(join);
  bob.onServer(join);
  return { server, ann, bob, cid };
}

it("pays the day's welfare once, and builds the guild up by donations", async () => {
  const { server, ann, cid } = await startGuild();
  const claim = (client: TestClient) => client.attempt(GuildRequest.operate, DailyOp.Welfare);
  expect(claim(cid)).toBeDefined();
  expect(claim(ann)).toBeUndefined();
  // Taken after the first claim, as proof that the welfare paid something before the second claim
  // is refused.
  const coins = held(ann, GUILD_COIN);
  expect(coins).toBeGreaterThan(0);
  expect(claim(ann)).toBeDefined();
  // A full day makes the welfare claimable again, and the client must hear of it in a push (fmdr
  // back at 0) without asking.
  server.advance(DAY);
  expect(ann.last(PlayerPush.info)?.fmdr).toBe(0);
  expect(claim(ann)).toBeUndefined();

  // The defaults only satisfy the types. The expected cost and gain come from the same rules that
  // the server uses, so the test holds when the table changes.
  const { item = 0, built = 0, earned } = donationOf(2) ?? {};
  expect(ann.attempt(DonationRequest.donate, 2)).toContain("goods_short");
  receive(ann, item, 1);
  ann.send(DonationRequest.donate, 2);
  // The single piece received is used up, which leaves 0. The earnings are compared with "at
  // least", because welfare has already paid out coins before.
  expect([held(ann, item), held(ann, earned?.tid ?? 0) >= (earned?.count ?? 1)]).toEqual([0, true]);
  // The whole donation counts for the guild and for the donor's own activity, while the second
  // entry shows that the guild has exactly two members.
  expect(ann.last(GuildPush.info)).toMatchObject({ built, mlist: [{ stfd: built }, {}] });
});

it("lets officers choose whom the guild worships, anew each day", async () => {
  const { server, ann, bob } = await startGuild();
  const choose = (client: TestClient, uid: number) => client.attempt(GuildRequest.operate, DailyOp.Worship, uid);
  // Two refusals for different reasons: bob is no officer, and nobody in the guild has the id 99.
  expect([choose(bob, ann.id), choose(ann, 99)].every(Boolean)).toBe(true);
  expect(choose(ann, bob.id)).toBeUndefined();
  expect(bob.last(GuildPush.info)).toMatchObject({ swu: bob.id, swst: true });
  server.advance(DAY);
  // The next day the chosen person is still named, but the choice no longer counts as made.
  expect(ann.last(GuildPush.info)).toMatchObject({ swu: bob.id, swst: false });

  // Chosen anew first, so that the leaving has a current choice to undo. Both fields must then
  // fall back.
  choose(ann, bob.id);
  bob.send(GuildRequest.leave);
  expect(ann.last(GuildPush.info)).toMatchObject({ swu: 0, swst: false });
});

it("asks a deputy to choose as well where a resident leads, whose members else take turns", async () => {
  const { cid } = await startGuild();
  cid.onServer((player) => {
    // Takes the first guild in the world's list instead of the one founded by startGuild's join.
    // Should there be none, nobody is enrolled and the expectations below fail.
    const [guild] = allGuilds(player.world);
    if (!guild) return;
    enrol(guild, player, Position.Deputy);
    settle(guild, player);
  });
  // Someone is already named before any officer has chosen, hence any number and swst false.
  expect(cid.last(GuildPush.info)).toMatchObject({ swu: expect.any(Number), swst: false });
  cid.send(GuildRequest.operate, DailyOp.Worship, cid.id);
  expect(cid.last(GuildPush.info)).toMatchObject({ swu: cid.id, swst: true });
});

it("draws at the altar for guild coins, so often a day", async () => {
  const { ann, cid } = await startGuild();
  const draw = (client: TestClient, count: number) => client.attempt(GuildRequest.operate, ALTAR_DRAW, count);
  receive(ann, GUILD_COIN, 5000);
  receive(cid, GUILD_COIN, 5000);
  // An outsider with enough coins, a count above ten and a count of zero are all refused, and none
  // of them may cost ann a coin, as the exact balance below shows.
  expect([draw(cid, 1), draw(ann, 11), draw(ann, 0)].every(Boolean)).toBe(true);
  expect(draw(ann, 10)).toBeUndefined();
  expect(held(ann, GUILD_COIN)).toBe(5000 - (altarPrice(1, 10) ?? 0));
  expect([ann.last(DrawPush.result)?.i, ann.last(AltarPush.info)?.drawn].map((list) => list?.length)).toEqual([10, 10]);
  // Ten draws are gone, so this brings the total to DAILY_DRAWS - 1. One draw is left, and asking
  // for two must be refused as a whole.
  expect(draw(ann, DAILY_DRAWS - 11)).toBeUndefined();
  expect(draw(ann, 2)).toContain("family303");

  // The guild is too small for a second step.
  expect(ann.send(AltarRequest.turn).last(AltarPush.info)?.cs).toBe(1);
});

it("shares donated pieces, and smelts them into chests", async () => {
  const { ann, bob } = await startGuild();
  receive(bob, SWORD, 3);
  const pieces = bob.onServer((player) => stacksIn(player, BagType.Equipment).map(({ id }) => id));
  const [first = 0] = pieces;
  // One unknown id spoils the whole donation. No piece may be lost by it, since all three are
  // donated afterwards and paid for in full.
  expect(bob.attempt(DepotRequest.donate, null, null, null, [first, 999])).toBeDefined();
  expect(bob.last(GuildPush.result)).toBe(GuildResult.DepotGiftFailed);
  bob.send(DepotRequest.donate, null, null, null, pieces);
  expect(held(bob, DEPOT_COIN)).toBe(3 * donationPoints(SWORD));

  const ids = ann.send(DepotRequest.open).last(DepotPush.ids) ?? [];
  ann.send(GuildRequest.operate, FETCH_GOODS, 0, 0, ids);
  expect(ann.last(DepotPush.goods)).toMatchObject([{ tid: SWORD }, { tid: SWORD }, { tid: SWORD }]);
  const [wanted = 0, ...others] = ids;
  // Ann has donated nothing and so cannot pay, whereas bob pays from what his three pieces earned.
  expect(ann.attempt(DepotRequest.take, wanted)).toContain("goods_short");
  expect(bob.attempt(DepotRequest.take, wanted)).toBeUndefined();
  expect(held(bob, DEPOT_COIN)).toBe(3 * donationPoints(SWORD) - takingPrice(SWORD));
  // The piece is gone, and that is what ann hears now, although she still could not pay either.
  expect(ann.attempt(DepotRequest.take, wanted)).toContain("family_depot_gone");

  // Smelting is refused to a plain member and allowed to the leader.
  expect(bob.attempt(DepotRequest.smelt, null, null, null, others)).toBeDefined();
  ann.send(DepotRequest.smelt, null, null, null, others);
  // Three given, one taken and two smelted leave no piece, yet the pushed list is a single 0 and
  // not an empty one.
  expect(ann.last(DepotPush.ids)).toEqual([0]);
  expect(ann.last(DepotPush.smelting)?.smelted).toBe(2 * donationPoints(SWORD));

  // Counts in swords. Two are already smelted, so the loop starts at 2 and adds 20 a turn: were 45
  // needed, it would run at 2, 22 and 42 and end with 62 smelted. The surplus must not yield a
  // second chest.
  const needed = Math.ceil(SMELTED_PER_CHEST / donationPoints(SWORD));
  for (let smelted = 2; smelted < needed; smelted += 20) {
    receive(ann, SWORD, 20);
    const more = ann.onServer((player) => stacksIn(player, BagType.Equipment).map(({ id }) => id));
    ann.send(DepotRequest.donate, null, null, null, more);
    ann.send(DepotRequest.smelt, null, null, null, ann.last(DepotPush.ids) ?? []);
  }
  ann.send(GuildRequest.operate, FETCH_GOODS, 0, 0, ann.last(DepotPush.ids) ?? []);
  expect(ann.last(DepotPush.goods)).toMatchObject([{ tid: GUILD_CHEST }]);
});

it("has residents who lead a guild make room in its depot", async () => {
  const { server, cid } = await startGuild();
  cid.onServer((player) => {
    const [guild] = allGuilds(player.world);
    if (!guild) return;
    enrol(guild, player);
    settle(guild, player);
  });
  // Gives the swords first and then donates as many from the front of the bag, so the pieces
  // donated need not be those just received. Returns undefined on success, which the loop below
  // relies on.
  const donate = (count: number) => {
    receive(cid, SWORD, count);
    const pieces = cid.onServer((player) => stacksIn(player, BagType.Equipment).slice(0, count));
    const ids = pieces.map(({ id }) => id);
    return cid.attempt(DepotRequest.donate, null, null, null, ids);
  };
  cid.send(DepotRequest.open);
  // Fills the depot one sword at a time until a donation is refused. The refused sword stays in
  // the bag.
  while (donate(1) === undefined);
  server.advance(4 * HOUR);
  cid.send(DepotRequest.open);
  expect(donate(1)).toBeUndefined();
});

it("gives an outbid member the tokens back, and the lot to the highest bidder", async () => {
  const { server, ann, bob } = await startGuild();
  for (const client of [ann, bob]) receive(client, Currency.point, 10_000);
  for (const client of [ann, bob]) client.send(BidRequest.exchange, 20);
  // Twenty is as far as the exchange goes here, so even one more is refused, and the tokens
  // counted next stay fixed but for bids.
  expect(ann.attempt(BidRequest.exchange, 1)).toBeDefined();
  const tokens = held(ann, BID_TOKEN);

  // Asks the server anew at each call, so the bids and the passing of time show at once. The
  // indexes name the same lot as the 1, 1 in the bids.
  const lot = () => ann.send(BidRequest.info).last(BidPush.all)?.lots[1]?.[1] ?? {};
  const price = nextBid(lot());
  ann.send(BidRequest.bid, 1, 1, price);
  expect(held(ann, BID_TOKEN)).toBe(tokens - price);
  // The price that ann has just paid is no longer enough, the next bid must be higher.
  expect(bob.attempt(BidRequest.bid, 1, 1, price)).toBeDefined();
  bob.send(BidRequest.bid, 1, 1, nextBid(lot()));
  expect(held(ann, BID_TOKEN)).toBe(tokens);
  expect(lot()).toMatchObject({ ca: bob.id, adsn: "新盟" });

  // Beyond three times its first price, no resident wants a lot.
  for (const client of [ann, bob]) receive(client, BID_TOKEN, 5000);
  const { aet = 0, acp = 0 } = lot();
  // Bob holds the lot, so ann opens on the even turns and bob answers on the odd ones, and nobody
  // bids against himself. It ends once the next bid would exceed three times acp.
  for (let turn = 0; nextBid(lot()) <= 3 * acp; turn++)
    (turn % 2 ? bob : ann).send(BidRequest.bid, 1, 1, nextBid(lot()));
  const winner = lot().ca === bob.id ? bob : ann;
  server.advance(4 * HOUR);
  // A later end shows that the old lot was closed and the bidding goes on with a new term.
  expect(lot().aet).toBeGreaterThan(aet);
  expect(winner.last(MailPush.some)).toMatchObject([{ key: "guild_bid" }]);
});
