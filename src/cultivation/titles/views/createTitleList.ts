/*
 * Wraps the given titles in a scrolling list that draws each one with PersonalTitleItem, in the
 * order received.
 */
import type { AppellTemp } from "@/core/config/rows";
import { type DisplayObject, list, scroller } from "@/engine";
import { spacing } from "@/widgets/theme";
import { PersonalTitleItem } from "./PersonalTitleItem";

export const createTitleList = (titles: readonly AppellTemp[]): DisplayObject =>
  scroller(list({ renderer: PersonalTitleItem, gap: spacing.sm }).set({ items: titles }));
