/*
 * Names the lake's two pushes and the shape of the first.
 */
import { push } from "@/core/net/messages";

export interface SpiritLakeInfo {
  /** The lake's count. */
  ed?: number;
}

export const SpiritPush = { lake: push<SpiritLakeInfo>(722), skill: push<Record<string, number>>(723) };
