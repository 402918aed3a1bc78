import { Bitmap, type RectangleLike, type Texture } from "@/engine";

export const BitmapUtil = {
  /** An area of a picture, which shares its pixels. */
  drawToTexture(source: Bitmap | Texture, area: RectangleLike): Texture | undefined {
    const texture = source instanceof Bitmap ? source.texture : source;
    return texture?.sub(area);
  },

  /** Sets the drawn size; a missing or zero value leaves that side alone. */
  setBitmapWH(bitmap: Bitmap, width?: number, height?: number): void {
    if (!bitmap.texture) return;
    if (width) bitmap.width = width;
    if (height) bitmap.height = height;
  },
};
