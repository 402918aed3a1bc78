/** A guide and what starts it. A node that needs further columns merges them in. */
export interface GuideEntry {
  gid?: number;
  /** Means what the node says. */
  gpm?: number | string;
  /** The task ids, chapters or grades that select this entry, by the list that it stands in. */
  ids?: readonly number[];
  /** The entry is found, and starts nothing. */
  ignore?: boolean;
}

/** The lists of entries. Each is searched in the order of its row ids. */
export type GuideList = "task_guide" | "chapter_guide" | "turnup_guide" | "relife_guide";

declare module "@/core/config/Tables" {
  interface Tables extends Record<GuideList, GuideEntry> {}
}

declare module "@/core/player/PlayerRecord" {
  interface PlayerRecord {
    /** Set for a player whom no guide is to lead. */
    unguided?: number;
  }
}
