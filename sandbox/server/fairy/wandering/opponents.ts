/*
 * Runs the fights against a company of four opponents chosen by the player's power. A challenge
 * spends a fight and notes the opponent's place in record.fight; a report, a sweep or a forfeit
 * then goes through settle, which clears that place, scores and pays. When all four are beaten,
 * settle draws a new company and adds a demon.
 */
import { ensure, found, type Player, worldRecord } from "@sandbox/server/runtime";
import { StaticData } from "@/core/config/StaticData";
import { Currency } from "@/core/goods/currencies";
import type { GoodsAmount } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import {
  DEMON_PLACE,
  DEMON_SCENE,
  WANDERING_COMMENTS,
  WANDERING_SCENE,
  WanderingPush,
} from "@/fairy/wandering/protocol";
import { canSweep, changePrice, LOST_GOODS, WON_GOODS } from "@/fairy/wandering/rules";
import { SouthRelicPush } from "@/pve/southRelic/protocol";
import { MapOutcome, MapPush } from "@/world/map/protocol";
import { charge, ensureAgreed } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { powerOf } from "../../core/player/power";
import { fairCopyOf } from "../../pvp/copyOf";
import { evenFoes } from "../../pvp/evenFoes";
import { grantedFights } from "../../pvp/grantedFights";
import { comment } from "../../social/barrage/barrage";
import { giveOrMail } from "../../social/mail/mail";
import { allPeople, capOf, personById } from "../../social/people/people";
import { ensureAway } from "../../world/maps";
import { roadPrize } from "../road";
import { addScore, fightsOf, type Met, sendInfo, spendFight, today, wandering } from "./info";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    WANDERING_DEMON_MAP: number;
  }
}

/** By place: about how strong an opponent is, beside the player, and what he is worth. */
const OPPONENTS = [
  { power: 0.6, score: 10 },
  { power: 0.8, score: 15 },
  { power: 0.95, score: 20 },
  { power: 1.05, score: 30 },
] as const;
const SCORE_OF_DEFEAT = 3;
const RECORDS_KEPT = 10;
export const records = worldRecord("wanderingRecords", () => ({ lines: [] as string[] }));

function findOpponents(player: Player): Met[] {
  const shares = OPPONENTS.map(({ power }) => power);
  const met = evenFoes(player, allPeople(player.world), shares);
  // The index ties an opponent to his row in OPPONENTS, and challenge relies on it again for the
  // power. If fewer than four are found, the places left over get id 0, so the list keeps its
  // length.
  return OPPONENTS.map(({ score }, index) => ({ id: met[index]?.id ?? 0, score, beaten: false }));
}

export function meetOpponents(player: Player): void {
  const record = wandering.of(player);
  // Only an empty list is filled here, so asking again does not give new opponents for free.
  if (record.met.length === 0) record.met = findOpponents(player);
  sendInfo(player);
}

export function changeOpponents(player: Player, agreedPrice: number): void {
  // record.fight is an index into met, so the list must not be exchanged while the player is
  // fighting somebody from it.
  ensureAway(player, WANDERING_SCENE, DEMON_SCENE);
  const day = today.of(player);
  const price = changePrice(day) ?? refuseWithTip("shop67");
  ensureAgreed(price, agreedPrice);
  charge(player, [{ tid: Currency.point, count: price }], GoodsReason.Purchase);
  day.refreshed++;
  // Demons already earned are given up along with the old company.
  Object.assign(wandering.of(player), { met: findOpponents(player), demon: 0 });
  sendInfo(player);
}

export function challenge(player: Player, place: number): void {
  const record = fightsOf(player);
  // The demon costs no fight: the client is just told the map, and the count of demons falls when
  // he is beaten. Without a demon the place is looked up among the opponents like any other.
  if (place === DEMON_PLACE && record.demon) {
    player.push(WanderingPush.demon, { map: StaticData.WANDERING_DEMON_MAP });
    return;
  }
  const met = found(record.met[place], "no such opponent");
  ensure(!met.beaten, "beaten already");
  fights.ensureFree(player);
  // A fight that was granted and has not begun is not paid for again.
  if (record.fight === undefined) spendFight(player);
  // A fight already paid for may move to another opponent, as the new place simply overwrites the
  // old.
  record.fight = place;
  sendInfo(player);
  player.push(WanderingPush.opponent, fairCopyOf(player, met.id, OPPONENTS[place]?.power));
}

function noteVictory(player: Player, met: Met): void {
  const line = JSON.stringify([player.name, personById(player.world, met.id).name, met.score]);
  const { lines } = records.of(player.world);
  lines.push(line);
  // With eleven lines this removes the oldest one. With four the number to delete is -6, which
  // splice treats as zero.
  lines.splice(0, lines.length - RECORDS_KEPT);
  comment(player.world, WANDERING_COMMENTS, [line]);
}

/**
 * Both outcomes of a fight end here. The place is cleared before anything is paid, and without an
 * open fight the result is an empty list, so a second call pays nothing. Beating the third
 * opponent adds 20 points, losing to him 3.
 */
function settle(player: Player, won: boolean, reason: GoodsReason = GoodsReason.Quiet): GoodsAmount[] {
  const record = wandering.of(player);
  const met = record.fight === undefined ? undefined : record.met[record.fight];
  record.fight = undefined;
  if (!met) return [];
  const score = won ? met.score : SCORE_OF_DEFEAT;
  const goods = roadPrize(player, won ? WON_GOODS : LOST_GOODS);
  met.beaten = won;
  addScore(player, score);
  giveOrMail(player, goods, reason);
  if (won) noteVictory(player, met);
  // A defeat leaves its opponent unbeaten and open to another challenge, so the company is
  // complete only after four victories. noteVictory has run by then and does not depend on the
  // list that is replaced here.
  if (record.met.every(({ beaten }) => beaten)) {
    record.met = findOpponents(player);
    record.demon++;
  }
  sendInfo(player);
  return goods;
}

export const fights = grantedFights({
  mode: "wandering",
  sceneType: WANDERING_SCENE,
  isOpen: (player) => wandering.of(player).fight !== undefined,
  lose: (player) => void settle(player, false, GoodsReason.Reward),
  // Takes back what spendFight did to the counters: 7 left and a total of 12 become 8 and 11. No
  // score or goods are involved.
  callOff(player) {
    const record = fightsOf(player);
    record.fight = undefined;
    record.count++;
    record.total--;
  },
});

/** Beats somebody far weaker without a fight. */
export function sweep(player: Player, place: number): void {
  const record = fightsOf(player);
  const { id, beaten } = found(record.met[place], "no such opponent");
  // Looked up before settle, which may replace the company, because the name is still needed for
  // the push.
  const person = personById(player.world, id);
  ensure(!beaten, "beaten already");
  ensure(canSweep({ new_all_count: record.total }, capOf(person), powerOf(player)), "he would fight");
  fights.ensureFree(player);
  if (record.fight === undefined) spendFight(player);
  // settle finds its opponent through this field, so a sweep has to open the fight before it can
  // win it.
  record.fight = place;
  const awards = settle(player, true);
  player.push(SouthRelicPush.sweep, { stype: WANDERING_SCENE, r: MapOutcome.Win, oppo_name: person.name, awards });
}

/**
 * A result of 1 is a victory and any other number a defeat.
 */
export function reportFight(player: Player, result: number): void {
  fights.ensureUnderWay(player);
  const awards = settle(player, result === 1);
  player.push(MapPush.result, {
    stype: WANDERING_SCENE,
    r: result === 1 ? MapOutcome.Win : MapOutcome.Loss,
    awards,
  });
}
