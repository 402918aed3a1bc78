import type { UpgradeTemp } from "@/core/config/rows";
import { Slot } from "@/core/features/Slot";

/** The grade of the element skill that a part has at a star. The companions whose parts have elements fill it. */
export const partElementSlot = new Slot<(part: UpgradeTemp, star: number) => number>("element skill of a part");
