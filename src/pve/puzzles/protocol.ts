import { request } from "@/core/net/messages";

/** A fresh start in the same tower gives back the plays that its stairs have taken. */
export const StairsOp = { Climb: 1, StartAfresh: 2 } as const;
export type StairsOp = (typeof StairsOp)[keyof typeof StairsOp];

export const StairsRequest = {
  /** Says the activity's type first. The climbing stairs name a layer, and the new ones the tier of what is finished. */
  climb: request<[type: number, op: StairsOp, layer: number | null, tierId?: number]>(1128),
};
