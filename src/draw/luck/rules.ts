import type { GiftPackTemp } from "@/core/config/rows";
import { type DrawTypeInfo, STAGE_CLAIMED } from "@/draw/shared/protocol";
import { type ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { LuckCondition } from "./protocol";

const NO_RECORD: DrawTypeInfo = {};

/** Whether the player's best or worst ten draw is as a reward for luck asks. */
export function isLuckReached({ type1, value1 = 0 }: GiftPackTemp, { mhma = 0, mhmi = 0 } = NO_RECORD): boolean {
  if (type1 === LuckCondition.Lucky) return mhma >= value1;
  return type1 === LuckCondition.Unlucky && mhmi >= 1 && mhmi <= value1;
}

export const luckState = (gift: GiftPackTemp, info: DrawTypeInfo = NO_RECORD): ClaimState =>
  claimStateOf(isLuckReached(gift, info), Boolean(info.mma?.[gift.tid]));

export const stageState = ({ tid, value1 = 0 }: GiftPackTemp, { rc = 0, ca }: DrawTypeInfo = NO_RECORD): ClaimState =>
  claimStateOf(rc >= value1, ca?.[tid] === STAGE_CLAIMED);

const MOST_ROWS = 8;

/** At most eight: those still to be claimed in their order, and then the claimed ones from the last back. */
export function luckRows(gifts: readonly GiftPackTemp[], info: DrawTypeInfo = NO_RECORD): GiftPackTemp[] {
  const isClaimed = ({ tid }: GiftPackTemp) => Boolean(info.mma?.[tid]);
  const claimed = gifts.filter(isClaimed).reverse();
  return [...gifts.filter((gift) => !isClaimed(gift)), ...claimed].slice(0, MOST_ROWS);
}
