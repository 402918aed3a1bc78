import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { IndulgenceGiftCate } from "@/core/config/IndulgenceGiftCate";
import type { GiftPackTemp } from "@/core/config/rows";
import { RankType } from "@/social/ranks/RankType";
import type { RankRewards } from "@/social/ranks/rankSteps";
import { type TryRules, tryRules } from "../shared/tries";
import type { DanBattleInfo } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The last rank of each reward band. */
    RANK_70: number[];
    /** By dan: the VIP grade that a challenge to its first place takes. */
    LEVEL_BATTLE_GOD_WAR: number[];
    /** The fights a day. */
    PVP_DAN_BATTLE: number[];
    /** How many more can be bought in a day, and the price of one in jade. */
    DAN_BATTLE_BUY: number[];
  }
}
ConfigManager.instance.define("RANK_70", asNumbers);
ConfigManager.instance.define("LEVEL_BATTLE_GOD_WAR", asNumbers);
ConfigManager.instance.define("PVP_DAN_BATTLE", asNumbers);
ConfigManager.instance.define("DAN_BATTLE_BUY", asNumbers);

/** The master type of the rewards for reaching a rank. */
export const DAN_STEPS = 84;

/** The lists of the dans, from the lowest. */
export const DAN_RANKS: readonly RankType[] = [
  RankType.DANBATTTLE_RANK_1,
  RankType.DANBATTTLE_RANK_2,
  RankType.DANBATTTLE_RANK_3,
  RankType.DANBATTTLE_RANK_4,
  RankType.DANBATTTLE_RANK_5,
];

/** Read when asked for, as the tables come later than the code. */
export const danRewards = (dan: number): RankRewards => ({
  get ends() {
    return ConfigManager.instance.getDataByName("RANK_70") ?? [];
  },
  preview: `386_${dan}`,
});

export function danTries(): TryRules {
  const { instance } = ConfigManager;
  return tryRules([
    ...(instance.getDataByName("PVP_DAN_BATTLE") ?? []),
    ...(instance.getDataByName("DAN_BATTLE_BUY") ?? []),
  ]);
}

export const firstPlaceVip = (dan: number): number =>
  ConfigManager.instance.getDataByName("LEVEL_BATTLE_GOD_WAR")?.[dan - 1] ?? 0;

export const danSteps = (): GiftPackTemp[] => IndulgenceGiftCate.instance.getMasTypeTempByMas(DAN_STEPS);

/** A step names a dan and a rank. Whoever has come further has reached it, and no rank reaches nothing. */
export function isStepReached(
  { value1 = 0, p2 = 0 }: GiftPackTemp,
  { hhl, hh }: Pick<DanBattleInfo, "hhl" | "hh">,
): boolean {
  return hhl > value1 || (hhl === value1 && hh > 0 && hh <= p2);
}
