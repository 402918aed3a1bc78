import { Slot } from "@/core/features/Slot";
import type { MapPanel } from "../boss/BossMapObiter";

/** Makes the button of the role aura that stands at the side of camps and bosses. */
export const auraEntrySlot = new Slot<() => MapPanel>("role aura beside the map");
