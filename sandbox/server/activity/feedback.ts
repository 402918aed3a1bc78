import { ensure, type Player } from "@sandbox/server/runtime";
import { measuredIn, targetOf } from "@/activity/feedback/rules";
import { ConditionType } from "@/core/conditions/ConditionType";
import type { GiftPackTemp } from "@/core/config/rows";
import { progressOf } from "../core/conditions";
import { bestPowerOf } from "../core/player/power";

function measure(player: Player, pack: GiftPackTemp): number {
  const [type, subject] = measuredIn(pack);
  return type === ConditionType.Power ? bestPowerOf(player) : (progressOf(player, type, subject) ?? 0);
}

/** In a track that measures a condition: free or paid, a pack comes with its target. */
export const isFeedbackReached = (player: Player, pack: GiftPackTemp): boolean =>
  measure(player, pack) >= targetOf(pack);

/** For its `packChecks`. */
export const ensureFeedbackReached = (player: Player, pack: GiftPackTemp): void =>
  ensure(isFeedbackReached(player, pack), "the target is not reached");
