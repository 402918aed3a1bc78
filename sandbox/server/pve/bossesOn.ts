import { type BossTemp, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";

/** All bosses of a map that has several. */
export const bossesOn = (mapId: number): BossTemp[] =>
  TemplateManager.getRows("bosstemp").filter(({ id }) => id % NEXT_BOSS === mapId);
