/** The chapters with which couples begin, and what they raise. */
export const COUPLE_CHAPTER = 24;
export const RING_CHAPTER = 30;
export const BEAUTY_CHAPTER = 36;
