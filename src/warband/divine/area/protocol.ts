import { request } from "@/core/net/messages";

declare module "@/core/common/protocol" {
  interface TriggerEventRecord {
    /** Who has been sent to a mine, by son type. */
    msons?: number[];
  }
}
declare module "@/core/config/rows" {
  interface TriggerEventTemp {
    /** A mine wants so many companions (`p5`), of a quality (`p2`) and an element (`p6`), for so many seconds. */
    p5?: number;
    time?: number;
  }
}

/** The type of trigger event that is a mine. */
export const MINING_EVENT = 16;
/** Found in the divine areas, and spent to empty a mine at once. */
export const STAR_IRON = 126000001;

export const MiningOp = { Send: 1, FinishNow: 2, Claim: 3 } as const;

export const MiningRequest = {
  operate: request<[op: number, eventId: number, companions?: number[]]>(32491),
};
