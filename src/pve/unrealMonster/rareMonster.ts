import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";

/** The one that visits a camp's map at certain hours. */
export const rareMonsterOf = (mapId: number): BossTemp | undefined =>
  TemplateManager.getRows("bosstemp").find(({ id, sp }) => id % NEXT_BOSS === mapId && sp === 1);
