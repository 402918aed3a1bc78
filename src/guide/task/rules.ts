import type { TaskTemp } from "@/core/config/rows";
import { fromTables, TemplateManager } from "@/core/config/TemplateManager";
import { groupBy } from "@/core/utils/lists";

/** The function that lets the main task call its bosses by itself. */
export const AUTO_TASK_SWITCH = 168;

const MAIN_BOSS_MAPS = 10_000;

/** A chapter's boss goes by a map id, although it is fought on the chapter's own map. */
export const mainBossId = (chapter: number): number => MAIN_BOSS_MAPS + chapter;
export const chapterOfMainBoss = (bossId: number): number => bossId - MAIN_BOSS_MAPS;

const lists = fromTables(() => {
  const rows = [...TemplateManager.getRows("tasktemp")].sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
  return groupBy(rows, ({ tt }) => tt);
});

/** The rows of one list, in its order. The server goes through all lists at every change. */
export const taskRows = (taskType: number): readonly TaskTemp[] => lists()[taskType] ?? [];
