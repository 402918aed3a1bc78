import { Slot } from "@/core/features/Slot";

interface OtherStones {
  levels: readonly number[];
  /** The grade of the stone master. */
  master: number;
}

export const otherStonesSlot = new Slot<(uid: number) => OtherStones>("other players' stones");
