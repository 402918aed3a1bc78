import type { ChatVO } from "./ChatVO";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A line has been stored. */
    CHAT_UPDATE: [line: ChatVO];
    /** A line for the banner across the top. */
    CHAT_NOTICE: [line: ChatVO];
    /** Whole lists have changed: the history arrived, or a sender's lines went. */
    CHAT_RESTORED: [];
    /** Lines were read. */
    CHAT_UPDATE_READ: [];
    /** The player blocked or shielded somebody, or let them back in. */
    CHAT_FILTER_CHANGE: [];
    CHAT_HORN: [];
    CHAT_FAMILY_LOG: [];
    DELETE_CHAT_INFO: [uid: number];
    /** Another player's head was tapped, at this point of the stage. */
    PLAYEROPTION: [at: { x: number; y: number }, player: ChatVO];
    /** The stars of the emoticon sets. */
    EMOTICON_ESP: [];
    /** The chat frames owned, or the one in use. */
    CHAT_FRAME_CHANGE: [];
  }
}
