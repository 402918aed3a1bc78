import { push, request } from "@/core/net/messages";

export const RETRIEVE_SWITCH = 511;

/** The features whose rewards can be retrieved. */
export const RetrieveType = { DayTasks: 1, ActivityBoxes: 2, Camps: 3, PersonalBosses: 4, GuildWelfare: 5 } as const;
/** In a request: every type. */
export const ALL_TYPES = 0;

/** By type, the counts by goods id. */
export type RetrieveInfo = Record<number, Record<number, number>>;

export const RetrievePush = {
  /** With `open` it empties the list; otherwise each of its types is replaced. */
  info: push<RetrieveInfo & { open?: number }>(1244),
};

export const RetrieveRequest = { retrieve: request<[type: number]>(1115) };
