/** The chapter at which the album opens, through which the worlds are entered. */
export const ALBUM_CHAPTER = 24;
