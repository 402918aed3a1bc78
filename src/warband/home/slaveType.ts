import { Slot } from "@/core/features/Slot";

/** Of those who work for nobody, and may therefore join a band. */
export const FREE = 3;

/** What the black factory says of a player. */
export const slaveTypeSlot = new Slot<(uid: number) => number>("workers of the black factory");
