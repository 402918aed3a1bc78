import { SoundIds } from "@/core/sound/SoundIds";
import { arena } from "../world/maps/arenas";
import { ArenaMap } from "../world/maps/mapIds";

/** The terrace on which a player meets the copy of another, to music of its own. */
export function duelMap(mapId: number, type: number, name: string, resId: number = ArenaMap.Shared) {
  const base = arena(mapId, type, name, resId);
  return { ...base, data: { ...base.data, mirror: base.boss, bgm: SoundIds.BGM_5 } };
}
