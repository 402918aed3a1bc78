export const ChapterMap = { BambooValley: 1001, PeachRiver: 1002, SnowPass: 1003 } as const;

export const ArenaMap = { Boss: 2001, Shared: 2002 } as const;
