/** Other features open the frame with these. The private tab is added by the friends. */
export const ChatTab = { World: 0, Local: 1, Guild: 2, WarBand: 3, Private: 4, System: 5 } as const;

/** Stays closed until there are war bands. */
export const WAR_BAND_SWITCH = 517;
