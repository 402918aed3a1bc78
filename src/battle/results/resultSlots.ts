import { Registry } from "@/core/features/Registry";
import { Slot } from "@/core/features/Slot";
import type { DisplayObject } from "@/engine";

/** Makes the strip that shows what each companion did in the fight. */
export const companionStripSlot = new Slot<() => DisplayObject>("companions of a result");

/** Where a fight without rewards took place: on a floor, or against the boss of a name picture. */
interface ResultPlace {
  floor?: number;
  /** The key of which floor it was, where the mode calls it something else. */
  floorKey?: string;
  nameIcon?: string;
  /** The key of what to tell whoever has felled the boss. */
  slainKey?: string;
  /** The key of what the foe has left, if that is no boss. */
  lifeKey?: string;
}

/** By scene type. */
export const resultPlaces = new Registry<number, () => ResultPlace>("places of results");

/** A way in which the player could grow stronger at once. */
export interface GrowthAdvice {
  /** A picture that names the way. */
  icon: string;
  /** The go-to link to its page. */
  link: number;
}

/** Those that a defeat points to, the most worthwhile first. */
export const adviceSlot = new Slot<() => readonly GrowthAdvice[]>("advice after a defeat");
