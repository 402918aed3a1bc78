import type { TextField } from "@/engine";

export const TextUtil = {
  /** The width of a label's text on one line, whatever the label's own width. */
  measureText: (label?: TextField): number => label?.measureText().width ?? 0,
};
