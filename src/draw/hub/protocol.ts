export const DRAW_SWITCH = 236;
export const DRAW_JUMP = 33101;
/** The entry group of the activities that have a tab beside the draws. */
export const DRAW_GROUP = 101;

/** The pages of the draw hub. Other features add theirs by `addHubTab`. */
export const DrawPage = {
  Gold: 0,
  Things: 1,
  MoonBox: 2,
  MoonPacks: 3,
  MoonTasks: 4,
  TimeTreasure: 6,
  MoonUpgrade: 7,
  MoonTreasure: 8,
} as const;
