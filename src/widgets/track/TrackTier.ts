import type { GoodsAmount } from "@/core/goods/goodsList";
import type { ClaimState } from "../kit/claimState";

export interface TrackReward {
  goods: readonly GoodsAmount[];
  state: ClaimState;
  claim(): void;
}

/** One goal of a track: what everybody gets for it, and what those get who have paid. */
export interface TrackTier {
  /** What its node says. */
  label: string;
  reached: boolean;
  free: TrackReward;
  best: TrackReward;
  /** The better rewards still have to be unlocked. */
  locked: boolean;
}
