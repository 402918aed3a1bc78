import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { QueueStatus } from "@/guide/daily/queueRows";
import { bossChecks, bossesOfOwnTurn } from "./redPoints";
import { fieldLimits, recoverChallenges, standsFrom } from "./rules";

/** How the field bosses stand in the queue of the day's activities. */
export function fieldQueueStatus(): QueueStatus {
  const { campaign, clock } = App;
  const nextChallenge = recoverChallenges(campaign.manyBossCountInfo, clock.serverSecond);
  const title = Language.getString("boss_field_row", campaign.manyBossCount, fieldLimits().most);
  if (bossChecks.checkManyBossRedpoint()) return { title, state: "public219", dot: true };
  if (campaign.manyBossCount === 0) return { title, until: nextChallenge };
  const revivals = bossesOfOwnTurn().map(({ tid }) => standsFrom(campaign.getCampVoById(tid)));
  return revivals.length > 0 ? { title, until: Math.min(...revivals) } : { title };
}
