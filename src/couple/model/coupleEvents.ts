import "@/core/events/GEvent";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The marriage, or anything known of the partner, has changed. */
    CP_CPINFO: [];
    CP_INVITE_UPDATE: [];
    /** Another stage of the spirit spouse is done, or the marriage to her has begun. */
    CP_NPC_STATE: [];
    DOUBLE_REPAIR_INFO: [];
  }
}
