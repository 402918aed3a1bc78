/*
 * Decides the dots of the floor exchange, for a single floor or for the whole activity.
 */
import { App } from "@/core/App";
import type { FunnyVo } from "../model/FunnyVo";
import { TierStatus } from "../model/protocol";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** Whether something on an open floor of the exchange can be paid for. */
    checkSelExchangeFloorRed(floor: number): boolean;
    checkSelExchangeRed(exchange: FunnyVo): boolean;
  }
}

export const floorExchangeChecks = {
  checkSelExchangeFloorRed(floor: number): boolean {
    // Without an exchange the list is empty and the answer false.
    const tiers = App.funny.getSelRechargeVo()?.bagList ?? [];
    // Whether the floor is open is left to the caller.
    return tiers.some((tier) => tier.getConditionInfo()?.value === floor && tier.status === TierStatus.Claimable);
  },
  checkSelExchangeRed: ({ hasReceiveBag }: FunnyVo): boolean => hasReceiveBag,
};
