import { SECOND, type World } from "@sandbox/server/runtime";
import { type BossTemp, bossLife, NEXT_BOSS } from "@/battle/room/rules";
import { TemplateManager } from "@/core/config/TemplateManager";
import { rooms, sharedRoomKey } from "../battle/bossRoom/Room";

/** All bosses of a map that has several. */
export const bossesOn = (mapId: number): BossTemp[] =>
  TemplateManager.getRows("bosstemp").filter(({ id }) => id % NEXT_BOSS === mapId);

/** The life of the boss of a map, and the server second at which it revives, if it does so by itself. */
export function lifeOnMap(world: World, mapId: number): { hp: number; mhp: number; revivesAt: number } {
  const temp = TemplateManager.getRow("bosstemp", mapId);
  const mhp = temp ? bossLife(temp) : 0;
  const { life = mhp, revivesAt = 0 } = rooms.get(world, sharedRoomKey(mapId))?.bosses[0] ?? {};
  return { hp: life, mhp, revivesAt: Math.ceil(revivesAt / SECOND) };
}
