import { found, type Player } from "@sandbox/server/runtime";
import type { BossTemp } from "@/battle/room/rules";
import type { GoodsAmount } from "@/core/goods/goodsList";
import type { MapResult } from "@/world/map/protocol";

/** How a fight ended for one player. */
export interface FightEnd {
  mapId: number;
  boss: BossTemp;
  won: boolean;
  damage: number;
  /** The player's place by damage, from 1. */
  rank: number;
}

/** The rules of a mode's boss fights. With none given, a player fights the map's row of `bosstemp` alone. */
export interface BossMode {
  /** Everybody on the map fights one boss, and the dead revive. Alone, death loses the fight. */
  shared?: boolean;
  /** Milliseconds until a player's fight is lost. */
  timeLimit?: number;
  /** Milliseconds until a shared boss stands again. */
  respawn?: number;
  /** Checks and charges the entry; it may `refuseEntry`. */
  admit?(player: Player, mapId: number): void;
  boss?(player: Player, mapId: number): BossTemp | undefined;
  /** The life that the boss still lacks from an earlier fight. */
  wounds?(player: Player, mapId: number): number;
  /** In place of the boss's `reward` for a win and nothing for a loss. */
  rewards?(player: Player, end: FightEnd): readonly GoodsAmount[];
  /** Stores what the fight has changed, and may add keys to the result. */
  settle?(player: Player, end: FightEnd): Partial<MapResult> | undefined;
}

declare module "@sandbox/server/runtime/api/defineServerFeature" {
  interface ServerFeature {
    /** By scene type. Entering a map of that type starts the fight. */
    bossModes?: Record<number, BossMode>;
  }
}

export function findMode(player: Player, sceneType: number): BossMode | undefined {
  return player.world.features.list.find(({ bossModes }) => bossModes?.[sceneType])?.bossModes?.[sceneType];
}

export function modeOf(player: Player, sceneType: number): BossMode {
  return found(findMode(player, sceneType), "no boss in this mode");
}
