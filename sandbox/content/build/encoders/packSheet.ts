/*
 * Turns separate pictures into one image and a table of where each frame lies in it. Pieces are
 * trimmed, given a margin, placed by the packer and then copied with their margins. Names that
 * share a piece get equal entries, while the pixels are stored once.
 */
import { MaxRectsPacker, Rectangle } from "maxrects-packer/dist/maxrects-packer.mjs";
import type { SheetFrame } from "@/engine/resources/formats";
import type { Box } from "../../art/picture";
import { toWholeBlocks } from "./encodeEtc1";
import { blankRaster, copyRegion, type Raster, type Region, visibleRegion } from "./raster";

export interface SheetPiece {
  /** Frames that look the same share one piece. */
  names: string[];
  raster: Raster;
  /** In design pixels. */
  scale9?: Box;
}

export interface PackedSheet {
  raster: Raster;
  frames: Record<string, SheetFrame>;
}

/** The largest texture that every phone takes. */
const MAX_SIDE = 4096;
/** Each frame's edge is repeated this far, so that filtering never picks up a neighbour. */
const BLEED = 2;

/** Trims the pieces and packs them into one image. */
export function packSheet(pieces: readonly SheetPiece[], resolution: number): PackedSheet {
  const cells = pieces.map((piece) => {
    const { width, height } = piece.raster;
    // Nine-slice pieces stay untrimmed, as their grid is measured from the whole picture.
    const region = piece.scale9 ? { x: 0, y: 0, width, height } : visibleRegion(piece.raster);
    return { piece, region, place: new Rectangle(region.width + 2 * BLEED, region.height + 2 * BLEED) };
  });
  const packer = new MaxRectsPacker(MAX_SIDE, MAX_SIDE, 0, { smart: true, pot: false });
  // The packer writes each position into these same rectangles, where the copying below reads it.
  packer.addArray(cells.map(({ place }) => place));
  if (packer.bins.length > 1 || cells.some(({ place }) => place.oversized)) {
    throw new Error(`its frames do not fit into ${MAX_SIDE} × ${MAX_SIDE} pixels; split it or lower its resolution`);
  }

  // Sides are rounded up to whole ETC1 blocks, so 130 × 61 becomes 132 × 64; without pieces the
  // sheet is 4 × 4.
  const raster = blankRaster(toWholeBlocks(packer.bins[0]?.width ?? 1), toWholeBlocks(packer.bins[0]?.height ?? 1));
  const frames: PackedSheet["frames"] = {};
  for (const { piece, region, place } of cells) {
    // May start outside the piece, at -2 for an untrimmed one, where `copyRegion` repeats the
    // edge.
    const withBleed = { x: region.x - BLEED, y: region.y - BLEED, width: place.width, height: place.height };
    copyRegion(piece.raster, withBleed, raster, place.x, place.y);
    const frame = { x: place.x + BLEED, y: place.y + BLEED, w: region.width, h: region.height };
    // From design to image pixels: a length of 10 at resolution 2 becomes 20.
    const scale9grid = piece.scale9?.map((length) => Math.round(length * resolution)).join();
    for (const name of piece.names) frames[name] = { ...frame, ...trimOf(piece.raster, region), scale9grid };
  }
  return { raster, frames };
}

/**
 * A 40 × 40 picture visible only from (8, 12) keeps offX 8, offY 12 and its source size of 40 ×
 * 40; an untrimmed one needs none of these.
 */
function trimOf({ width, height }: Raster, region: Region): Partial<SheetFrame> {
  if (region.width === width && region.height === height) return {};
  return { offX: region.x, offY: region.y, sourceW: width, sourceH: height };
}
