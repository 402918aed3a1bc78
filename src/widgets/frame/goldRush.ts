import { Slot } from "@/core/features/Slot";

/** The type of the scene that the player is in. */
export const sceneTypeSlot = new Slot<() => number>("scene type");

const GOLD_RUSH_SCENE = 20;

/** Whether gold comes in without pause. Headers wait until that is over. */
export const isGoldRush = (): boolean => sceneTypeSlot.get()?.() === GOLD_RUSH_SCENE;
