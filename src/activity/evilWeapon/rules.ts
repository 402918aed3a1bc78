import type { FunnyCondVo } from "@/activity/model/protocol";

/** Marks the tier that is a weapon itself, in its condition's `p6`. The others are its pieces. */
export const WHOLE_WEAPON = 1;

interface WeaponTier {
  conditionList: readonly Partial<FunnyCondVo>[];
  haveGet: number;
}

/** A condition's `p5` is the place of its weapon, from 1. */
export const weaponOf = ({ conditionList: [condition] }: WeaponTier): number => condition?.p5 ?? 0;
const isWhole = ({ conditionList: [condition] }: WeaponTier): boolean => condition?.p6 === WHOLE_WEAPON;

export const piecesOf = <T extends WeaponTier>(tiers: readonly T[], weapon: number): T[] =>
  tiers.filter((tier) => weaponOf(tier) === weapon && !isWhole(tier));

export const wholeWeapon = <T extends WeaponTier>(tiers: readonly T[], weapon: number): T | undefined =>
  tiers.find((tier) => weaponOf(tier) === weapon && isWhole(tier));

/** The weapon that the player is at: the first that has not been won, or else the last. */
export function currentWeapon(tiers: readonly WeaponTier[]): number {
  const weapons = tiers.filter(isWhole);
  return weaponOf(
    weapons.find(({ haveGet }) => haveGet === 0) ?? weapons[weapons.length - 1] ?? { conditionList: [], haveGet: 0 },
  );
}
