import { getMapNameById } from "@/world/effects/mapArt";
import type { MapData } from "@/world/map/MapData";
import type { MapTemp } from "@/world/map/rules";
import { fadingEnds, vertical } from "../../art/gradients";
import { type Picture, picture, place } from "../../art/picture";
import { lettering } from "../../art/recipes/lettering";
import { rect } from "../../art/svg";
import type { Content } from "../../build/defineContent";

export interface MapRecipe {
  name: string;
  data: MapData;
  /** Where the server's boss stands. */
  boss?: MapTemp["boss"];
  /** Cut into tiles. A map without one names another's by `resId` or `layers`. */
  ground?: Picture;
  /** The pictures of its layers, by path. */
  files?: Record<string, Picture>;
}

const INK = 0x0d2230;

/** The content of some maps: their files for phones and desktops, their rows, name plates and art. */
export function mapContent(...recipes: MapRecipe[]): Content {
  const content = { jsonFiles: {}, files: {}, maps: {}, tables: { maptemp: {} } } satisfies Content;
  for (const { name, data, boss, ground, files } of recipes) {
    const { mapId: id, type } = data;
    const file: MapData = { ...data, nameicon: String(id) };
    const row: MapTemp = { id, type, name, boss, birth: data.role?.birth?.[0] ?? { x: 0, y: 0 } };
    Object.assign(content.jsonFiles, { [`map/${id}.json`]: file, [`map_pc/${id}.json`]: file });
    Object.assign(content.files, files, { [getMapNameById(id)]: namePlate(name) });
    Object.assign(content.tables.maptemp, { [id]: row });
    if (ground) Object.assign(content.maps, { [id]: ground });
  }
  return content;
}

function namePlate(name: string): Picture {
  const title = lettering(name, { size: 42, upright: true });
  const height = title.height + 110;
  const fading = (color: number) => vertical(...fadingEnds(color, 0.8, 0.2));
  return picture(76, height, () => [
    rect(0, 0, 76, height, { fill: fading(INK) }),
    [4, 70.5].map((x) => rect(x, 0, 1.5, height, { fill: fading(0xf3c65a) })),
    place(title, 38, height / 2),
  ]);
}
