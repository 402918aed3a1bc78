import { StaticData } from "@/core/config/StaticData";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What a monster is worth for each chapter that the player has reached. */
    KILL_REWARD: KillReward;
  }
}

declare module "@/core/config/Tables" {
  interface Tables {
    droptemp: DropTemp;
  }
}

export interface KillReward {
  exp: number;
  gold: number;
}

/** Something that the monsters of the chapter map may drop. */
export interface DropTemp {
  id: number;
  /** The chance of each kill, in per mille. */
  chance: number;
  /** One of these goods falls. */
  goods: readonly number[];
  /** The player's levels at which it falls: from the first, and below the second. */
  fromLevel: number;
  untilLevel?: number;
  /** The same of the player's rebirth grades. */
  fromRebirth?: number;
  untilRebirth?: number;
}

/** What the road asks for. Its finds go by that, however far the player's own level has outrun it. */
export const LEVELS_PER_CHAPTER = 2;

/** The chapter from which something falls. */
export const firstChapterOf = ({ fromLevel }: DropTemp): number => Math.ceil(fromLevel / LEVELS_PER_CHAPTER);

/** How far somebody has come who may find something. */
export interface Finder {
  level: number;
  rebirth: number;
}

/** Whether it falls now, or has fallen on the way here. */
export function hasFallenFor({ level, rebirth }: Finder, { fromLevel, fromRebirth = 0 }: DropTemp): boolean {
  return level >= fromLevel && rebirth >= fromRebirth;
}

export function fallsFor(finder: Finder, drop: DropTemp): boolean {
  const { untilLevel = Infinity, untilRebirth = Infinity } = drop;
  return hasFallenFor(finder, drop) && finder.level < untilLevel && finder.rebirth < untilRebirth;
}

/** The first chapters teach the game, and keep the map clear. */
const LAST_CHAPTER_WITHOUT_DROPS = 5;

export function showsDrops(chapter: number): boolean {
  return chapter > LAST_CHAPTER_WITHOUT_DROPS;
}

export function killReward(chapter: number): KillReward {
  const { exp, gold } = StaticData.KILL_REWARD;
  return { exp: exp * chapter, gold: gold * chapter };
}
