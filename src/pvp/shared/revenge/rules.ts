import { ConfigManager } from "@/core/config/ConfigManager";
import { asNumberRows, asNumbers } from "@/core/config/configParsers";
import type { PersonCard } from "@/social/people/PersonCard";

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** How often a day each way of revenge may be chosen. */
    MINE_REVENGE_COUNT: number[];
    /** The price of each way in jade, as the first number of its row. */
    MINE_REVENGE_IRONY: number[][];
  }
}
ConfigManager.instance.define("MINE_REVENGE_COUNT", asNumbers);
ConfigManager.instance.define("MINE_REVENGE_IRONY", asNumberRows);

/** By one's own strength, or with heaven's soldiers at one's side. */
export const RevengeKind = { Alone: 0, Helped: 1 } as const;
export type RevengeKind = (typeof RevengeKind)[keyof typeof RevengeKind];
export const REVENGE_KINDS: readonly RevengeKind[] = [RevengeKind.Alone, RevengeKind.Helped];

/** Whoever has wronged the player, and how often revenge was taken today, by kind. */
export interface RevengeRecord {
  foes: PersonCard[];
  used: number[];
}

export const noRevenge = (): RevengeRecord => ({ foes: [], used: [0, 0] });

export const revengeLeft = ({ used }: Pick<RevengeRecord, "used">, kind: RevengeKind): number =>
  (ConfigManager.instance.getDataByName("MINE_REVENGE_COUNT")?.[kind] ?? 0) - (used[kind] ?? 0);

/** Nothing while prices are not known. */
export const revengePrice = (kind: RevengeKind): number | undefined => {
  const prices = ConfigManager.instance.getDataByName("MINE_REVENGE_IRONY");
  return prices && (prices[kind]?.[0] ?? 0);
};

/** The preview key of what a successful revenge earns, by the preview type of a mode's bounties. */
export const revengeGoods = (bounties: string, kind: RevengeKind): string => `${bounties}_${kind + 1}`;
