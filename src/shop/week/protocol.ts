import { push, request } from "@/core/net/messages";

export interface WeekPackData {
  /** The login days counted. */
  ld: number;
  /** A bit for each claimed day of the normal and of the SVIP track; that of day 1 is the lowest. */
  os: number;
  vs: number;
}

export const WeekTrack = { Normal: 1, Svip: 2 } as const;
export type WeekTrack = (typeof WeekTrack)[keyof typeof WeekTrack];

export const WeekPackPush = { state: push<Partial<WeekPackData>>(932) };
export const WeekPackRequest = { claim: request<[track: WeekTrack, day: number]>(898) };
