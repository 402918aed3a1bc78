import { Slot } from "@/core/features/Slot";

/** The share that the player saves on item prices of a luck type, from 0 to 1. */
export const drawReductionSlot = new Slot<(luckType: number) => number>("reduction of draw prices");
