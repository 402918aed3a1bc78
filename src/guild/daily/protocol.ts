import { request } from "@/core/net/messages";

declare module "../model/protocol" {
  interface GuildRecord {
    /** The player has not yet been shown round a guild. */
    newcomer?: boolean;
  }
}

/** What members do from day to day, as operations of `GuildRequest.operate`. */
export const DailyOp = { Welfare: 17, Worship: 26, GuideOpened: 36, GuideClosed: 84 } as const;

/** A go-to link. */
export const DONATION_JUMP = 31820;

export const DonationRequest = { donate: request<[kind: number]>(31820) };
