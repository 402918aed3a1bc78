import { Slot } from "@/core/features/Slot";

/** Queues the offer of the first recharge, which comes to new players in place of the packs. */
export const firstChargePushSlot = new Slot<() => void>("push of the first recharge");
