import { push, request } from "@/core/net/messages";

export const GLORY_SWITCH = 515;
/** The kind of record that tells who has done each deed. */
export const ALL_DEEDS = 1;

export interface DeedRecord {
  /** How many players have done it. */
  count: number;
}

/** By the id of the deed's task. */
export type DeedRecords = Record<number, DeedRecord>;

export const GloryDeedPush = { info: push<DeedRecords>(1250) };
export const GloryDeedRequest = { info: request<[kind: number, value: number | null]>(1121) };
