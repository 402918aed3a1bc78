/**
 * Reads one pixel by drawing it onto a shared canvas context, made on first use.
 */
const ALPHA_CHANNEL = 3;

let probe: CanvasRenderingContext2D | null = null;

/** The alpha, 0-255, of one pixel of an image. */
export function readAlpha(image: CanvasImageSource, x: number, y: number): number {
  probe ??= document.createElement("canvas").getContext("2d", { willReadFrequently: true });
  // Drawing blends over what is there, so the previous pixel would show through a transparent one.
  probe?.clearRect(0, 0, 1, 1);
  probe?.drawImage(image, Math.floor(x), Math.floor(y), 1, 1, 0, 0, 1, 1);
  return probe?.getImageData(0, 0, 1, 1).data[ALPHA_CHANNEL] ?? 0;
}
