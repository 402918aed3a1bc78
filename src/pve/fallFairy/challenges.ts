/*
 * Gives `offerChallenge` the dungeon's counts, price and purchase request.
 */
import { App } from "@/core/App";
import type { Challenges } from "./buyChallenge";
import { FallFairyMsgProxy } from "./FallFairyMsgProxy";
import { FallFairyOp } from "./protocol";
import { dungeonPrice } from "./rules";

/** The challenges of the dungeon. */
export const dungeonChallenges: Challenges = {
  // Read at each call, so the counts are current.
  counts: () => App.fallfairy.campInfo,
  price: dungeonPrice,
  buy: () => FallFairyMsgProxy.fallFairySend(FallFairyOp.Buy),
};
