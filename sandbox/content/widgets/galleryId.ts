/** The id of the gallery's sample title, banner, emoticon and other pictures that are found by id. */
export const GALLERY_ID = 30399;

/** The id of its animated title, head and frames, and the son type of its companions. */
export const ANIMATED_GALLERY_ID = 999;
