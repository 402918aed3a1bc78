/**
 * Names something on the screen: a part's name, a skin's or class's name, or a label's whole text. `a > b` looks for
 * b within a, and `a[2]` is the third a in reading order. A regular expression is tried on the labels' texts.
 */
export type Target = string | RegExp;

/** A place on the stage, in design pixels. */
export interface Spot {
  x: number;
  y: number;
}
