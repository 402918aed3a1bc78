import { push, request } from "@/core/net/messages";
import type { Seat } from "../palace";

/** The go-to link to the godware of a seat. */
export const godwareJump = (seat: Seat): number => 326_600 + seat;

export interface GodwareRecord {
  grade: number;
  /** In total, since the first grade. */
  exp: number;
  skill: number;
}

export const GodwarePush = { godware: push<Partial<Record<Seat, GodwareRecord>>>(32661) };

export const GodwareRequest = {
  /** Feeds a seat's godware with all that is held and fits. */
  feed: request<[seat: number]>(32661),
  raiseSkill: request<[seat: number]>(32663),
};
