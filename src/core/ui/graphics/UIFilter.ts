import { ColorMatrixFilter } from "@/engine";

type Row = readonly [red: number, green: number, blue: number, alpha: number, offset: number];

const NONE: Row = [0, 0, 0, 0, 0];
const LUMINANCE: Row = [0.3086, 0.6094, 0.082, 0, 0];
const SAME_ALPHA: Row = [0, 0, 0, 1, 0];

function shared(red: Row, green: Row, blue: Row): () => ColorMatrixFilter {
  let filter: ColorMatrixFilter | undefined;
  return () => {
    filter ??= new ColorMatrixFilter([...red, ...green, ...blue, ...SAME_ALPHA]);
    return filter;
  };
}

function scaled(factor: number, offset = 0): () => ColorMatrixFilter {
  return shared([factor, 0, 0, 0, offset], [0, factor, 0, 0, offset], [0, 0, factor, 0, offset]);
}

/** The fixed colour filters, each made once and shared. */
export const UIFilter = {
  /** Dims to half, for what is locked or unavailable; it does not make grey. */
  getGrayFilter: scaled(0.5),
  /** Grey by luminance. */
  getDarkFilter: shared(LUMINANCE, LUMINANCE, LUMINANCE),
  getRedFilter: shared([1, 0, 0, 0, 180], NONE, NONE),
  getLightingFilter: scaled(1.71, -10.885),
  /** A black silhouette. */
  getBlackFilter: scaled(0),
  /** A black silhouette too. */
  getWhiteFilter: scaled(0),
};
