import {
  arg,
  dailyRecord,
  dayOf,
  defineServerFeature,
  ensure,
  found,
  MINUTE,
  Order,
  on,
  type Player,
  playerRecord,
  playerTimer,
  SECOND,
  when,
  worldRecord,
} from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { MODE_SWITCHES, RoadMode } from "@/fairy/road/protocol";
import {
  DEMON_PLACE,
  DEMON_SCENE,
  type FairyPvpInfo,
  FairyPvpOp,
  LeaderOp,
  WANDERING_COMMENTS,
  WANDERING_FIGHTS_CONDITION,
  WANDERING_LEFT_CONDITION,
  WANDERING_SCENE,
  WANDERING_TICKET_KIND,
  WanderingPush,
  WanderingRequest,
} from "@/fairy/wandering/protocol";
import {
  boxGoodsKey,
  changePrice,
  DEMON_GOODS,
  fightOffer,
  isBoxClaimed,
  LOST_GOODS,
  leaderGoods,
  recoverFights,
  stageScores,
  WANDERING_RANK_REWARDS,
  WON_GOODS,
} from "@/fairy/wandering/rules";
import { guardOf } from "@/pve/modes/floors/rules";
import type { Opponent } from "@/pve/modes/mirror/Opponent";
import { BarragePush } from "@/social/barrage/protocol";
import { RankType } from "@/social/ranks/RankType";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import type { BossMode } from "../battle/bossRoom/BossMode";
import { charge, give } from "../core/goods/inventory";
import { ticketEffect } from "../core/goods/using";
import { refuseWithTip } from "../core/notices";
import { powerOf } from "../core/player/power";
import { profileOf } from "../core/player/profile";
import { ensureOpen } from "../core/switches";
import { copyOf, fairCopyOf } from "../pvp/copyOf";
import { grantedFights } from "../pvp/grantedFights";
import { weeklyScore } from "../pvp/weeks";
import { comment, frameFollowed } from "../social/barrage/barrage";
import { giveOrMail, sendMail } from "../social/mail/mail";
import { allPeople, capOf, cardOf, type Person, personById } from "../social/people/people";
import { chapterAtPower } from "../social/people/progress";
import { everyWeek, peopleBoard } from "../social/ranks/RankBoard";
import { boardOf, standingsOf } from "../social/ranks/standings";
import { addRankScore, rankScoreOf } from "../social/ranks/tally";
import { ensureAway, refuseEntry } from "../world/maps";
import { hasRoadPrivilege, roadPrivilegeBought, roadPrize } from "./road";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    WANDERING_DEMON_MAP: number;
  }
}

const SWITCH = MODE_SWITCHES[RoadMode.Wandering];
const RECOVERY = { maximum: 8, seconds: 1800, gain: 1 };
/** How much faster fights recover with the road's privilege. */
const PRIVILEGE_GAIN = 0.2;

/** By place: about how strong an opponent is, beside the player, and what he is worth. */
const OPPONENTS = [
  { power: 0.6, score: 10 },
  { power: 0.8, score: 15 },
  { power: 0.95, score: 20 },
  { power: 1.05, score: 30 },
] as const;
/** Of those whose strength fits, how many may turn up. */
const CHOICE = 6;
const SCORE_OF_DEFEAT = 3;
const DEMON_SCORE = 40;
/** Beside a chapter's boss. */
const DEMON_STRENGTH = { lifeScale: 0.65, atkScale: 0.6 };
const LEADER_POWER = 1.05;
const RECORDS_KEPT = 10;
/** What the most eager resident has gathered by the end of a week: about the last box of each day. */
const RESIDENTS_SCORE = 1800;

interface Met {
  id: number;
  score: number;
  beaten: boolean;
}

export const wandering = playerRecord("wandering", () => ({
  met: [] as Met[],
  /** How many demons wait: one for each company of wanderers that the player has beaten. */
  demon: 0,
  count: RECOVERY.maximum,
  countTime: 0,
  total: 0,
  /** The place of the opponent in the fight that is under way. */
  fight: undefined as number | undefined,
  /** The day on which the duel with the leader began that is under way. */
  leaderDay: undefined as number | undefined,
}));
/** Not in the daily record, as boxes left unopened are mailed the day after. */
const scores = playerRecord("wanderingScore", () => ({ score: 0, boxes: 0 }));
const today = dailyRecord("wanderingToday", () => ({
  refreshed: 0,
  bought: 0,
  leaderMet: false,
}));
const records = worldRecord("wanderingRecords", () => ({ lines: [] as string[] }));

const recoveryOf = (player: Player): FairyPvpInfo["recovery"] => [
  RECOVERY.maximum,
  RECOVERY.seconds * (hasRoadPrivilege(player) ? 1 - PRIVILEGE_GAIN : 1),
  RECOVERY.gain,
];

