import type { ActivityData, ActivityTemplate } from "../model/protocol";

/** The entry group of the combined activity's general pages, which has no button of its own. */
export const COMBINED_GROUP = 80;
export const COMBINED_SWITCH = 32_901;
export const COMBINED_DAYS = 7;

/** The task condition that asks for so many goods, the task's `tar`, to be used for growing. */
export const CombinedTask = { UseGoods: 32_901 } as const;

/** The score beyond the last box. Every `p3` of it buy what that box holds once more; `p3` of the data counts these. */
export function spareScore({ bagList, p3 = 0 }: Pick<ActivityTemplate, "bagList" | "p3">, data: ActivityData): number {
  return Math.max(0, data.p1 - (bagList.at(-1)?.totalFinish ?? 0) - data.p3 * p3);
}
