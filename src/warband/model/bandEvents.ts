import type { BandCandidate, BandMember } from "./protocol";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The player's band; also that the player is in none any more. */
    MY_BT_INFO_UPDATE: [];
    BT_LIST: [];
    BATTLETEAM_BULID_INFO: [];
    BT_INVITA_LIST: [people: BandCandidate[]];
    BT_BEINVITA_LIST: [];
    BT_APPLY_LIST: [];
    BT_RECORD_LIST: [];
    BT_EUDEMON_INFO: [];
    BT_EUDEMON_REFINING: [];
    BT_TRIAL_INFO_UPDATE: [];
    BT_TRIAL_TEAM_INFO: [];
    BT_TRIAL_CAMP_UPDATE: [];
    BATTLE_TEAM_EXPED_INFO: [];
    BT_PVP_INFO: [];
    /** An opponent has been found for a relay. */
    BT_PVP_FORM: [];
    BT_PVP_FALLEN: [];
    /** Whose duel begins in a relay. */
    BATTLE_TEAM_PVP_FIGHT: [uids: readonly [own: number, other: number]];
    /** A member was tapped. */
    BT_OPTION_POP: [member: BandMember];
  }
}
