import { showTip } from "@/core/common/notices";
import { Slot } from "@/core/features/Slot";

/** One tier of the direct cash-out activity. */
export interface DirectCash {
  id: number;
  status: number;
}

export const activityClaimSlot = new Slot<(tierId: number, options: { op: number }) => void>("activity claims");
/** Whether the cash of a tier has been drawn. */
export const cashedOutSlot = new Slot<(tierId: number) => boolean>("direct cash-out");

const Status = { Fresh: 0, Payable: 2 } as const;

/** Takes a tier one step further: through the activity's rewards, and last by `cashOut`. */
export function advanceDirectCash({ id, status }: DirectCash, cashOut: () => void): void {
  const isCashedOut = cashedOutSlot.get();
  if (status !== Status.Payable) {
    activityClaimSlot.get()?.(id, { op: status === Status.Fresh ? 1 : 2 });
  } else if (isCashedOut?.(id)) {
    showTip("oneyuan02");
  } else if (isCashedOut) {
    cashOut();
    showTip("red_envelopes44");
  }
}
