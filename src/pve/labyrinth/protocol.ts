/** The link to the labyrinth. */
export const LABYRINTH_JUMP = 32523;

/** The pet that raises what the labyrinth yields is in the pack of this camp type. */
export const LABYRINTH_PET = 7;

/** Names, among the privileges that raise yields, those of the labyrinth. */
export const LABYRINTH_YIELD = 19;

/** It pays for every visit but the day's first. */
export const LABYRINTH_TICKET = 500432501;
