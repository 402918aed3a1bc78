import { push } from "@/core/net/messages";
import type { Seat } from "../palace";

export interface GodwareRecord {
  grade: number;
  /** In total, since the first grade. */
  exp: number;
  skill: number;
}

export const GodwarePush = { godware: push<Partial<Record<Seat, GodwareRecord>>>(32661) };
