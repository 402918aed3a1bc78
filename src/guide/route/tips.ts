/*
 * Builds the arrow's tips, one helper for each side; without a text key the arrow has no words.
 */
import { TipSide } from "@/core/guide/NoviceArrowData";
import type { Tip } from "./GuideStep";

export const above = (textKey = ""): Tip => [textKey, TipSide.Above];
export const below = (textKey = ""): Tip => [textKey, TipSide.Below];
export const leftOf = (textKey = ""): Tip => [textKey, TipSide.Left];
export const rightOf = (textKey = ""): Tip => [textKey, TipSide.Right];
