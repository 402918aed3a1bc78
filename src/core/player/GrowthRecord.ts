/**
 * Derives both the counter names and their type from the same lists, so a name added to a list
 * reaches the type and the new records together.
 */
const RARITIES = ["r", "sr", "ssr", "sssr", "ur"] as const;
const COUNTED_BY_RARITY = ["hero", "gw_star", "gw_awaken", "mount", "fly", "pet", "weapons", "fire", "wing"] as const;
const TOTALS = [
  ...(["gw_yuhun", "gw_shenqi", "gw_tianfu", "gw_stage", "gw_star", "gw_awaken", "gw_yh_group"] as const),
  ...(["act_gw", "act_fly", "act_fire", "act_mount", "act_pet", "act_weapons"] as const),
  ...(["mount", "fly", "pet", "weapons", "fire", "wing", "doom"] as const),
  ...(["equip_6", "equip_7", "equip_star", "equip_intensify", "gem_grade"] as const),
] as const;

type Counter = `${(typeof COUNTED_BY_RARITY)[number]}_${(typeof RARITIES)[number]}` | (typeof TOTALS)[number];

/** How far the growth systems have come, in total and by rarity ("mount_ssr"). */
export type GrowthRecord = Record<Counter, number>;

export function createGrowthRecord(): GrowthRecord {
  // Nine systems by five rarities give 45 names, from `hero_r` to `wing_ur`.
  const byRarity = COUNTED_BY_RARITY.flatMap((system) => RARITIES.map((rarity) => `${system}_${rarity}`));
  // `Object.fromEntries` forgets the exact names, hence the cast. Every counter starts at 0, never
  // undefined.
  return Object.fromEntries([...byRarity, ...TOTALS].map((counter) => [counter, 0])) as GrowthRecord;
}
