declare module "@/core/config/Tables" {
  interface Tables {
    plotdialoguetemp: PlotLine;
  }
}

/** The conversations. A feature with another adds its renderers by `plotStyles`. */
export const PlotType = { Athena: 1, WarBand: 100 } as const;

export const PlotRole = { Player: 1, Character: 2 } as const;

/** A line of a conversation. Those of one group are offered together, or said one after another. */
export interface PlotLine {
  id: number;
  type: number;
  group: number;
  /** The group that follows; without one the conversation is over. */
  postGroup?: number;
  /** A `PlotRole`. */
  role: number;
  content?: string;
  conditionType?: number;
  conditionValue?: number;
  /** The goddess that the condition asks about. */
  p2?: number;
  /** The head of the character: sex, head and frame. */
  p3?: string;
  sendTime?: string;
  emoticonId?: number;
  /** A line with a reward ends the chat for the day. Such a line is the last of its group. */
  reward?: string;
  /** How long the character takes to write it, in milliseconds. */
  deadTime?: number;
}
