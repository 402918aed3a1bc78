/*
 * Cuts each map's drawing into square JPEG tiles and a small thumbnail, and plans them for both
 * the phone and the desktop folder, with KTX tiles for phones alone. Nothing is drawn while
 * planning: `cutMap` returns sources whose `draw` functions share one rasterised whole, which is
 * made when the first of them is called.
 */
import { blankRaster, copyRegion, rasterise, toRaster, toSharp } from "./encoders/raster";
import { once } from "./limiter";
import type { Plan } from "./Plan";
import type { PlannedPicture, PlannedSource } from "./PlannedContent";
import { type ImageSource, planImage } from "./planImage";
import { shrinkOfPictures } from "./quickPictures";
import { Section } from "./Section";

const TILE_SIZE = 256;
/** The thumbnail, which stands in while tiles load, is this many times smaller than its map. */
const THUMBNAIL_SHRINK = 8;
const PHONE_FOLDER = "map";
const DESKTOP_FOLDER = "map_pc";

/** Plans the tiles and thumbnails of maps. Phones that can take ETC1 always ask for it, so every tile has it. */
export function planMaps(plan: Plan, sources: readonly PlannedSource[]): void {
  for (const { key, value, file } of Section.gather(sources, "map", (content) => content.maps).entries()) {
    const { tiles, thumbnail } = cutMap(value);
    for (const folder of [PHONE_FOLDER, DESKTOP_FOLDER]) {
      planImage(plan, `${folder}/${key}/thumb.jpg`, thumbnail, file);
      for (const [name, tile] of tiles) planImage(plan, `${folder}/${key}/${name}.jpg`, tile, file);
    }
    for (const [name, tile] of tiles) planImage(plan, `${PHONE_FOLDER}/${key}/${name}.ktx`, tile, file);
  }
}

function cutMap(ground: PlannedPicture): { tiles: Map<string, ImageSource>; thumbnail: ImageSource } {
  const { version } = ground;
  // A map without a resolution of its own takes 1. Where quick pictures shrink by 2 that becomes
  // 0.5, and a tile's side 128 pixels.
  const resolution = (ground.resolution ?? 1) / shrinkOfPictures();
  const whole = once(async () => rasterise(await ground.drawing(), resolution));
  // The cut is part of version and recipe, as pieces of one drawing would otherwise share a cache
  // entry.
  const cutBy = (cut: unknown) => ({ version: [version, cut], recipe: async () => [await ground.drawingHash(), cut] });
  const side = Math.round(TILE_SIZE * resolution);

  const tiles = new Map<string, ImageSource>();
  // The loops count in design pixels, the region in drawn ones. A map of 600 by 300 gives tiles
  // "0_0" to "1_2", and those at the edge still get a full-sized blank to be copied onto.
  for (let row = 0; row * TILE_SIZE < ground.height; row++) {
    for (let column = 0; column * TILE_SIZE < ground.width; column++) {
      const region = { x: column * side, y: row * side, width: side, height: side };
      const draw = async () => copyRegion(await whole(), region, blankRaster(side, side));
      tiles.set(`${row}_${column}`, { ...cutBy(region), resolution, opaque: true, draw });
    }
  }
  // Taken from the design width, so the thumbnail has the same size at any resolution: 1600 gives
  // 200. The height follows in proportion.
  const width = Math.ceil(ground.width / THUMBNAIL_SHRINK);
  const draw = async () => toRaster(toSharp(await whole()).resize(width));
  return { tiles, thumbnail: { ...cutBy(width), resolution: 1, draw } };
}
