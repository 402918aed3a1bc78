/** The chapters at which the later card systems open. */
export const ENLIVENER_CHAPTER = 37;
export const MASK_CHAPTER = 54;
