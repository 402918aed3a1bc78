import type { UpgradeTemp } from "@/core/config/rows";
import { Slot } from "@/core/features/Slot";
import { Language } from "@/core/text/Language";

/** The grade of the element skill that a part has at a star. The companions whose parts have elements fill it. */
export const partElementSlot = new Slot<(part: UpgradeTemp, star: number) => number>("element skill of a part");

/** What a part with an element adds to the companions' skills of that element. */
export function elementSkill(part: UpgradeTemp, star: number): string {
  return Language.getString(`shikigami101_${part.p1}`, partElementSlot.get()?.(part, star) || 1);
}
