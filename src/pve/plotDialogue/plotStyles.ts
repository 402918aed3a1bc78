import { Registry } from "@/core/features/Registry";
import type { ItemRenderer } from "@/engine";
import type { PlotLine } from "./protocol";

type Row<Data> = new () => ItemRenderer<Data>;

/** How a conversation looks. */
export interface PlotStyle {
  /** Draws a line that has been said, by its id. */
  line: Row<number>;
  /** Draws an answer on offer. */
  answer: Row<PlotLine>;
  /** Where the answers stand, and how high the said lines are above them. */
  answersY: number;
  chat: { y: number; height: number };
  /** Leaves out the words over the answers. */
  hideTip?: boolean;
}

/** By plot type. Any other type looks like Athena's. */
export const plotStyles = new Registry<number, PlotStyle>("looks of the plot dialogues");
