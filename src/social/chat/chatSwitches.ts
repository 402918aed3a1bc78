/** Stays closed until there are war bands. */
export const WAR_BAND_SWITCH = 517;
