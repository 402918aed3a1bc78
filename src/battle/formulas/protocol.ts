import { push } from "@/core/net/messages";

/** The server's rolls, in per mille. */
export interface RandomData {
  /** The player's list. */
  p: number[];
  /** The lists of the companion spirits and of the children, by slot. */
  s: Record<number, number[]>;
  c: Record<number, number[]>;
  /** The length of each list. */
  bl: number;
}

export const RandomPush = {
  /** New lists, to be used from their first value on. */
  rolls: push<RandomData>(33),
};
