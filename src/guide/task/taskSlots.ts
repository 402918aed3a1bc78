import type { EventName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";

/** Whether the turn-up model has received its data. */
export const turnUpReadySlot = new Slot<() => boolean>("turn-up data");

/** Opens the idle-reward screen, which a tap on the main task leads to. */
export const taskScreenSlot = new Slot<() => void>("screen of the task bar");

export interface TaskReminder {
  /** What the bubble on the task bar says in a few words, while there is something to fetch. */
  text(): string | undefined;
  events: readonly EventName[];
}

/** The first that has something to say is shown. */
export const taskReminders = new Registry<string, TaskReminder>("task bar reminders");
