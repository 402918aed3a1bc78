import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The attempts of the boss modes. Counting from 0, value 3 is how many can be bought a day and 4 their price. */
    BOSS_MAX_ATK_COUNT: number[];
  }
}
ConfigManager.instance.define("BOSS_MAX_ATK_COUNT", asNumbers);
