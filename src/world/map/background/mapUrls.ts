import { GConfig } from "@/core/GConfig";
import { KTXSupport } from "@/core/resources/compressed/KTXSupport";
import { FileConst, PATH } from "@/core/resources/PATH";
import { resources } from "@/engine";

/** The compressed tile where the device takes one and the content has it; the plain one otherwise. */
export function tileUrl(resId: number, row: number, column: number): string {
  const stem = `${GConfig.PATH_MAP}${resId}/${row}_${column}`;
  const compressed = KTXSupport.mapTileSuffix && stem + KTXSupport.mapTileSuffix;
  return compressed && resources.has(compressed) ? compressed : stem + FileConst.jpg;
}

export function thumbnailUrl(resId: number): string {
  return `${GConfig.PATH_MAP}${resId}/thumb${FileConst.jpg}`;
}

export function layerImageUrl(image: string): string {
  return PATH.res + image;
}
