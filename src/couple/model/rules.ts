import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumber } from "@/core/config/configParsers";
import { DAY_SECONDS, HOUR_SECONDS, MS_PER_SECOND } from "@/core/time/units";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What a divorce costs whoever wants it, in the couple's coins; 0 or missing for nothing. */
    SELF_FATE: number;
  }
}

ConfigManager.instance.define("SELF_FATE", asNumber, 0);

export const COUPLE_SWITCH = 176;

/** The click flag that remembers a look at the couple's frame. */
export const COUPLE_VISITED = 31_490;

/** What couples earn and spend. */
export const COUPLE_COIN = 113401001;

/** A marriage lasts at least this long, in milliseconds. */
const LEAST_MARRIAGE = 2 * HOUR_SECONDS * MS_PER_SECOND;

/** The first day counts. */
export const daysTogether = (marriedAt: number, now: number): number =>
  1 + Math.floor((now - marriedAt) / (DAY_SECONDS * MS_PER_SECOND));

export const canDivorce = (marriedAt: number, now: number): boolean => now - marriedAt >= LEAST_MARRIAGE;

export const divorcePrice = (): number => ConfigManager.instance.getDataByName("SELF_FATE") ?? 0;
