import type { ChatVO } from "../chat/ChatVO";

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The friends, or how they stand to the player. */
    FRIEND_LIST: [];
    RECOMANDFRIENDLIST: [];
    FRIEND_ATTENTIONLIST: [];
    /** The cards of the blocked players have arrived. */
    FRIEND_BLACKLIST: [];
    FRIEND_GIFTS: [];
    FRIEND_SENDGIFT_COUNT: [];
    CAP_COMPARE_INFO: [];
    /** Lets the rows of a list slide in again; the type tells the list. */
    SET_TWEEN_FIRST: [pageType: number];

    /** A private line, and the partner in whose window it stands. */
    FRIEND_CHATVO_UPDATE: [line: ChatVO, partner: number];
    INSER_CHAT_WINDOW: [partner: number];
    CLOSE_FRIEND_WINDOW: [partner: number];
    /** All windows have arrived anew. */
    FRIEND_WINDOWS: [];
    UPDATE_CHATFRIEND_READ_RP: [];
  }
}
