import type { TaskTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";

/** The function that lets the main task call its bosses by itself. */
export const AUTO_TASK_SWITCH = 168;

const MAIN_BOSS_MAPS = 10_000;

/** A chapter's boss goes by a map id, although it is fought on the chapter's own map. */
export const mainBossId = (chapter: number): number => MAIN_BOSS_MAPS + chapter;
export const chapterOfMainBoss = (bossId: number): number => bossId - MAIN_BOSS_MAPS;

/** The rows of one list, in its order. */
export function taskRows(taskType: number): TaskTemp[] {
  return TemplateManager.getRows("tasktemp")
    .filter((row) => row.tt === taskType)
    .sort((a, b) => (a.sort ?? 0) - (b.sort ?? 0));
}
