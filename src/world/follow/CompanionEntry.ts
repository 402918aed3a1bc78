import type { AttrValues } from "@/core/attributes/attributeKeys";

/** One of the companions that fight for a role. */
export interface CompanionEntry {
  /** Slot, card, model and level. */
  i: number;
  s?: number;
  m?: string;
  g?: number;
  /** The slot's step, and the grade of its talent skill. */
  stage?: number;
  talent?: number;
  life_grade?: number;
  /** What the inheritance has added to its quality. */
  inhe?: number;
  attr?: AttrValues;
  /** The ids of the buffs that it carries. */
  buff?: readonly number[];
  /** Levels by skill id; the player's own companions have theirs from the model. */
  skill?: Readonly<Record<number, number>>;
  isplayer?: boolean;
}
