import { TemplateManager } from "@/core/config/TemplateManager";
import type { XY } from "@/core/utils/GMath";
import { clamp } from "@/engine/math";

declare module "@/core/config/Tables" {
  interface Tables {
    maptemp: MapTemp;
    chaptertemp: ChapterTemp;
  }
}

/** The scene types that the world itself knows. A mode names its own. */
export const SceneType = { Chapter: 1, Newbie: 9999, BossArena: 30401, SharedArena: 30402, Stairway: 30409 } as const;

/** What is known of a map without loading its file. */
export interface MapTemp {
  id: number;
  type: number;
  name: string;
  /** Where players appear, and where the server's boss stands. */
  birth: XY;
  boss?: XY;
}

export interface ChapterTemp {
  id: number;
  name: string;
  mapId: number;
}

/** The row of a chapter. Whoever has beaten the last boss stays in its land. */
export function chapterRow(chapter: number): ChapterTemp {
  const rows = TemplateManager.getRows("chaptertemp");
  const row = rows[clamp(chapter, 1, rows.length) - 1];
  if (!row) throw new Error("The chapter table is empty");
  return row;
}
