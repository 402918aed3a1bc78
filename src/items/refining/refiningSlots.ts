import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import type { FurnaceKind, FurnaceRecord } from "./protocol";

/** Who keeps the record of each further furnace, and announces it. */
export const furnaceKeepers = new Registry<FurnaceKind, (record: FurnaceRecord) => void>("furnace keepers");

/** The refining pass, to which the furnace page leads. */
export const refiningPassSlot = new Slot<{
  isShown(): boolean;
  hasDot(): boolean;
  open(): void;
  events: readonly EventName[];
}>("refining pass");
