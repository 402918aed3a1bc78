import { canOrder } from "@/core/player/charging";
import type { FunnyBagVo } from "../model/FunnyBagVo";
import { TierStatus } from "../model/protocol";
import { isClaimedOut } from "../model/rules";

/** The condition's `value` is in premium currency where the activity has a `p2`. */
const yuanOf = (tier: FunnyBagVo): number => (tier.activity.p2 ? 0 : (tier.getConditionInfo()?.value ?? 0));

/** Where paying is not allowed, a tier for money is left out unless it has been bought or a voucher pays for it. */
export const isListed = (tier: FunnyBagVo, yuan = yuanOf(tier)): boolean =>
  tier.status === TierStatus.Claimable || isClaimedOut(tier) || canOrder(yuan);
