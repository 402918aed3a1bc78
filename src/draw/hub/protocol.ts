export const DRAW_SWITCH = 236;
export const DRAW_JUMP = 33101;
/** The entry group of the activities that have a tab beside the draws. */
export const DRAW_GROUP = 101;

/** The pages of the draw hub, by which links open them; no page has the number 5. Others add theirs by `addHubTab`. */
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
