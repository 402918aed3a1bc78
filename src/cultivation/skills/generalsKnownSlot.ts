import { Slot } from "@/core/features/Slot";

/** Whether the player knows the heavenly generals. */
export const generalsKnownSlot = new Slot<() => boolean>("the heavenly generals");
