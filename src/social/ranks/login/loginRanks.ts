import { App } from "@/core/App";
import { StaticData } from "@/core/config/StaticData";
import { checkIsClose } from "@/core/switches/switchTests";
import { DateUtil } from "@/core/utils/DateUtil";
import type { RankType } from "../RankType";
import { LoginRankAction } from "./LoginRankAction";

export interface LoginPopRow {
  /** The layout: a list of the places, or a podium. */
  popType: number;
  /** The list that the server takes them from. */
  rankType: RankType;
  /** The function that must not be closed. */
  openType?: number;
}

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The lists of which one greets the player after login, in their order, and a row for each. */
    RANKPOP_CONFIG?: { readonly [key: number]: LoginPopRow; readonly list: readonly string[] };
  }
}

const QUIET_DAYS = 3;

/** Queues the list whose leaders the server has sent. One greeting a day is enough. */
export function initLoginRank(): void {
  const config = StaticData.RANKPOP_CONFIG;
  if (!config || DateUtil.openServerDay() <= QUIET_DAYS) return;
  if (config.list.some((key) => App.common.checkDayRPClickStatus(Number(key)))) return;
  for (const key of config.list) {
    const row = config[Number(key)];
    if (!row || !App.rank.getLoginRank(key) || (row.openType && checkIsClose(row.openType, false))) continue;
    App.aqueue.addAction(LoginRankAction, row, key);
    return;
  }
}
