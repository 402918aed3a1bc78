import type { HunterBox } from "./hunter";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The guild, or the player's place in it; also that the player is in none any more. */
    FAMILY_INFO: [];
    /** The player is in no guild: whoever keeps something of the guild's lets go of it. */
    FAMILY_CLEARED: [];
    /** The guilds to choose from. */
    FAMILY_LIST: [];
    FAMILY_MEMBER: [];
    FAMILY_APPLICANTS: [];
    /** A member's figure. */
    SECT_ONEINFO: [];
    /** Another member is worshipped: a choice that is still open comes too late. */
    SECT_OUTTIME: [];
    /** Something was donated, or can be. */
    FAMILY_DONATE_INFO: [];
    /** The day's welfare was taken, or is due again. */
    FAMILY_WELFARE: [];
    /** The guild coins. */
    FAMILY_COST: [];
    /** How a battle of the guild has ended. */
    FAMILY_RESULUT: [];
    FAMILY_COLLEGE_UPGRADE: [];
    FAMILY_COLLEGE_FIVEELEMENT: [];
    FAMILY_COLLEGE_STAR: [];
    /** The player's share of the beast's blood. */
    FAMILY_BLOOD: [];
    /** What the player has done today for the beast. */
    FAMILY_TASK: [];
    FAMILY_MONSTER_EGG: [];

    FAMILY_HUNTER_BOSS_HP: [];
    FAMILY_HUNTER_BOSS_ID: [];
    FAMILY_HUNTER_BOX: [];
    FAMILY_HUNTER_BOX_ADD: [index: number, box: HunterBox];
    FAMILY_HUNTER_KILL_INFO: [];
    FAMILY_HUNTER_SPEED_UP: [];
    FAMILY_HUNTER_HELP_LIST: [];
    FAMILY_HUNTER_INVITE: [];
    FAMILY_HUNTER_RANKTIME: [];
    FAMILY_HUNTER_WEEKBOX: [];
  }
}
