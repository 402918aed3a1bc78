/** The chapter at which the war band opens. */
export const BAND_CHAPTER = 34;
