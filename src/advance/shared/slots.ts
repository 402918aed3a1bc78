/** What the card screens show of features that come after them. While a slot is empty, its part stays hidden. */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import type { UpgradeTemp } from "@/core/config/rows";
import { Slot } from "@/core/features/Slot";

/** A card as it is posted to the chat. */
export interface ItemShow {
  /** Card code and son type. */
  mt: number;
  st: number;
  cap: number;
  star: number;
  gr: number;
  /** For a title, its id; it has no card. */
  tid?: number;
  /** For a companion, its star again, its life if it is a legend, and by how much its quality has been raised. */
  mv?: number;
  life_grade?: number;
  inhe?: number;
  jt: number;
  sw: number;
  /** The power and the number of all the system's cards. */
  p1: number;
  p2: number;
  p3: number;
  p4: number;
}

/** Answers whether the player may speak now, and so has shown it. */
export const itemShowSlot = new Slot<(show: ItemShow) => boolean>("showing a card in the chat");
export const starSignStepSlot = new Slot<() => number>("star-sign skill step");
/** What a god-ware gives in place of its card's stars. */
export const godwareAttrsSlot = new Slot<(godware: UpgradeTemp) => MaybeAttrs[]>("god-ware attributes");
