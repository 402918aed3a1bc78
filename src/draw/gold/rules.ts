import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";
import type { GoodsAmount } from "@/core/goods/goodsList";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The gold draw's milestones: "total draws,goods id|…". */
    LSKGM_TARGETS: number[][];
  }
}
ConfigManager.instance.define("LSKGM_TARGETS", asNumberRows);

export interface Milestone extends GoodsAmount {
  /** The draw that brings it, counted from the very first. */
  total: number;
}

/** The next draw whose prize is certain. After the last milestone, it comes again each time as many draws are made. */
export function nextMilestone(total: number): Milestone | undefined {
  const rows = ConfigManager.instance.getDataByName(ConfigConst.LSKGM_TARGETS) ?? [];
  const [next, tid = 0] = rows.find(([draws = 0]) => draws > total) ?? [];
  if (next) return { total: next, tid, count: 1 };
  const [every = 0, last = 0] = rows.at(-1) ?? [];
  return every > 0 ? { total: (Math.floor(total / every) + 1) * every, tid: last, count: 1 } : undefined;
}

/** Before these, a hundred draws at once are not offered. */
const HUNDRED_FROM = { serverDay: 9, total: 1000 };

export const isHundredOffered = (serverDay: number, total: number): boolean =>
  serverDay >= HUNDRED_FROM.serverDay && total >= HUNDRED_FROM.total;
