import { vyr } from "@/core/log/vyr";
import { FileConst, PATH } from "@/core/resources/PATH";
import { resources } from "@/engine";
import { BgsLayer } from "../map/background/BgsLayer";
import type { MapData } from "../map/MapData";
import { sceneTypes } from "./sceneTypes";

/** Loads a map's file and enough of its art to show it. Gives nothing when the file cannot be had. */
export async function loadMap(mapId: number): Promise<MapData | undefined> {
  try {
    const map = await resources.loadJson<MapData>(PATH.map + mapId + FileConst.json);
    await Promise.all([BgsLayer.preload(map), loadController(map.type)]);
    return map;
  } catch (error) {
    vyr.warn(error);
    return undefined;
  }
}

async function loadController(sceneType: number): Promise<void> {
  const definition = sceneTypes.find(sceneType);
  if (definition?.loadController) definition.controller ??= await definition.loadController();
}
