/** The id of the gallery's sample title, banner, emoticon and other pictures that are found by id. */
export const GALLERY_ID = 30399;
