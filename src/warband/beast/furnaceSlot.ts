import { Slot } from "@/core/features/Slot";
import type { DisplayObject } from "@/engine";

/** The furnace that the beast keeps: its slots, shown below it, and the pop-up that speeds them up. */
export const beastFurnaceSlot = new Slot<{ view(): DisplayObject; speedUp(): void }>("furnace of the guardian beast");
