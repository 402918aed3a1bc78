import { ConfigConst } from "@/core/config/ConfigConst";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import type { RankRewards } from "@/social/ranks/rankSteps";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** Relays a day, the points for a victory, for a defeat and for each fallen foe, the side's size, the least score. */
    FIGHT_TEAM_SPORTS_CONFIGS: number[];
  }
}
ConfigManager.instance.define("FIGHT_TEAM_SPORTS_CONFIGS", asNumbers);

export const RELAY_SCENE = 95;
export const RELAY_MAP = 32_181;
/** The preview keys of what a victory and a defeat bring. */
export const RelayPrize = { Victory: "band_relay_1", Defeat: "band_relay_2" } as const;

export const RELAY_REWARDS: RankRewards = { ends: [1, 2, 3, 5, 10, 20], preview: 489 };

export function relayTerms() {
  const terms = ConfigManager.instance.getDataByName(ConfigConst.FIGHT_TEAM_SPORTS_CONFIGS) ?? [];
  const [daily = 0, victory = 0, defeat = 0, fallen = 0, size = 1, leastScore = 0] = terms;
  return { daily, victory, defeat, fallen, size, leastScore };
}
