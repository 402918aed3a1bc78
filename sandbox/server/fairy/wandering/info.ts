import { dailyRecord, type Player, playerRecord, playerTimer, SECOND } from "@sandbox/server/runtime";
import { WanderingPush } from "@/fairy/wandering/protocol";
import type { Opponent } from "@/pve/modes/mirror/Opponent";
import { type Recovery, recovered } from "@/pve/modes/steps/recovery";
import { RankType } from "@/social/ranks/RankType";
import { refuseWithTip } from "../../core/notices";
import { cardOf, personById } from "../../social/people/people";
import { addRankScore } from "../../social/ranks/tally";
import { hasRoadPrivilege } from "../road";

const RECOVERY: Recovery = { most: 8, interval: 1800, regained: 1 };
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
  count: RECOVERY.most,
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

const recoveryOf = (player: Player): Recovery =>
  hasRoadPrivilege(player) ? { ...RECOVERY, interval: RECOVERY.interval * (1 - PRIVILEGE_GAIN) } : RECOVERY;

/** The player's fights, with those that have recovered. */
export function fightsOf(player: Player) {
  const record = wandering.of(player);
  const { count, since } = recovered(
    { count: record.count, since: record.countTime },
    recoveryOf(player),
    player.second,
  );
  return Object.assign(record, { count, countTime: since });
}

export function addScore(player: Player, points: number): void {
  scores.of(player).score += points;
  addRankScore(player, RankType.YUNYOU_RANK, points);
}

export function spendFight(player: Player): void {
  const record = fightsOf(player);
  if (record.count <= 0) refuseWithTip("yunyou_none_left");
  if (record.count >= RECOVERY.most) record.countTime = player.second;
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
  const { most, interval, regained } = recoveryOf(player);
  if (count < most) fightRecovered.set(player, (countTime + interval) * SECOND);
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
    recovery: [most, interval, regained],
    new_all_count: total,
  });
}
