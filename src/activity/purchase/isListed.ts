import { canOrder } from "@/core/player/charging";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { TierStatus } from "../model/protocol";
import { isClaimedOut } from "../model/rules";

/** Where paying is not allowed, a tier for money is left out unless it has been bought. */
export const isListed = (tier: FunnyBagVo, yuan: number): boolean =>
  tier.status === TierStatus.Claimable || isClaimedOut(tier) || canOrder(yuan);
