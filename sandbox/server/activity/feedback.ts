import { ensure, type Player } from "@sandbox/server/runtime";
import { measuredIn, targetOf } from "@/activity/feedback/rules";
import type { GiftPackTemp } from "@/core/config/rows";
import { progressOf } from "../core/conditions";

/** In a track that measures a condition: free or paid, a pack comes with its target. */
export const isFeedbackReached = (player: Player, pack: GiftPackTemp): boolean =>
  (progressOf(player, ...measuredIn(pack)) ?? 0) >= targetOf(pack);

/** For its `packChecks`. */
export const ensureFeedbackReached = (player: Player, pack: GiftPackTemp): void =>
  ensure(isFeedbackReached(player, pack), "the target is not reached");
