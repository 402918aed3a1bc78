import type { BossListEntry } from "@/world/map/protocol";

/** A boss as its pop-up shows it: a skeletal model if `restype` is set. */
export interface RareBoss {
  id: number;
  model: string;
  restype?: number;
  name?: string;
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player has chosen which of the map's bosses to fight. */
    BOSS_SELECTED: [boss: BossListEntry | RareBoss];
  }
}

/** Stands for a rare boss that has not come out yet. */
const RARE_TO_COME: BossListEntry = { id: 0, sp: 1 };

/** By id, and the rare boss last. */
export function orderBosses(bosses: readonly BossListEntry[], expectsRare: boolean): BossListEntry[] {
  const common = bosses.filter(({ sp }) => sp !== 1).sort((a, b) => a.id - b.id);
  const rare = bosses.findLast(({ sp }) => sp === 1) ?? (expectsRare ? RARE_TO_COME : undefined);
  return rare ? [...common, rare] : common;
}
