import { SoundIds } from "@/core/sound/SoundIds";
import { BgMode } from "@/world/map/MapData";
import { SceneType } from "@/world/map/rules";
import { defineContent } from "../../build/defineContent";
import { type MapRecipe, mapContent } from "./mapContent";
import { ArenaMap } from "./mapIds";
import { bambooValley } from "./paint/bambooValley";
import { demonDen } from "./paint/demonDen";
import { peachRiver } from "./paint/peachRiver";
import { broadTree } from "./paint/plants";
import { paintStairway, STAIRWAY } from "./paint/stairway";
import { paintTerrace, TERRACE } from "./paint/terrace";

/** A map of one boss on a terrace. A mode gives it its own id and type, and an `ArenaMap` as its art. */
export function arena(mapId: number, type: number, name: string, resId = mapId): MapRecipe {
  const { width: w, height: h, x, y } = TERRACE;
  const birth = [
    { x: x - 170, y: y + 60 },
    { x: x - 130, y: y + 140 },
    { x: x - 210, y: y - 20 },
  ];
  return {
    name,
    boss: { x: x + 90, y },
    data: { mapId, type, resId, w, h, bgm: SoundIds.BGM_3, exit: true, role: { birth, nodes: [] } },
  };
}

/** A storey of an endless stair. Whoever wins there goes on to the next, one map height above. */
export function storey(mapId: number, type: number, name: string, resId = mapId): MapRecipe {
  const { width: w, height: h, x, y } = STAIRWAY;
  return {
    name,
    boss: { x: x + 130, y: y - 10 },
    data: {
      mapId,
      type,
      resId,
      w,
      h,
      mode: BgMode.noborder,
      bgm: SoundIds.BGM_3,
      exit: true,
      // In line with the gate, through which the way leads on.
      role: { birth: [{ x: x - 20, y: y + 40 }], nodes: [] },
    },
  };
}

export default defineContent(
  mapContent(
    {
      ...arena(ArenaMap.Boss, SceneType.BossArena, "赤霞封魔台"),
      ground: paintTerrace({
        theme: peachRiver,
        stone: { light: 0xe6cfc6, base: 0xb398a8, dark: 0x6f5880 },
        rock: 0x8a5c98,
        tiles: 0x463a78,
        tree: broadTree({ light: 0xffd27a, base: 0xf2703c, dark: 0xb03638 }, 0x54303c),
      }),
    },
    {
      ...arena(ArenaMap.Shared, SceneType.SharedArena, "云海论剑台"),
      ground: paintTerrace({
        theme: bambooValley,
        stone: { light: 0xf0f3e6, base: 0xbccdc6, dark: 0x73919a },
        rock: 0x559c9e,
        tiles: 0x2f7f86,
        tree: broadTree({ light: 0xd8f283, base: 0x62b947, dark: 0x2a7a48 }, 0x5f4634),
      }),
    },
    {
      ...storey(ArenaMap.Stairway, SceneType.Stairway, "御风天阶"),
      ground: paintStairway({
        air: { deep: 0x6fb4dc, pale: 0xd6effa },
        stone: { light: 0xfbfaf2, base: 0xcfd8dc, dark: 0x8a9fb4 },
        rock: 0x5c8ea6,
        tiles: 0x2c6f94,
      }),
    },
  ),
  // No mode of its own: the camps of demons lie here.
  { maps: { [ArenaMap.Den]: paintTerrace(demonDen) } },
);
