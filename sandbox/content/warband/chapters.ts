/** The chapter at which the war band opens. */
export const BAND_CHAPTER = 34;
/** The chapter at which the divine expedition opens, where companions fight. */
export const DIVINE_CHAPTER = 53;
