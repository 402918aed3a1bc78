import { Slot } from "@/core/features/Slot";

/** Whether the player's privilege card of a kind is active. */
export const privilegeCardSlot = new Slot<(card: number) => boolean>("active privilege card");
