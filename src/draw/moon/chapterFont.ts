/** The picture font of the chapter that unlocks a suit. Pure: the content build draws it. */
export const CHAPTER_FONT = 94;
