/*
 * Turns the configured yuan amounts and the player's recharge record into the steps that both the
 * tab's red dot and its page use.
 */
import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type HallStep, stepsOf } from "../welfare/hallRules";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The yuan paid within a day that each award takes, ascending. */
    DAILY_RECHARGE_YUAN: number[];
  }
}
ConfigManager.instance.define("DAILY_RECHARGE_YUAN", asNumbers);

/**
 * Falls back to an empty list without a configured value, so callers can loop without a check.
 */
export const rechargeTiers = (): number[] =>
  ConfigManager.instance.getDataByName(ConfigConst.DAILY_RECHARGE_YUAN) ?? [];

export function rechargeSteps({ yuan, claimed }: { yuan: number; claimed: number }): HallStep[] {
  return stepsOf("recharge", rechargeTiers(), yuan, claimed);
}
