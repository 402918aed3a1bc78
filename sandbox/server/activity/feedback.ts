import { ensure, type Player } from "@sandbox/server/runtime";
import { measuredIn, targetOf } from "@/activity/feedback/rules";
import type { GiftPackTemp } from "@/core/config/rows";
import { progressOf } from "../core/conditions";

/** For the `packChecks` of a feedback track that measures a condition: free or paid, a pack comes with its target. */
export function ensureFeedbackReached(player: Player, pack: GiftPackTemp): void {
  ensure((progressOf(player, ...measuredIn(pack)) ?? 0) >= targetOf(pack), "the target is not reached");
}
