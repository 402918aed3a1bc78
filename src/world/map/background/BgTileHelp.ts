import { GConfig } from "@/core/GConfig";

export interface TileVO {
  mid: number;
  /** Where the tile lies in its layer. */
  x: number;
  y: number;
  /** The column and row of the image that it shows. */
  bc: number;
  br: number;
  /** The map's size. */
  w: number;
  h: number;
}

export const BgTileHelp = {
  /** A tile beyond the map's edge shows the image found by wrapping its position into the map. */
  getTiteVO(mid: number, w: number, h: number, row: number, column: number): TileVO {
    const x = column * GConfig.$TILE_SIZE;
    const y = row * GConfig.$TILE_SIZE;
    return { mid, x, y, bc: imageIndex(x, w), br: imageIndex(y, h), w, h };
  },
};

function imageIndex(position: number, length: number): number {
  const wrapped = (position % length) + (position < 0 ? length : 0);
  return Math.floor(wrapped / GConfig.$TILE_SIZE) % Math.ceil(length / GConfig.$TILE_SIZE);
}
