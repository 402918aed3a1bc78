import type { FunnyCondVo } from "@/activity/model/protocol";

/** The goods have a price, `p3`. The other tiers are gifts, which open by how much all players have bought. */
export const isForSale = ({
  conditionList: [condition],
}: {
  conditionList: readonly Partial<FunnyCondVo>[];
}): boolean => Boolean(condition?.p3);
