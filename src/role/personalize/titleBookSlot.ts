import type { EventName } from "@/core/events/DispatcherManager";
import { Slot } from "@/core/features/Slot";
import type { DisplayObject } from "@/engine";

export const TITLE_SWITCH = 152;

/** What the title tab needs of the titles. */
export interface TitleBook {
  readonly categories: readonly number[];
  /** Announces that a title was won or lost. */
  readonly event: EventName;
  /** The power that all titles give. */
  power(): number;
  /** Of the titles of a category that may be shown. */
  progress(category: number): { active: number; shown: number };
  /** Loads and fills the list of a category. */
  createList(category: number): Promise<DisplayObject>;
}

/** The tab is there once this is filled. */
export const titleBookSlot = new Slot<TitleBook>("titles in the role frame");
