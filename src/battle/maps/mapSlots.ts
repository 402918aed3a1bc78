import { Slot } from "@/core/features/Slot";
import type { MapResult } from "@/world/map/protocol";

/** Starts the bullet comments of a boss node, unless they are running. */
export const startBarrageSlot = new Slot<(nodeId: number) => void>("bullet comments of a boss");

/** Builds the `awards` of a chaos-camp result. */
export const chaosCampRewardsSlot = new Slot<(result: MapResult) => void>("chaos-camp rewards");
