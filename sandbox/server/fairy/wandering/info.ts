import { dailyRecord, type Player, playerRecord, playerTimer, SECOND } from "@sandbox/server/runtime";
import { type FairyPvpInfo, WanderingPush } from "@/fairy/wandering/protocol";
import { recoverFights } from "@/fairy/wandering/rules";
import type { Opponent } from "@/pve/modes/mirror/Opponent";
import { RankType } from "@/social/ranks/RankType";
import { refuseWithTip } from "../../core/notices";
import { cardOf, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { hasRoadPrivilege } from "../road";

const RECOVERY = { maximum: 8, seconds: 1800, gain: 1 };
/** How much faster fights recover with the road's privilege. */
const PRIVILEGE_GAIN = 0.2;

export interface Met {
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
export const scores = playerRecord("wanderingScore", () => ({ score: 0, boxes: 0 }));
export const today = dailyRecord("wanderingToday", () => ({
  refreshed: 0,
  bought: 0,
  leaderMet: false,
}));

const recoveryOf = (player: Player): FairyPvpInfo["recovery"] => [
  RECOVERY.maximum,
  RECOVERY.seconds * (hasRoadPrivilege(player) ? 1 - PRIVILEGE_GAIN : 1),
  RECOVERY.gain,
];

/** The player's fights, with those that have recovered. */
export function fightsOf(player: Player) {
  const record = wandering.of(player);
  const state = { count: record.count, countTime: record.countTime, recovery: recoveryOf(player) };
  recoverFights(state, player.second);
  record.count = state.count;
  record.countTime = state.countTime;
  return record;
}

export function addScore(player: Player, points: number): void {
  scores.of(player).score += points;
  addRankScore(player, RankType.YUNYOU_RANK, points);
}

export function spendFight(player: Player): void {
  const record = fightsOf(player);
  if (record.count <= 0) refuseWithTip("yunyou_none_left");
  if (record.count >= RECOVERY.maximum) record.countTime = player.second;
  record.count--;
  record.total++;
}

const opponentOf = (player: Player, { id, score, beaten }: Met): Opponent => ({
  ...cardOf(personById(player.world, id)),
  score,
  beaten,
});

/** The player's dot lights once all have recovered. */
export const fightRecovered = playerTimer("wanderingFight", sendInfo);

export function sendInfo(player: Player): void {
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
