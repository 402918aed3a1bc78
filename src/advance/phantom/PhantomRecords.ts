/** Levels by son type. */
export type LevelRecord = Record<string, number>;

export interface MainSkillRecord {
  /** The fighting cards by slot, always whole. */
  use_?: Readonly<Record<string, number>>;
  /** The unveiled main skills: their grades under `grd_` and the son type. */
  [grade: `grd_${number}`]: number;
}

export interface BlessRecord {
  /** The first step that is not passed yet, and the score gathered. */
  index: number;
  score: number;
}

/** What the phantom god stores besides the records of a card system. */
export interface PhantomRecords {
  main: MainSkillRecord;
  parts: LevelRecord;
  suits: LevelRecord;
  skills: LevelRecord;
  bless: BlessRecord;
}

export const emptyPhantomRecords = (): PhantomRecords => ({
  main: {},
  parts: {},
  suits: {},
  skills: {},
  bless: { index: 0, score: 0 },
});

/** The phantom god on the profile of a player. */
export interface PhantomsShown {
  /** The active cards, and the power of all that belongs to the phantom god. */
  pgs: number[];
  cap: number;
}

declare module "@/social/profile/OtherPlayerVo" {
  interface OtherPlayerInfo {
    pgsi?: PhantomsShown;
  }
}
