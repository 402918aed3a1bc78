import { TemplateManager } from "@/core/config/TemplateManager";
import type { XY } from "@/core/utils/GMath";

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

/** The row of a chapter. Past the end of the table the road begins again, so every chapter has one. */
export function chapterRow(chapter: number): ChapterTemp {
  const rows = TemplateManager.getRows("chaptertemp");
  const row = rows[(Math.max(chapter, 1) - 1) % rows.length];
  if (!row) throw new Error("The chapter table is empty");
  return row;
}
