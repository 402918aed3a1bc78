import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** By the wipes already used: the number of the next, and the goods and count that it costs; 0 for a free one. */
    CAMP_WIPE_NEED: number[][];
  }
}
ConfigManager.instance.define("CAMP_WIPE_NEED", asNumberRows);

export const wipePrices = (): number[][] => ConfigManager.instance.getDataByName(ConfigConst.CAMP_WIPE_NEED) ?? [];
