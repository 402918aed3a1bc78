import { rowOf, rowsOf } from "@/advance/shared/rules/upgradeRows";
import type { UpgradeTemp } from "@/core/config/rows";
import { BADGE_TYPE } from "./badgeType";

/** The operations of `GuildOp.Badge`. */
export const BadgeOp = { Buy: 1, Wear: 2 } as const;

export const badgeRows = (): UpgradeTemp[] => rowsOf(BADGE_TYPE);
export const badgeRow = (sonType: number): UpgradeTemp | undefined => rowOf(BADGE_TYPE, sonType);

/** A badge without a price comes with the guild's level, which its `p1` names. */
export const isLevelEmblem = ({ cost }: UpgradeTemp): boolean => !cost;

/** The badges that a guild of that level has by itself. */
export const badgesOfLevel = (level: number): number[] =>
  badgeRows()
    .filter((row) => isLevelEmblem(row) && level >= Number(row.p1 ?? 0))
    .map(({ sonType }) => sonType);

/** The one in use first, then those that are owned. */
export function badgeOrder(worn: number, owned: readonly number[]) {
  const rankOf = ({ sonType }: UpgradeTemp) => (sonType === worn ? 0 : owned.includes(sonType) ? 1 : 2);
  return (a: UpgradeTemp, b: UpgradeTemp): number => rankOf(a) - rankOf(b) || (a.sort ?? 0) - (b.sort ?? 0);
}
