import { showTip } from "@/core/common/notices";
import { Slot } from "@/core/features/Slot";

/** One tier of the direct cash-out activity. */
export interface DirectCash {
  id: number;
  status: number;
}

export const directCashSlot = new Slot<{
  claimActivityReward(id: number, options: { op: number }): void;
  isCashedOut(id: number): boolean;
}>("direct cash-out");

const Status = { Fresh: 0, Payable: 2 } as const;

/** Takes a tier one step further: through the activity's rewards, and last by `cashOut`. */
export function advanceDirectCash({ id, status }: DirectCash, cashOut: () => void): void {
  const activity = directCashSlot.get();
  if (!activity) return;
  if (status !== Status.Payable) {
    activity.claimActivityReward(id, { op: status === Status.Fresh ? 1 : 2 });
  } else if (activity.isCashedOut(id)) {
    showTip("oneyuan02");
  } else {
    cashOut();
    showTip("red_envelopes44");
  }
}
