/** The chapter with which couples begin. */
export const COUPLE_CHAPTER = 24;
