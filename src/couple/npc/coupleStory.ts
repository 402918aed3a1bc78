/** A line in which the spirit spouse or the player speaks. */
export interface CoupleLine {
  text: string;
  /** The side of the speaker: 1 for the left, -1 for the right. */
  direction: 1 | -1;
  /** Without a name and a head, on the right side, it is the player who speaks. */
  name?: string;
  sex?: number;
  hfrm?: number;
  headIcon?: number;
  /** The colour of the text, such as "0xb80086". */
  color?: string;
  /** The number of the speech bubble. */
  backtype?: number;
}

declare module "@/guide/story/StoryNode" {
  interface StoryNode {
    /** What the couple's spirit says. */
    coupleLines?: readonly CoupleLine[];
    /** The skeleton that ends the talk by a tap or by itself, and what it plays. */
    effName?: string;
    effpart?: string;
  }
}
