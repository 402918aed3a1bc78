import { type TierDefinition, type TierProgress, TierStatus } from "./protocol";
import { isClaimedOut } from "./rules";

type Tier = TierDefinition & Pick<TierProgress, "haveGet" | "status">;

const PLACE_OF_STATUS = { [TierStatus.Claimable]: 0, [TierStatus.Unmet]: 1, [TierStatus.Claimed]: 2 };

export const inTableOrder = (a: Tier, b: Tier): number => a.sort - b.sort || a.id - b.id;

/** For tasks and gifts: what can be claimed, then what is unfinished, then what is done. */
export const claimableFirst = (a: Tier, b: Tier): number =>
  PLACE_OF_STATUS[a.status] - PLACE_OF_STATUS[b.status] || inTableOrder(a, b);

/** For packs, which keep their places until they are sold out. */
export const soldOutLast = (a: Tier, b: Tier): number =>
  Number(isClaimedOut(a)) - Number(isClaimedOut(b)) || inTableOrder(a, b);
