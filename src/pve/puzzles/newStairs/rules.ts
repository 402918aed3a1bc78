import { ConditionType } from "@/core/conditions/ConditionType";
import type { ConditionTest } from "@/core/conditions/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { ComConst } from "@/core/utils/ComConst";

declare module "@/core/config/Tables" {
  interface Tables {
    /** The sub-chapters, in order. */
    newclimbtemp: SubChapterRow;
  }
}

export interface SubChapterRow {
  id: number;
  /** With how much power the role sets out. */
  power: number;
  /** The monsters of each level from the lowest stair, as "12 3 26|9 54 106". */
  levels: string;
  foes: readonly string[];
  bossModel: string;
  /** What opens its chapter, on the first of each: a chapter of the main road. */
  conditionValue?: number;
}

export const SUB_CHAPTERS = 4;

/** A sub-chapter by its place, from 1. */
export interface SubChapter {
  chapter: number;
  /** From 1 to 4. */
  stype: number;
}

/** The one that follows so many others. */
export const subChapterAfter = (finished: number): SubChapter => ({
  chapter: Math.floor(finished / SUB_CHAPTERS) + 1,
  stype: (finished % SUB_CHAPTERS) + 1,
});

/** How many come before it. */
export const finishedBefore = ({ chapter, stype }: SubChapter): number => (chapter - 1) * SUB_CHAPTERS + stype - 1;

export const subChapterRow = (place: SubChapter): SubChapterRow | undefined =>
  TemplateManager.getRow("newclimbtemp", finishedBefore(place) + 1);

export const chapterCount = (): number => TemplateManager.getRows("newclimbtemp").length / SUB_CHAPTERS;

/** The power of each monster by level, from the lowest stair. */
export const levelsOf = ({ levels }: SubChapterRow): number[][] =>
  levels.split(ComConst.SPL2).map((level) => level.split(" ").map(Number));

export const chapterCondition = (chapter: number): number => subChapterRow({ chapter, stype: 1 })?.conditionValue ?? 0;

export const isChapterOpen = (chapter: number, reached: ConditionTest): boolean =>
  reached(ConditionType.Chapter, chapterCondition(chapter));
