import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumbers } from "@/core/config/configParsers";
import { type GoodsAmount, previewGoods } from "@/core/goods/goodsList";
import type { LampDrawInfo } from "@/draw/shared/protocol";
import { LampKind } from "./protocol";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** What lights a lamp, the yuan that bring more of it, how many, and the draw coins that each is worth. */
    FIRELAMP_LOTTERY_CONFIG: number[];
    WEAPONSOUL_LOTTERY_CONFIG: number[];
    /** The preview keys of the great prizes by stage, and of their list. */
    FIRELAMP_LOTTERY_AWARD: number[];
    WEAPONSOUL_LOTTERY_AWARD: number[];
  }
}

const CONFIGS = {
  [LampKind.Fire]: { terms: "FIRELAMP_LOTTERY_CONFIG", awards: "FIRELAMP_LOTTERY_AWARD" },
  [LampKind.WeaponSoul]: { terms: "WEAPONSOUL_LOTTERY_CONFIG", awards: "WEAPONSOUL_LOTTERY_AWARD" },
} as const;
for (const { terms, awards } of Object.values(CONFIGS)) {
  ConfigManager.instance.define(terms, asNumbers);
  ConfigManager.instance.define(awards, asNumbers);
}

export const LAMPS = 9;

export interface LampTerms {
  /** Lights one lamp. */
  item: number;
  /** Who has paid so many yuan gets so many of the items, once. */
  threshold: number;
  gift: number;
  /** The draw coins that the player gets for each item that is left in the end. */
  worth: number;
}

export function lampTerms(kind: LampKind): LampTerms {
  const terms = ConfigManager.instance.getDataByName(CONFIGS[kind].terms) ?? [];
  const [item = 0, threshold = 0, gift = 0, worth = 0] = terms;
  return { item, threshold, gift, worth };
}

const awardsUnder = (kind: LampKind, place: number): GoodsAmount[] =>
  previewGoods(String(ConfigManager.instance.getDataByName(CONFIGS[kind].awards)?.[place] ?? ""));

/** The great prize of each stage. */
export const stageAwards = (kind: LampKind): GoodsAmount[] => awardsUnder(kind, 0);
/** The same, as they are listed for the player. */
export const listedAwards = (kind: LampKind): GoodsAmount[] => awardsUnder(kind, 1);

export const isOver = ({ l, m }: LampDrawInfo): boolean => l > m;

/** Whether every lamp of the stage burns, and its great prize is won. */
export const isStageLit = (info: LampDrawInfo): boolean => !isOver(info) && Object.keys(info.r).length >= LAMPS;

/** The name of the configuration value with the odds of a lamp. */
export const lampOdds = (kind: LampKind): string => `LAMP_ODDS_${kind}`;