/** The player's fights, with those that have recovered. */
function fightsOf(player: Player) {
  const record = wandering.of(player);
  const state = { count: record.count, countTime: record.countTime, recovery: recoveryOf(player) };
  recoverFights(state, player.second);
  record.count = state.count;
  record.countTime = state.countTime;
  return record;
}

function findOpponents(player: Player): Met[] {
  const { world } = player;
  const own = powerOf(player);
  const met: Person[] = [];
  const others = allPeople(world).filter(({ id }) => id !== player.id);
  for (const { power } of OPPONENTS) {
    const misfit = (person: Person) => Math.abs(capOf(person) - power * own);
    const fitting = others
      .filter(({ id }) => !met.some((each) => each.id === id))
      .map((person) => ({ person, misfit: misfit(person) }))
      .sort((a, b) => a.misfit - b.misfit);
    const { person } = found(world.pick(fitting.slice(0, CHOICE)), "nobody to meet");
    met.push(person);
  }
  const weakestFirst = met.sort((a, b) => capOf(a) - capOf(b));
  return OPPONENTS.map(({ score }, index) => ({ id: weakestFirst[index]?.id ?? 0, score, beaten: false }));
}

const opponentOf = (player: Player, { id, score, beaten }: Met): Opponent => ({
  ...cardOf(personById(player.world, id)),
  score,
  beaten,
});

/** The player's dot lights once all have recovered. */
const fightRecovered = playerTimer("wanderingFight", sendInfo);

function sendInfo(player: Player): void {
  const { met, demon, count, countTime, total } = fightsOf(player);
  const recovery = recoveryOf(player);
  const [maximum, interval] = recovery;
  if (count < maximum) fightRecovered.set(player, (countTime + interval) * SECOND);
  const { refreshed, bought, leaderMet } = today.of(player);
  const { score, boxes } = scores.of(player);
  player.push(WanderingPush.info, {
    list: met.map((each) => opponentOf(player, each)),
    dscore: score,
    index: boxes,
    demon: demon > 0,
    leaderMet,
    count,
    countTime,
    refreshed,
    bought,
    recovery,
    new_all_count: total,
  });
}

function ask(player: Player): void {
  const record = wandering.of(player);
  if (record.met.length === 0) record.met = findOpponents(player);
  sendInfo(player);
}

function buy(player: Player, count: number): void {
  const record = fightsOf(player);
  const day = today.of(player);
  const offer = fightOffer(day) ?? refuseWithTip("co30");
  ensure(count > 0 && offer.bought + count <= offer.most, "more than are sold");
  charge(player, [{ tid: Currency.point, count: count * offer.price }], GoodsReason.Purchase);
  day.bought += count;
  record.count += count;
  sendInfo(player);
}

function change(player: Player): void {
  ensureAway(player, WANDERING_SCENE, DEMON_SCENE);
  const day = today.of(player);
  const price = changePrice(day) ?? refuseWithTip("shop67");
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.refreshed++;
  Object.assign(wandering.of(player), { met: findOpponents(player), demon: 0 });
  sendInfo(player);
}

function spendFight(player: Player): void {
  const record = fightsOf(player);
  if (record.count <= 0) refuseWithTip("yunyou_none_left");
  if (record.count >= RECOVERY.maximum) record.countTime = player.second;
  record.count--;
  record.total++;
}

function challenge(player: Player, place: number): void {
  const record = fightsOf(player);
  if (place === DEMON_PLACE && record.demon) {
    player.push(WanderingPush.demon, { map: StaticData.WANDERING_DEMON_MAP });
    return;
  }
  const met = found(record.met[place], "no such opponent");
  ensure(!met.beaten, "beaten already");
  fights.ensureFree(player);
  // A fight that was granted and has not begun is not paid for again.
  if (record.fight === undefined) spendFight(player);
  record.fight = place;
  sendInfo(player);
  player.push(WanderingPush.opponent, fairCopyOf(player, met.id, OPPONENTS[place]?.power));
}

function noteVictory(player: Player, met: Met): void {
  const line = JSON.stringify([player.name, personById(player.world, met.id).name, met.score]);
  const { lines } = records.of(player.world);
  lines.push(line);
  lines.splice(0, lines.length - RECORDS_KEPT);
  comment(player.world, WANDERING_COMMENTS, [line]);
}

function settle(player: Player, won: boolean): GoodsAmount[] {
  const record = wandering.of(player);
  const met = record.fight === undefined ? undefined : record.met[record.fight];
  record.fight = undefined;
  if (!met) return [];
  const score = won ? met.score : SCORE_OF_DEFEAT;
  const goods = roadPrize(player, won ? WON_GOODS : LOST_GOODS);
  met.beaten = won;
  scores.of(player).score += score;
  addRankScore(player, RankType.YUNYOU_RANK, score);
  giveOrMail(player, goods, GoodsReason.Quiet);
  if (won) noteVictory(player, met);
  if (record.met.every(({ beaten }) => beaten)) {
    record.met = findOpponents(player);
    record.demon++;
  }
  sendInfo(player);
  return goods;
}

