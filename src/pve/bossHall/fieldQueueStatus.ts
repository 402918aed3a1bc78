/*
 * Works out one queue row in a fixed order of cases: no challenge left, a boss standing, all
 * bosses down. The first and last give a time to wait for, the middle one a state and a dot.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { QueueStatus } from "@/guide/daily/queueRows";
import { recover } from "../modes/steps/recovery";
import { FIELD_TICKET } from "./protocol";
import { bossChecks, bossesOfOwnTurn, isStanding } from "./redPoints";
import { fieldChallenges, fieldLimits, standsFrom } from "./rules";

/** How the field bosses stand in the queue of the day's activities. A ticket in the bag is one challenge more. */
export function fieldQueueStatus(): QueueStatus {
  const { campaign, clock, goods } = App;
  const nextChallenge = recover(campaign.manyBossCountInfo, fieldChallenges, clock.serverSecond);
  const challenges = campaign.manyBossCount + goods.getCountByTId(FIELD_TICKET);
  const title = Language.getString("boss_field_row", challenges, fieldLimits().most);
  if (challenges === 0) return { title, until: nextChallenge };
  const bosses = bossesOfOwnTurn();
  // The dot looks at `manyBossCount` without tickets, so tickets alone give the state but no dot.
  if (bosses.some(isStanding)) return { title, state: "public219", dot: bossChecks.checkManyBossRedpoint() };
  const revivals = bosses.map(({ tid }) => standsFrom(campaign.getCampVoById(tid)));
  // The earliest revival counts: 1203 and 1503 give 1203. The length is tested because `Math.min`
  // of nothing is Infinity.
  return revivals.length > 0 ? { title, until: Math.min(...revivals) } : { title };
}
