/*
 * Takes a player's box from its start to the claim and answers the other escort requests. The
 * record holds the star of the next box and the box now on its way; start turns the one into the
 * other, and claim clears it for the next. Robbers gather in the box meanwhile, and their number
 * decides what the owner gets. The request handlers change the records first and call sendInfo
 * last, so the client sees the finished state.
 */
import { arg, defineServerFeature, ensure, found, Order, on, type Player } from "@sandbox/server/runtime";
import { CommonPush } from "@/core/common/protocol";
import { Currency } from "@/core/goods/currencies";
import { previewGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { ESCORT_TICKET_KIND, EscortOp, STAR_TOKEN, YaoChiRequest } from "@/fairy/escort/protocol";
import {
  claimableStages,
  escortOffer,
  hasArrived,
  hurryPrice,
  leftAfter,
  lookPrice,
  mostStars,
  STAR_PRIVILEGE,
  stageGoods,
  starGoods,
  starTerms,
} from "@/fairy/escort/rules";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import { REVENGE_KINDS } from "@/pvp/shared/revenge/rules";
import { hasPrivilege } from "../../core/conditions";
import { charge, ensureAgreed, give, giveConfigured } from "../../core/goods/inventory";
import { ticketEffect } from "../../core/goods/using";
import { refuseWithTip } from "../../core/notices";
import { ensureOpen } from "../../core/switches";
import { giveOrMail, sendMail } from "../../social/mail/mail";
import { roadPrize, withRoadPrivilege } from "../road";
import { escorts } from "./boxes";
import { logs, NewsType, scores, sendInfo, tell, today, trips } from "./info";
import { awaitRaid, callConvoy, mock, raid, robBox, robConvoy, takeRevenge } from "./robberies";

const SWITCH = MODE_SWITCHES[RoadMode.JadePool];
/** A token raises the star with this chance; with the privilege it always does. */
const STAR_CHANCE = 0.6;

/**
 * The checks come before the trip is used, so a refusal costs none. The box keeps the star that
 * was reached, and the next one begins at 1 again. With the clock at 1000 and a trip of 600
 * seconds, the box ends at 1600.
 */
function start(player: Player): void {
  const record = escorts.of(player);
  ensure(!record.box, "a box is on its way");
  if (trips.left(player) <= 0) refuseWithTip("escort_none_left");
  trips.use(player);
  const { seconds } = starTerms(record.star);
  record.box = { star: record.star, end: player.second + seconds, robbers: [] };
  record.star = 1;
  awaitRaid(player, seconds);
}

function claim(player: Player): void {
  const record = escorts.of(player);
  const box = found(record.box, "no box");
  ensure(hasArrived({ et: box.end }, player.second), "still on its way");
  // Clearing the box makes a second claim fail with "no box". The local variable still holds it
  // for the score, the news and the goods.
  record.box = undefined;
  // The score counts the full star even if the box was robbed; robbers lessen only the goods.
  scores.of(player).score += box.star;
  tell(player, NewsType.Arrived, box);
  const goods = leftAfter(previewGoods(starGoods(box.star)), box.robbers.length);
  giveOrMail(player, withRoadPrivilege(player, goods), GoodsReason.Reward);
}

function chooseStar(player: Player): void {
  const record = escorts.of(player);
  // A star can be raised only between boxes and below the highest one, so a travelling box keeps
  // its own.
  ensure(!record.box && record.star < mostStars(), "no star to choose");
  // The price is that of the present star, and it is paid before the roll, so a failed try costs
  // the tokens too.
  charge(player, [{ tid: STAR_TOKEN, count: starTerms(record.star).tokens }], GoodsReason.Purchase);
  if (hasPrivilege(player, ...STAR_PRIVILEGE) || player.world.random() < STAR_CHANCE) record.star++;
  else player.push(CommonPush.tip, { key: "escort_star_dim" });
}

function hurry(player: Player): void {
  const box = found(escorts.of(player).box, "no box");
  // The price follows from the seconds that remain, so it has to be worked out before end is
  // moved.
  const price = hurryPrice(box.end - player.second);
  ensure(price > 0, "arrived");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  // Only the time changes: the box stays in the record, with its star and its robbers, until it is
  // claimed.
  box.end = player.second;
}

/**
 * The client sends the price it has shown, and the real one is worked out anew from the day's
 * looks. Comparing them before the charge keeps a second tap on the last free look from buying a
 * paid one.
 */
function look(player: Player, agreedPrice: number): void {
  const day = today.of(player);
  // Only a missing price refuses; a price of 0 passes, because ?? does not treat it as missing.
  const price = lookPrice(day) ?? refuseWithTip("shop67");
  ensureAgreed(price, agreedPrice);
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  // Raised after the payment, since the next price depends on the looks already taken.
  day.looked++;
  escorts.of(player).seen = [];
}

function buy(player: Player): void {
  const day = today.of(player);
  // The offer is read before bought is raised, and without an offer the order ends before any
  // charge.
  const { price } = escortOffer(day) ?? refuseWithTip("co30");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.bought++;
  trips.add(player, 1);
}

function claimStage(player: Player, stage: number): void {
  const record = scores.of(player);
  ensure(claimableStages(record).includes(stage), "nothing to claim");
  // Each stage has a bit of its own: stage 1 sets 1 and stage 3 sets 4, so a record with both
  // claimed holds 5.
  record.stages |= 1 << (stage - 1);
  give(player, roadPrize(player, stageGoods(stage)), GoodsReason.Reward);
}

function read(player: Player): void {
  logs.of(player).unread = false;
}

/**
 * The keys also serve as the list of operations that the first handler accepts. A deed added here
 * can be requested at once, but it gets the player and no further argument.
 */
const DEEDS: Record<number, (player: Player) => void> = {
  // Asking changes nothing; the answer is the info that the handler sends after each deed.
  [EscortOp.Ask]: () => {},
  [EscortOp.Start]: start,
  [EscortOp.Claim]: claim,
  [EscortOp.ChooseStar]: chooseStar,
  [EscortOp.Hurry]: hurry,
  [EscortOp.RobConvoy]: robConvoy,
  [EscortOp.CallConvoy]: callConvoy,
  [EscortOp.Buy]: buy,
  [EscortOp.Read]: read,
};

const { act } = YaoChiRequest;

export default defineServerFeature({
  order: Order.Late,
  requests: [
    on(act, [arg.oneOf(Object.keys(DEEDS).map(Number)), null, null, null], (player, op) => {
      ensureOpen(player, SWITCH);
      DEEDS[op]?.(player);
      sendInfo(player);
    }),
    on(act, [EscortOp.Look, arg.natural, null, null], (player, _op, price) => {
      ensureOpen(player, SWITCH);
      look(player, price);
      sendInfo(player);
    }),
    on(act, [EscortOp.Rob, arg.count, null, null], (player, _op, uid) => {
      ensureOpen(player, SWITCH);
      robBox(player, uid);
      sendInfo(player);
    }),
    on(act, [EscortOp.Stage, arg.count, null, null], (player, _op, stage) => {
      claimStage(player, stage);
      sendInfo(player);
    }),
    on(act, [EscortOp.Mock, arg.count, null, null], (player, _op, key) => {
      mock(player, key);
      sendInfo(player);
    }),
    on(act, [EscortOp.Revenge, arg.count, null, arg.oneOf(REVENGE_KINDS)], (player, _op, uid, _empty, kind) => {
      takeRevenge(player, uid, kind);
      sendInfo(player);
    }),
  ],
  goodsEffects: [
    ticketEffect(ESCORT_TICKET_KIND, (player, count) => {
      // The number of tickets used is the number of trips added.
      trips.add(player, count);
      sendInfo(player);
    }),
  ],
  timers: [raid],
  seedVeteran: (player) => giveConfigured(player, "VETERAN_ESCORT_GOODS"),
  onLogin: sendInfo,
  onNewDay(player) {
    // Stages reached but not claimed go out by mail. This has to come before the reset, which
    // clears the scores they are read from.
    for (const stage of claimableStages(scores.of(player))) {
      sendMail(player, { key: "escort_stage", args: [stage], goods: roadPrize(player, stageGoods(stage)) });
    }
    scores.reset(player);
    // The new day also runs for players who are away; they get the info at their next login.
    if (player.online) sendInfo(player);
  },
});
