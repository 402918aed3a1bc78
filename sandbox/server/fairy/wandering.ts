/*
 * Wires the wandering fights into the server: requests go to the functions in the wandering
 * folder, while buying fights, claiming score boxes and beginning a new day are handled here.
 * Three records from info.ts carry the state: wandering holds fights and opponents, scores the
 * points and opened boxes, today the counters of the day. Code that changes them calls sendInfo
 * afterwards, which pushes the whole state to the client instead of the difference.
 */
import { arg, defineServerFeature, ensure, Order, on, type Player, when } from "@sandbox/server/runtime";
import { Currency } from "@/core/goods/currencies";
import { GoodsReason } from "@/core/goods/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import {
  DEMON_SCENE,
  FairyPvpOp,
  LeaderOp,
  WANDERING_COMMENTS,
  WANDERING_FIGHTS_CONDITION,
  WANDERING_LEFT_CONDITION,
  WANDERING_TICKET_KIND,
  WanderingRequest,
} from "@/fairy/wandering/protocol";
import { boxGoodsKey, fightOffer, isBoxClaimed, stageScores, WANDERING_RANK_REWARDS } from "@/fairy/wandering/rules";
import { BarragePush } from "@/social/barrage/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome } from "@/world/map/protocol";
import { charge, give } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { refuseWithTip } from "../core/notices";
import { ensureOpen } from "../core/switches";
import { weeklyScore } from "../pvp/weeks";
import { frameFollowed } from "../social/barrage/barrage";
import { sendMail } from "../social/mail/mail";
import { everyWeek, peopleBoard } from "../social/ranks/RankBoard";
import { rankScoreOf } from "../social/ranks/tally";
import { roadPrivilegeBought, roadPrize } from "./road";
import { demon } from "./wandering/demon";
import { fightRecovered, fightsOf, scores, sendInfo, today, wandering } from "./wandering/info";
import { challengeLeader, reportLeader } from "./wandering/leader";
import { challenge, changeOpponents, fights, meetOpponents, records, reportFight, sweep } from "./wandering/opponents";

const SWITCH = MODE_SWITCHES[RoadMode.Wandering];
/** What the most eager resident has gathered by the end of a week: that of somebody who uses up his fights twice a day. */
const RESIDENTS_SCORE = 3500;

/**
 * The count comes from the client, so it is held against what is left of today's offer: with most
 * at 5 and bought at 3, a count of 2 passes and 3 is refused. The charge stands before both
 * counters, so a charge that throws leaves them as they were.
 */
function buy(player: Player, count: number): void {
  const record = fightsOf(player);
  const day = today.of(player);
  const offer = fightOffer(day) ?? refuseWithTip("co30");
  ensure(count > 0 && offer.bought + count <= offer.most, "more than are sold");
  charge(player, [{ tid: Currency.point, count: count * offer.price }], GoodsReason.Purchase);
  day.bought += count;
  // fightsOf has already credited the recovered fights to this same record, so bought ones come on
  // top of them.
  record.count += count;
  sendInfo(player);
}

function claim(player: Player, score: number): void {
  const record = scores.of(player);
  // The position among the stages doubles as the bit number in boxes, so the score has to name a
  // stage exactly; anything else gives -1.
  const box = stageScores().indexOf(score);
  ensure(box >= 0 && !isBoxClaimed({ index: record.boxes }, score), "no such box");
  if (record.score < score) refuseWithTip("themeday11");
  // Opening the third stage sets bit 2: boxes of 3 (the first two) become 7.
  record.boxes |= 1 << box;
  give(player, roadPrize(player, boxGoodsKey(score)), GoodsReason.Reward);
  sendInfo(player);
}

/** The boxes that were not opened on their day follow by mail. */
function beginDay(player: Player): void {
  // Score and boxes are read before the reset below, so the mails go by the day that has ended.
  const { score, boxes } = scores.of(player);
  const unopened = stageScores().filter((each) => each <= score && !isBoxClaimed({ index: boxes }, each));
  for (const each of unopened) {
    sendMail(player, { key: "wandering_box", args: [each], goods: roadPrize(player, boxGoodsKey(each)) });
  }
  scores.reset(player);
  if (player.online) sendInfo(player);
}

/**
 * The meaning of the value depends on the deed: a count for Buy, the agreed price for Change, a
 * place for Challenge and Sweep, a result for Report and a stage's score for Claim. The keys also
 * serve as the list of operations that the request accepts.
 */
const DEEDS: Record<number, (player: Player, value: number) => void> = {
  [FairyPvpOp.Buy]: buy,
  [FairyPvpOp.Change]: changeOpponents,
  [FairyPvpOp.Challenge]: challenge,
  [FairyPvpOp.Report]: reportFight,
  [FairyPvpOp.Claim]: claim,
  [FairyPvpOp.Sweep]: sweep,
};

export default defineServerFeature({
  bossModes: { [DEMON_SCENE]: demon },
  order: Order.Late,
  requests: [
    on(WanderingRequest.leader, [LeaderOp.Challenge], (player) => {
      ensureOpen(player, SWITCH);
      challengeLeader(player);
    }),
    on(
      WanderingRequest.leader,
      [LeaderOp.Report, arg.oneOf([MapOutcome.Win, MapOutcome.Loss])],
      (player, _op, result) => reportLeader(player, result),
    ),
    on(WanderingRequest.act, [FairyPvpOp.Ask], (player) => {
      ensureOpen(player, SWITCH);
      meetOpponents(player);
    }),
    on(WanderingRequest.act, [arg.oneOf(Object.keys(DEEDS).map(Number)), arg.natural], (player, op, value) => {
      ensureOpen(player, SWITCH);
      DEEDS[op]?.(player, value);
    }),
  ],
  conditions: {
    // Recovery does not touch the total, so it is read directly, whereas the fights left must go
    // through fightsOf to include those regained since the last look.
    [WANDERING_FIGHTS_CONDITION]: (player) => wandering.of(player).total,
    [WANDERING_LEFT_CONDITION]: (player) => fightsOf(player).count,
  },
  rankBoards: {
    [RankType.YUNYOU_RANK]: peopleBoard({
      score: (player) => rankScoreOf(player, RankType.YUNYOU_RANK),
      residentScore: (resident) => 1 + weeklyScore(resident, "wandering", RESIDENTS_SCORE),
      rewards: WANDERING_RANK_REWARDS,
      period: everyWeek,
    }),
  },
  goodsEffects: [
    ticketEffect(WANDERING_TICKET_KIND, (player, count) => {
      fightsOf(player).count += count;
      sendInfo(player);
    }),
  ],
  timers: [fightRecovered],
  onLogin(player) {
    // Runs before sendInfo, so that the info shows whatever this did to a fight that was still
    // open.
    fights.onLogin(player);
    sendInfo(player);
  },
  onNewDay: beginDay,
  listeners: [
    ...fights.listeners,
    // Fights recover sooner from now on.
    when(roadPrivilegeBought, sendInfo),
    when(frameFollowed, (player, frame) => {
      if (frame !== WANDERING_COMMENTS) return;
      // A follower first gets the stored lines; later victories reach the frame one by one through
      // noteVictory.
      player.push(BarragePush.comments, { frame, lines: records.of(player.world).lines });
    }),
  ],
});
