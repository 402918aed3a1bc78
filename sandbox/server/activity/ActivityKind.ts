import type { ActivityProgress, ActivityTemplate, TierExtra } from "@/activity/model/protocol";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ActivityRun, RunState, Tier } from "./ActivityRun";

/** What a reward request says besides the tier. */
export interface TierRequest {
  count: number;
  extra?: TierExtra;
}

/** How the activities of one type work. With nothing set, a tier is claimed once `actData.p1` reaches its target. */
export interface ActivityKind {
  /** A tier's progress, which is compared with its `totalFinish`. */
  progress?(run: ActivityRun, tier: Tier): number;
  /** Answers the reward request in place of the plain claim. */
  receive?(run: ActivityRun, tier: Tier, request: TierRequest): void;
  /** What else the client is told. */
  report?(run: ActivityRun): Partial<Pick<ActivityProgress, "actData" | "p1" | "p2" | "onlineSeconds">>;
  /** What the player had earned or paid for, but not taken when the round ended. By default, untaken purchases. */
  untaken?(activity: ActivityTemplate, state: RunState): GoodsAmount[];
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By activity type. */
    activityKinds?: Readonly<Record<number, ActivityKind>>;
  }
}
