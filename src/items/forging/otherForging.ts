import { Slot } from "@/core/features/Slot";

/** Another player's `equip_up`: stone levels by equipment sub type. */
export const otherStoneLevelsSlot = new Slot<(uid: number) => Readonly<Record<number, number>> | undefined>(
  "other players' stone levels",
);
