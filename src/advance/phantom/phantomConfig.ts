import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberMap, asNumberRows } from "@/core/config/configParsers";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** How many of each of a qi part's items its stars take, from the first star on. */
    PHANTOM_GOD_COST_NUM: number[][];
    /** The rows that stand for the groups of talent skills, each with the active cards that open it. */
    PHANTOM_SKILL: Record<number, number>;
    /** Phantoms that need another place in a profile: the type, the scale per mille, and how far off they stand. */
    PHD_INFO_POS: number[][];
  }
}
ConfigManager.instance.define("PHANTOM_GOD_COST_NUM", asNumberRows);
ConfigManager.instance.define("PHANTOM_SKILL", asNumberMap);
ConfigManager.instance.define("PHD_INFO_POS", asNumberRows);

export const partCosts = (star: number): readonly number[] =>
  ConfigManager.instance.getDataByName("PHANTOM_GOD_COST_NUM")?.[star - 1] ?? [];

export const skillThresholds = (): Readonly<Record<number, number>> =>
  ConfigManager.instance.getDataByName("PHANTOM_SKILL") ?? {};

export const profilePlaces = (): readonly number[][] => ConfigManager.instance.getDataByName("PHD_INFO_POS") ?? [];
