/*
 * Keeps a player's standing on the ladder for one week: score, stage, wins, opened boxes and a log
 * of matches. Booking a match and claiming a box both go through ladderOf, which first starts a
 * fresh season if the week has changed, so neither adds to an old one. Box goods are given here or
 * mailed at that turnover, while promotion prizes are only returned, for the caller to hand out.
 */
import { ensure, found, type Player, playerRecord, weekOf } from "@sandbox/server/runtime";
import { type GoodsAmount, mergeGoods } from "@/core/goods/goodsList";
import { GoodsReason } from "@/core/goods/protocol";
import { isStepClaimed } from "@/pve/modes/steps/damageSteps";
import type { LadderRecord } from "@/pvp/crossArena/protocol";
import { matchTries, promotionKey, stageOf, winBoxKey, winCounts } from "@/pvp/crossArena/rules";
import { MapOutcome } from "@/world/map/protocol";
import { give } from "../../core/goods/inventory";
import { refuseWithTip } from "../../core/notices";
import { roadPrize } from "../../fairy/road";
import { sendMail } from "../../social/mail/mail";
import { personById, portraitOf } from "../../social/people/people";
import { dailyTries } from "../tries";

const SCORES = { won: 30, lost: -10 };
const LOG_LENGTH = 20;

const records = playerRecord("crossLadder", () => ({
  week: 0,
  score: 0,
  /** The best stage of the season, whose rewards have been paid. */
  stage: 1,
  wins: 0,
  boxes: 0,
  log: [] as LadderRecord[],
  matches: 0,
}));

export const matchesLeft = dailyTries("crossMatches", matchTries);

/** A week that has just ended still counts until its places are settled. */
export const ladderWeek = (now: number): number => weekOf(now - 1);

/** The player's season. The boxes that were not opened by its end come by mail. */
export function ladderOf(player: Player) {
  const record = records.of(player);
  const week = ladderWeek(player.now);
  if (record.week === week) return record;
  // Read before the reset, because the mail is worked out from the old season's wins and boxes.
  const { wins, boxes } = record;
  // The count in matches is left out, so it runs on across seasons.
  Object.assign(record, { week, score: 0, stage: 1, wins: 0, boxes: 0, log: [] });
  const unopened = winCounts().filter((least, box) => wins >= least && !isStepClaimed(boxes, box));
  const goods = mergeGoods(unopened.flatMap((least) => roadPrize(player, winBoxKey(least))));
  if (goods.length > 0) sendMail(player, { key: "cross_boxes", goods });
  return record;
}

/** @returns How the player's score has changed, and what new stages give. */
export function bookMatch(player: Player, won: boolean, opponent: number): { points: number; prizes: GoodsAmount[] } {
  const record = ladderOf(player);
  const score = Math.max(0, record.score + (won ? SCORES.won : SCORES.lost));
  const r = won ? MapOutcome.Win : MapOutcome.Loss;
  // The real change after the floor at zero: a loss at score 4 books -4, not -10.
  const points = score - record.score;
  record.log.unshift({ r, a: points, n: portraitOf(personById(player.world, opponent)), d: player.second });
  record.log.splice(LOG_LENGTH);
  record.score = score;
  record.matches++;
  if (won) record.wins++;
  const prizes: GoodsAmount[] = [];
  // Pays each stage passed, so going from 2 to 4 pays the keys of 2 and 3. The stage never falls
  // with the score, so climbing back pays nothing twice.
  for (; record.stage < stageOf(score); record.stage++) prizes.push(...roadPrize(player, promotionKey(record.stage)));
  return { points, prizes };
}

export function claimBox(player: Player, box: number): void {
  const record = ladderOf(player);
  const wins = found(winCounts()[box], "no such box");
  ensure(!isStepClaimed(record.boxes, box), "claimed already");
  if (record.wins < wins) refuseWithTip("swa6");
  // One bit for each box: box 2 adds 4 and leaves the others as they were.
  record.boxes |= 1 << box;
  give(player, roadPrize(player, winBoxKey(wins)), GoodsReason.Reward);
}
