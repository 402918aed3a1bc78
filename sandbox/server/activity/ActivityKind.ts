import type { Player } from "@sandbox/server/runtime";
import type { ActivityProgress, ActivityTemplate, TierExtra } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ActivityRun, RunState, Tier } from "./ActivityRun";

/** What a reward request says besides the tier. */
export interface TierRequest {
  count: number;
  extra?: TierExtra;
}

/**
 * What the player has paid for, done or reached in a round, and not taken. It is asked when power, guild and goods are no
 * longer what they were, so whatever is measured must stand in the state.
 */
export type Untaken = (activity: ActivityTemplate, state: RunState, player: Player) => GoodsAmount[];

/** What a round begins with besides an empty state. */
export type Carried = Partial<Pick<RunState, "claims">> & { actData?: Partial<RunState["actData"]> };

/** How the activities of one type work. With nothing else set, a tier is claimed once `actData.p1` reaches its target. */
export interface ActivityKind {
  /** A tier's progress, which is compared with its `totalFinish`. */
  progress?(run: ActivityRun, tier: Tier): number;
  /**
   * Notes what grows without the player, such as what his guild does. It is asked every minute, and at a day's end also for
   * whoever is away.
   */
  measure?(run: ActivityRun): void;
  /** Answers the reward request in place of the plain claim. */
  receive?(run: ActivityRun, tier: Tier, request: TierRequest): void;
  /** What else the client is told. */
  report?(run: ActivityRun): Partial<Pick<ActivityProgress, "actData" | "p1" | "p2" | "onlineSeconds">>;
  /** What is mailed once the round is over: `unclaimed`, `purchases`, `nothing`, or something of its own. */
  untaken: Untaken;
  /** What was paid for on the way to a certain prize, which the player goes on with in the next round. */
  carried?(activity: ActivityTemplate, state: RunState): Carried;
  /** For tasks that bring another activity forward: how far those in `untaken` still do, before that one is settled. */
  untakenScore?(activity: ActivityTemplate, state: RunState): { type: number; points: number };
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By activity type. */
    activityKinds?: Readonly<Record<number, ActivityKind>>;
  }
}
