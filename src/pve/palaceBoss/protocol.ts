import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** How many tickets of the palace are on sale each day, and the price of one. */
    PALACE_BOSS_BUY: number[];
  }
}
ConfigManager.instance.define("PALACE_BOSS_BUY", asNumbers);

/** Opens the hoard of a boss that has fallen while it was the player's. */
export const PALACE_TICKET = 500401300;

export function palaceSale(): { most: number; price: number } {
  const [most = 0, price = 0] = ConfigManager.instance.getDataByName("PALACE_BOSS_BUY") ?? [];
  return { most, price };
}
