import { Slot } from "@/core/features/Slot";
import type { PersonCard } from "../people/PersonCard";

/** The player's husband or wife. */
export type Spouse = Pick<PersonCard, "uid" | "name" | "sex" | "head" | "hfrm">;

export const spouseSlot = new Slot<() => Spouse | undefined>("the player's spouse");

export const spouse = (): Spouse | undefined => spouseSlot.get()?.();

/** The spouse first, then those online by power, then the others, the latest seen first. */
export function byPresence<T extends PersonCard>(people: readonly T[]): T[] {
  const partner = spouse()?.uid;
  return [...people].sort(
    (a, b) =>
      Number(b.uid === partner) - Number(a.uid === partner) ||
      b.on - a.on ||
      (a.on ? b.cap - a.cap : b.offlinetime - a.offlinetime),
  );
}
