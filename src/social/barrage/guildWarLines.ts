/** A line that a guild's fighter has said, or the ids of emoticons. */
export interface GuildWarLine {
  /** The speaker. */
  uid: number;
  name: string;
  text: string;
  emoticon?: boolean;
}

/** Stands between the ids of a line's emoticons. */
export const BETWEEN_EMOTICONS = "##";
