import type { EventName } from "@/core/events/DispatcherManager";
import { Slot } from "@/core/features/Slot";

/** What the world screen needs of the passes that are earned on the road. */
export interface RoadPasses {
  checkTogDisplay(passType: number): boolean;
  open(): void;
  hasDot(): boolean;
  dotEvents: readonly EventName[];
}

export const ROAD_PASS_TYPES = [7, 20, 14] as const;

export const roadPassesSlot = new Slot<RoadPasses>("passes of the world screen");
