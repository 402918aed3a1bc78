import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { ConditionTest } from "@/core/conditions/rules";
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The seconds until a dead player lives again, and the price of not waiting. */
    REVIVE_TIME: number[];
  }
}
ConfigManager.instance.define("REVIVE_TIME", asNumbers);

/** Privilege rows whose rewards are the free revivals of each fight. */
export const FREE_REVIVAL_PRIVILEGE = 13;

export function freeRevivals(test?: ConditionTest): number {
  return PrivilegeTempCate.instance.getTotalRewardByMas(FREE_REVIVAL_PRIVILEGE, test);
}

/** In premium currency. */
export function revivalPrice(): number {
  return ConfigManager.instance.getDataByName(ConfigConst.REVIVE_TIME)?.[1] ?? 0;
}

export function revivalSeconds(): number {
  return ConfigManager.instance.getDataByName(ConfigConst.REVIVE_TIME)?.[0] ?? 0;
}
