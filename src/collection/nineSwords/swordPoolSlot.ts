import type { EventName } from "@/core/events/DispatcherManager";
import { Slot } from "@/core/features/Slot";

/** The guild's sword pool, which strengthens the swords. */
export interface SwordPool {
  /** What the pool adds now, such as "+20%". */
  bonus(): string;
  open(): void;
  events: readonly EventName[];
}

export const swordPoolSlot = new Slot<SwordPool>("guild sword pool");
