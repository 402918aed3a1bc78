import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { BidRecord } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The goods that pays an exchange, its price, and the tokens that it brings. */
    FAMILY_BID_EXCHANGE: number[];
  }
}
ConfigManager.instance.define("FAMILY_BID_EXCHANGE", asNumbers);

export const DAILY_EXCHANGES = 20;

const RAISE = 0.1;

/** The least that the next bid must be. */
export const nextBid = ({ cb = 0, acp = 0 }: BidRecord): number => (cb ? cb + Math.ceil(cb * RAISE) : acp);

export const exchangeTerms = (): readonly number[] => ConfigManager.instance.getDataByName("FAMILY_BID_EXCHANGE") ?? [];
