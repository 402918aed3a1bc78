/**
 * Numbers the maps, chapters from 1001 and arenas from 2001, so that other modules can name them.
 */
export const ChapterMap = {
  BambooValley: 1001,
  PeachRiver: 1002,
  SnowPass: 1003,
  DesertRuins: 1004,
  GlowingMarsh: 1005,
  SwordForge: 1006,
  MapleTemple: 1007,
  CoralPalace: 1008,
  GhostMarket: 1009,
  CloudPalace: 1010,
  StarSea: 1011,
} as const;

export const ArenaMap = { Boss: 2001, Shared: 2002, Stairway: 2003, Den: 2004 } as const;
