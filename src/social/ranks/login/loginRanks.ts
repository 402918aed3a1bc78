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
    /** The lists whose leaders may greet the player after login, in their order, and a row for each. */
    RANKPOP_CONFIG?: { readonly [key: number]: LoginPopRow; readonly list: readonly string[] };
  }
}

const QUIET_DAYS = 3;

/** Queues the lists whose leaders the server has sent, each once a day. */
export function initLoginRank(): void {
  const config = StaticData.RANKPOP_CONFIG;
  if (!config || DateUtil.openServerDay() <= QUIET_DAYS) return;
  for (const key of config.list) {
    const row = config[Number(key)];
    const isWanted = row && App.rank.getLoginRank(key) && !App.common.checkDayRPClickStatus(Number(key));
    if (!isWanted || (row.openType && checkIsClose(row.openType, false))) continue;
    App.aqueue.addAction(LoginRankAction, row, key);
  }
}
