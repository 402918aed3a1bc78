import { request } from "@/core/net/messages";

/** The master types of the series that a draw has beside it. */
export const DayPacks = { TenDay: 93, FireLamp: 103 } as const;
export type DayPacks = (typeof DayPacks)[keyof typeof DayPacks];

export const DayPackSwitch: Record<DayPacks, number> = { [DayPacks.TenDay]: 444, [DayPacks.FireLamp]: 501 };

const CLAIM = 0;

export const DayPackRequest = {
  /** Takes a pack for nothing, once the big pack of its series is bought. */
  claim: request<[op: typeof CLAIM, packId: number]>(1026),
};