const fights = grantedFights({
  mode: "wandering",
  sceneType: WANDERING_SCENE,
  isOpen: (player) => wandering.of(player).fight !== undefined,
  lose: (player) => void settle(player, false),
  callOff(player) {
    const record = fightsOf(player);
    record.fight = undefined;
    record.count++;
    record.total--;
  },
});

function report(player: Player, result: number): void {
  fights.ensureUnderWay(player);
  const awards = settle(player, result === 1);
  player.push(MapPush.result, {
    stype: WANDERING_SCENE,
    r: result === 1 ? MapOutcome.Win : MapOutcome.Loss,
    awards,
  });
}

function claim(player: Player, score: number): void {
  const record = scores.of(player);
  const box = stageScores().indexOf(score);
  ensure(box >= 0 && !isBoxClaimed({ index: record.boxes }, score), "no such box");
  if (record.score < score) refuseWithTip("themeday11");
  record.boxes |= 1 << box;
  give(player, roadPrize(player, boxGoodsKey(score)), GoodsReason.Reward);
  sendInfo(player);
}

/** The boxes that were not opened on their day follow by mail. */
function beginDay(player: Player): void {
  const { score, boxes } = scores.of(player);
  const unopened = stageScores().filter((each) => each <= score && !isBoxClaimed({ index: boxes }, each));
  for (const each of unopened) {
    sendMail(player, { key: "wandering_box", args: [each], goods: roadPrize(player, boxGoodsKey(each)) });
  }
  scores.reset(player);
  if (player.online) sendInfo(player);
}

/** He comes with the strength that is a match for the player, however far he leads. */
function challengeLeader(player: Player): void {
  const [leader] = standingsOf(player.world, boardOf(player.world, RankType.YUNYOU_RANK));
  ensure(!today.of(player).leaderMet, "met today");
  if (!leader || leader.id === player.id) refuseWithTip("yunyou_no_leader");
  wandering.of(player).leaderDay = dayOf(player.now);
  player.push(WanderingPush.leader, copyOf(player, leader.id, Math.round(LEADER_POWER * powerOf(player))));
}

/** A duel that outlasts midnight counts for the day on which it began. */
function reportLeader(player: Player, result: number): void {
  const record = wandering.of(player);
  ensure(record.leaderDay !== undefined, "no duel is under way");
  if (record.leaderDay === dayOf(player.now)) today.of(player).leaderMet = true;
  record.leaderDay = undefined;
  giveOrMail(player, roadPrize(player, leaderGoods(result)), GoodsReason.Quiet);
  sendInfo(player);
}

const demon: BossMode = {
  timeLimit: MINUTE,
  speaksFirst: true,
  admit(player) {
    if (!wandering.of(player).demon) refuseEntry("no demon waits");
  },
  boss(player, mapId) {
    const look = found(guardOf(profileOf(player).chapter), "no demon to lend");
    return { ...look, ...DEMON_STRENGTH, id: mapId, chapter: chapterAtPower(powerOf(player)) };
  },
  rewards: (player, { won }) => (won ? roadPrize(player, DEMON_GOODS) : []),
  settle(player, { won }) {
    if (!won) return;
    wandering.of(player).demon--;
    scores.of(player).score += DEMON_SCORE;
    addRankScore(player, RankType.YUNYOU_RANK, DEMON_SCORE);
    sendInfo(player);
  },
};

const DEEDS: Record<number, (player: Player, value: number) => void> = {
  [FairyPvpOp.Buy]: buy,
  [FairyPvpOp.Challenge]: challenge,
  [FairyPvpOp.Report]: report,
  [FairyPvpOp.Claim]: claim,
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
    on(WanderingRequest.act, [arg.oneOf([FairyPvpOp.Ask, FairyPvpOp.Change])], (player, op) => {
      ensureOpen(player, SWITCH);
      if (op === FairyPvpOp.Ask) ask(player);
      else change(player);
    }),
    on(WanderingRequest.act, [arg.oneOf(Object.keys(DEEDS).map(Number)), arg.natural], (player, op, value) => {
      ensureOpen(player, SWITCH);
      DEEDS[op]?.(player, value);
    }),
  ],
  conditions: {
    [WANDERING_FIGHTS_CONDITION]: (player) => wandering.of(player).total,
    [WANDERING_LEFT_CONDITION]: (player) => fightsOf(player).count,
  },
  rankBoards: {
    [RankType.YUNYOU_RANK]: peopleBoard({
      score: (player) => rankScoreOf(player, RankType.YUNYOU_RANK),
      residentScore: (resident) => weeklyScore(resident, "wandering", RESIDENTS_SCORE),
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
      player.push(BarragePush.comments, { frame, lines: records.of(player.world).lines });
    }),
  ],
});
