/*
 * Hands out daily envelopes of money and sells packs that pay back their price, with one record
 * per player behind both. Opening an envelope stores its amount, payments on enough different days
 * release the total, and payOut then marks it as paid. A pack goes through buying, taking and
 * payOutTier, and what was not cashed out by the end of the round is settled in untaken. The
 * client learns of changes by getting the whole record pushed again, as it also does at login.
 */
import { arg, dayOf, defineServerFeature, ensure, on, type Player, playerRecord, when } from "@sandbox/server/runtime";
import { ActivityType } from "@/activity/model/ActivityType";
import { TierOp } from "@/activity/model/protocol";
import { isClaimedOut } from "@/activity/model/rules";
import { CashOut, EnvelopeOp, type RedEnvelopesInfo, RedEnvelopesPush } from "@/activity/redEnvelopes/protocol";
import { GIFTS_FOR_CASH, isOpened, RED_ENVELOPES_SWITCH, totalAmount } from "@/activity/redEnvelopes/rules";
import { PlayerRequest } from "@/core/player/protocol";
import { DateUtil } from "@/core/utils/DateUtil";
import { sumOf } from "@/core/utils/lists";
import { ensureOpen } from "../core/switches";
import { charged, type Product, sell } from "../shop/payments";
import { sendMail } from "../social/mail/mail";
import type { ActivityKind } from "./ActivityKind";
import { ActivityRun } from "./ActivityRun";
import { findTier, sendActivityChanges } from "./activities";
import { paidTier, tiersForSale } from "./commonKinds";
import { purchases, unclaimed } from "./unclaimed";

/**
 * Keys hold the state: m_ with a day for the amount in that envelope, sb for the days opened as
 * bits, xjhbm once the money is released, xjhbc once it is paid, and el_ with a tier id for each
 * pack paid out.
 */
const records = playerRecord("redEnvelopes", (): RedEnvelopesInfo => ({}));

/** In fen, by day: the least and the most that an envelope holds. */
const USUAL = [20, 80] as const;
const AMOUNTS: Partial<Record<number, readonly [number, number]>> = { 1: [88, 188], 3: [88, 188], 7: [188, 388] };

const send = (player: Player) => player.push(RedEnvelopesPush.record, records.of(player));

function open(player: Player): void {
  ensureOpen(player, RED_ENVELOPES_SWITCH);
  const record = records.of(player);
  const today = DateUtil.getDayNumber2();
  // A day number of zero or less has no envelope, and a day that was opened stays closed.
  ensure(today > 0 && !isOpened(record, today), "no envelope to open");
  const [least, most] = AMOUNTS[today] ?? USUAL;
  // The + 1 keeps the highest amount within reach: on day 2 it is 20 plus a number below 61, so 20
  // to 80.
  record[`m_${today}`] = least + player.world.randomBelow(most - least + 1);
  // Day 1 is the lowest bit. Opening on days 1 and 3 gives 1 | 4 = 5.
  record.sb = (record.sb ?? 0) | (1 << (today - 1));
  send(player);
}

/** Only marks the money as paid: an operator's payment service would be told here. */
function payOut(player: Player): void {
  const record = records.of(player);
  // Needs the release by countPaidDay, no earlier payout and at least some money in opened
  // envelopes.
  ensure(Boolean(record.xjhbm) && !record.xjhbc && totalAmount(record) > 0, "nothing to pay out");
  record.xjhbc = 1;
  send(player);
}

function payOutTier(player: Player, tierId: number): void {
  const { run, tier } = findTier(player, tierId);
  const record = records.of(player);
  // The id comes from the client, so tiers of other activities are turned away here, as are packs
  // not yet taken.
  ensure(run.activity.type === ActivityType.DirectCash && isClaimedOut(tier), "not a tier to pay out");
  ensure(!record[`el_${tierId}`], "paid out before");
  record[`el_${tierId}`] = 1;
  send(player);
}

/**
 * A pack bought with a ticket would turn the ticket into money, so only real payment is accepted.
 */
const cashPack: Product = { ...paidTier, name: "cash pack", takesMoneyOnly: true };

/** Packs that pay back what they cost. Money comes by no mail, so what was never cashed out is paid as the round ends. */
const cashTiers: ActivityKind = {
  ...tiersForSale,
  // One request serves two steps: with the operation Buy it starts a payment at the tier's price,
  // and otherwise it takes the tier.
  receive(run, tier, request) {
    const isPurchase = typeof request.extra === "object" && request.extra.op === TierOp.Buy;
    if (isPurchase) sell(run.player, cashPack, tier.id, tier.condition.value);
    else run.claim(tier);
  },
  untaken(activity, state, player) {
    const record = records.of(player);
    // Bought and not paid out is what counts, whether or not the pack was taken. With packs of 6
    // and 30 bought and the 30 cashed out, the mail says 6. The el_ marks must be read here before
    // they are deleted below.
    const owed = activity.bagList.filter(({ id }) => state.purchases[id] && !record[`el_${id}`]);
    const yuan = sumOf(owed, ({ conditionList: [condition] }) => condition?.value ?? 0);
    if (yuan > 0) sendMail(player, { key: "cash_paid", args: [yuan] });
    // The next round sells its tiers anew.
    for (const { id } of activity.bagList) delete record[`el_${id}`];
    send(player);
    return purchases(activity, state, player);
  },
};

/** Each day with a payment is one more gift, and the last one releases the money of the envelopes. */
const oneYuanGifts: ActivityKind = { untaken: unclaimed };

/**
 * In this activity's state p1 counts the paid days and p2 holds the last day counted, so a second
 * payment on the same day changes nothing. Without a running round, payments are not counted.
 */
function countPaidDay(player: Player): void {
  const run = ActivityRun.running(player, ActivityType.OneYuanGift);
  const today = dayOf(player.now);
  if (!run || run.state.actData.p2 === today) return;
  run.state.actData.p1++;
  run.state.actData.p2 = today;
  player.beforeCommit(sendActivityChanges);
  if (run.state.actData.p1 < GIFTS_FOR_CASH) return;
  // Setting the mark only releases the money. The player still has to ask for it through payOut.
  records.of(player).xjhbm = 1;
  send(player);
}

export default defineServerFeature({
  products: [cashPack],
  activityKinds: { [ActivityType.OneYuanGift]: oneYuanGifts, [ActivityType.DirectCash]: cashTiers },
  requests: [
    on(PlayerRequest.redEnvelope, [EnvelopeOp.Open], open),
    on(PlayerRequest.redEnvelope, [EnvelopeOp.CashOut, CashOut.Envelopes], payOut),
    on(PlayerRequest.redEnvelope, [EnvelopeOp.CashOut, CashOut.Tier, arg.count], (player, _op, _kind, tierId) =>
      payOutTier(player, tierId),
    ),
  ],
  listeners: [when(charged, countPaidDay)],
  onLogin: send,
});
