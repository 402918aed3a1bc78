/*
 * Checks that what a player has earned but not collected reaches him by mail in the right amount.
 * A table of cases pairs a way of earning something with the key of the letter and the goods owed.
 * One parametrised test runs each case on a fresh server, lets two days pass, logs the player in
 * again and compares the goods in the matching letters with those owed. The "day_over" cases leave
 * a reward unclaimed, and the "surplus" cases fill the bags so that the goods find no room.
 */
import { DAY, MINUTE, type Player, SECOND } from "@sandbox/server/runtime";
import { startTestServer, type TestServer } from "@sandbox/server/runtime/testing/startTestServer";
import type { TestClient } from "@sandbox/server/runtime/testing/TestClient";
import { confirmPayment } from "@tests/shop/confirmPayment";
import { expect, it } from "vitest";
import { NsgOp, NsgRequest } from "@/activity/serverGrowth/protocol";
import { NsgOffer, nsgGoods, nsgOffers } from "@/activity/serverGrowth/rules";
import { currencyField } from "@/core/goods/currencies";
import { type GoodsAmount, mergeGoods, previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { FEN_PER_YUAN, PlayerRequest } from "@/core/player/protocol";
import { AuraType } from "@/cultivation/aura/protocol";
import { activationPack } from "@/cultivation/aura/rules";
import { GoldGoods } from "@/draw/gold/protocol";
import { onlineMinutes, stepPreviewKey } from "@/guide/welfare/hallRules";
import { BID_TOKEN, BidRequest, BidType } from "@/guild/bids/protocol";
import { PlatformRequest, ShareOp } from "@/platform/bridge/protocol";
import { PlatformAwardPre } from "@/platform/bridge/rules";
import { CampType, campsOfType } from "@/pve/campaign/camps";
import { stepsOfGrade } from "@/pve/crossBoss/rules";
import { HARMONY_BOSS } from "@/pve/darkShadow/protocol";
import { harmonySteps } from "@/pve/darkShadow/rules";
import { cardId } from "@/shop/cards/protocol";
import { dailyReward } from "@/shop/cards/rules";
import { PaymentPush } from "@/shop/payment/protocol";
import { EmailVO } from "@/social/mail/EmailVO";
import { MailPush, type MailRecord } from "@/social/mail/protocol";
import { modeOf } from "../../battle/bossRoom/BossMode";
import { give } from "../../core/goods/inventory";
import { updateProfile } from "../../core/player/profile";
import { auctionFor } from "../../guild/bids";
import { createGuild, enrol, guildOf, strike } from "../../guild/guilds";
import { updatePack } from "../../shop/packStates";
import { charged } from "../../shop/payments";

interface Case {
  name: string;
  /** The letter that brings it. */
  key: string;
  /**
   * Runs on a fresh server just after ann has logged in, and before any night passes.
   */
  earn(ann: TestClient, server: TestServer): void;
  /**
   * Called only after the nights have passed, not while the table is being built.
   */
  goods(): GoodsAmount[];
}

const PRICE = 10;

/**
 * A size of 0 in all three bags leaves no room for goods that need a place.
 */
const fillBags = (player: Player) => updateProfile(player, { materialBagSize: 0, propBagSize: 0, cardBagSize: 0 });

/** Puts up a lot for a guild in which the player is, and bids all that he has been given for it. */
function bidForSpoils(player: Player): void {
  // Keeps to the player's own guild if he has one, since the lot and the later bid must belong to
  // the same guild.
  const guild = guildOf(player) ?? createGuild(player.world, "新盟", player);
  auctionFor(player.world, guild, `${GoldGoods.ticket},1,${PRICE}`);
  // Only hands out the tokens; the case sends the bid itself. A bid of 10 then uses up exactly
  // this gift.
  give(player, [{ tid: BID_TOKEN, count: PRICE }], GoodsReason.Quiet);
}

/**
 * More than one, so that a reward mailed again on the second night would double its count and fail
 * the comparison.
 */
const NIGHTS = 2;

/** What comes anew each day, and so for every night that passes. */
const nightly = (goods: GoodsAmount[]) => Array.from({ length: NIGHTS }, () => goods).flat();

/**
 * Calls the boss mode's own damage hook with a bare room, so no fight has to be played. A mode
 * without that hook records nothing.
 */
function strikeBoss(ann: TestClient, sceneType: number, damage = 0): void {
  const room = { key: "", mapId: 0, sceneType, bosses: [], helpers: {}, blows: 0 };
  ann.onServer((player) => modeOf(player, sceneType).hurt?.(player, damage, room));
}
/**
 * Read by both `earn` and `goods`, so the damage dealt and the reward expected come from the same
 * step.
 */
const harmonyStep = () => harmonySteps(campsOfType(HARMONY_BOSS)[0] ?? {})[0];
const crossStep = () => stepsOfGrade(0)[0];

const cases: Case[] = [
  {
    name: "the day's payments",
    key: "day_over",
    // Raises the payment event directly, with no order to create or confirm.
    earn: (ann) => ann.onServer((player) => charged.emit(player, 6)),
    goods: () => previewGoods(stepPreviewKey("recharge", 0)),
  },
  {
    name: "time online",
    key: "day_over",
    earn(ann, server) {
      ann.gm("chapter 60");
      // The upper bound is included, so a first step of 5 minutes would advance the clock 6 times,
      // one minute past the target.
      for (let minute = 0; minute <= (onlineMinutes()[0] ?? 0); minute++) server.advance(MINUTE);
    },
    goods: () => previewGoods(stepPreviewKey("online", 0)),
  },
  {
    name: "the damage done to the harmony boss",
    key: "day_over",
    // The damage equals the first step's target, so merely reaching the target has to be enough.
    earn: (ann) => strikeBoss(ann, HARMONY_BOSS, harmonyStep()?.target),
    goods: () => previewGoods(harmonyStep()?.goods ?? ""),
  },
  {
    name: "the damage done to the cross boss",
    key: "day_over",
    earn: (ann) => strikeBoss(ann, CampType.CrossBoss, crossStep()?.target),
    goods: () => previewGoods(crossStep()?.goods ?? ""),
  },
  {
    name: "sharing the game",
    key: "day_over",
    earn: (ann, { server }) => ann.send(PlatformRequest.share, ShareOp.Report, ann.id, Math.floor(server.now / SECOND)),
    goods: () => previewGoods(PlatformAwardPre.dailyShare),
  },
  {
    name: "the daily gift of a bought card",
    key: "day_over",
    earn(ann, server) {
      ann.gm("chapter 13");
      // The fee is in fen, hence 68 yuan times the factor. The server answers with the created
      // order, which the next line confirms.
      ann.send(PlayerRequest.charge, null, null, null, { total_fee: 68 * FEN_PER_YUAN, subject: cardId(2) });
      confirmPayment(server, ann.last(PaymentPush.created));
    },
    // The payment itself reaches the day's first steps.
    goods: () => [
      ...nightly(dailyReward(2)),
      ...[0, 1, 2].flatMap((step) => previewGoods(stepPreviewKey("recharge", step))),
    ],
  },
  {
    name: "the daily gift of an egg that was paid for",
    key: "day_over",
    earn: (ann) =>
      ann.onServer((player) => {
        const pack = activationPack(AuraType.BlueEgg);
        // Records the purchase without a payment event, so unlike the bought card this case
        // expects no recharge steps.
        if (pack) updatePack(player, pack, { count: 1 });
      }),
    goods: () => nightly(previewGoods(activationPack(AuraType.BlueEgg)?.preview)),
  },
  {
    name: "tickets, when a chapter opens the draw to a full bag",
    key: "surplus",
    earn(ann) {
      // The bags must be full before the chapter jump, because the jump itself brings the tickets.
      ann.onServer(fillBags);
      ann.gm("chapter 60");
    },
    goods: () => [{ tid: GoldGoods.ticket, count: 10 }],
  },
  {
    name: "a group purchase, paid for with a full bag",
    key: "surplus",
    earn(ann, server) {
      ann.gm("chapter 60");
      // Here the jump comes first, so that only the purchase meets full bags.
      ann.onServer(fillBags);
      const { id = 0 } = nsgOffers(NsgOffer.GroupBuy, 1)[0] ?? {};
      confirmPayment(server, ann.send(NsgRequest.operate, NsgOp.Join, id).last(PaymentPush.created));
    },
    // Its jade needs no room.
    goods: () =>
      nsgOffers(NsgOffer.GroupBuy, 1)
        .slice(0, 1)
        .flatMap(nsgGoods)
        .filter(({ tid }) => !currencyField(tid)),
  },
  {
    name: "the tokens of somebody who is outbid, and whose bag is full",
    key: "surplus",
    earn(ann, server) {
      const bob = server.login("bob");
      for (const client of [ann, bob]) client.gm("chapter 60");
      ann.onServer((player) => {
        bidForSpoils(player);
        const rival = player.world.player(bob.id);
        const guild = guildOf(player);
        // The rival has to be in the same guild to bid on its lot.
        if (guild) enrol(guild, rival);
        // 20 tokens, which covers his bid of 11.
        give(rival, [{ tid: BID_TOKEN, count: 2 * PRICE }], GoodsReason.Quiet);
      });
      ann.send(BidRequest.bid, BidType.Guild, 1, PRICE);
      // Filled only after her bid has taken the tokens, so the 10 that come back when bob offers
      // 11 find no room.
      ann.onServer(fillBags);
      bob.send(BidRequest.bid, BidType.Guild, 1, PRICE + 1);
    },
    goods: () => [{ tid: BID_TOKEN, count: PRICE }],
  },
  {
    name: "the tokens bid in a guild that dissolves",
    key: "guild_bids_back",
    earn(ann) {
      ann.gm("chapter 60");
      ann.onServer(bidForSpoils);
      ann.send(BidRequest.bid, BidType.Guild, 1, PRICE);
      ann.onServer((player) => {
        const guild = guildOf(player);
        // Takes the founder out while her 10 tokens are still bid. Her bags are not full, so this
        // letter does not depend on a lack of room.
        if (guild) strike(guild, player);
      });
    },
    goods: () => [{ tid: BID_TOKEN, count: PRICE }],
  },
];

/**
 * Lays the pushed record over an `EmailVO`, whose `goods` then gives the attachments as a list.
 */
const goodsIn = (letter: MailRecord): GoodsAmount[] => Object.assign(new EmailVO(letter.eid), letter).goods;

/**
 * Adds up the counts by tid, so it doesn't matter how goods are split or ordered: 5 in each of two
 * letters equals 10 in one.
 */
const countsOf = (goods: GoodsAmount[]): Record<number, number> =>
  Object.fromEntries(mergeGoods(goods).map(({ tid, count }) => [tid, count]));

it.each(cases)("brings by mail, once, $name", async ({ key, earn, goods }) => {
  const server = await startTestServer();
  const ann = server.login("ann");
  earn(ann, server);
  for (let night = 0; night < NIGHTS; night++) server.advance(DAY);
  // Logging in again brings the whole mailbox, of which only letters with the case's key count.
  const letters = (server.login("ann").last(MailPush.all) ?? []).filter((letter) => letter.key === key);
  const owed = countsOf(goods());
  // Without this, a preview that yields nothing would match an empty mailbox and the case would
  // pass without testing anything.
  expect(owed).not.toEqual({});
  // Letters with the same key may carry other goods as well. Those are left out, but the counts of
  // the owed ones must match exactly.
  const found = letters.flatMap(goodsIn).filter(({ tid }) => tid in owed);
  expect(countsOf(found)).toEqual(owed);
});
