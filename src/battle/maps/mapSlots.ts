import { Slot } from "@/core/features/Slot";

/** Starts the bullet comments of a boss node, unless they are running. */
export const startBarrageSlot = new Slot<(nodeId: number) => void>("bullet comments of a boss");
