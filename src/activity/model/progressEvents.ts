import type { SignalName } from "@/core/events/DispatcherManager";
import { Registry } from "@/core/features/Registry";

/** By activity type, an event of its own that follows a change of the player's progress at once. */
export const progressEvents = new Registry<number, SignalName>("activity progress events");
