import { Slot } from "@/core/features/Slot";

/** A line that a guild's fighter has said, or the ids of emoticons. */
export interface GuildWarLine {
  name: string;
  text: string;
  emoticon?: boolean;
}

/** What the fighters of a guild war say; the view takes the lines from the front. */
export const guildWarLinesSlot = new Slot<() => GuildWarLine[]>("bullet comments of a guild war");

/** Stands between the ids of a line's emoticons. */
export const BETWEEN_EMOTICONS = "##";
