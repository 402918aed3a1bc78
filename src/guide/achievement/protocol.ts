declare module "@/social/people/PersonCard" {
  interface PersonCard {
    /** The realm reached. */
    rgrade?: number;
  }
}

export const ACHIEVEMENT_SWITCH = 142;
/** The packs that are sold to whoever has reached a realm. */
export const REALM_PACKS_SWITCH = 240;
export const ACHIEVEMENT_JUMP = 137;
/** The op code of the request that advances the realm by one grade. */
export const ADVANCE_ONE = 1;
/** The master type of the gift packs that reward a realm. */
export const REALM_PACKS = 38;
