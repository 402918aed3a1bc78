import { TemplateManager } from "@/core/config/TemplateManager";
import type { CampTemp } from "@/pve/campaign/camps";

/** The camp type of the spirit spouse's stages. */
export const NPC_CAMP = 72;

/** What winning a stage leads to: the spirit's company, the couple's tasks, the beauties. */
export const NpcStage = { Meeting: 1, Tasks: 2, Beauties: 3 } as const;

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** The maps of the spirit spouse's stages, by `NpcStage`. Two kinds may share one. */
    CP_NPC_MAPS: Record<number, number>;
  }
}

/** The stage on a map: its condition, its power and its rewards. */
export const stageOn = (mapId: number): CampTemp | undefined =>
  TemplateManager.getRows("camptemp").find(({ type, mapid }) => type === NPC_CAMP && mapid === mapId);
