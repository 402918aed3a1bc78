/** The chapter at which the sky palace opens. */
export const PALACE_CHAPTER = 60;
