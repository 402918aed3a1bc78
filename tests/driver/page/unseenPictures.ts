import type { Size } from "../pictureSize";
import { fetchFiles } from "./files";

const { createImageBitmap } = window;
const { drawImage } = CanvasRenderingContext2D.prototype;

/** The blank canvases that stand for pictures which nobody has looked at. */
const unseen = new Set<WeakRef<HTMLCanvasElement>>();
const urls = new WeakMap<HTMLCanvasElement, string>();
let filling: Promise<unknown> = Promise.resolve();

/** A blank canvas of the picture's size, to be filled by `showUnseen`. Every picture's file would cost far more. */
export function leaveUnseen(url: string, [width, height]: Size): HTMLCanvasElement {
  const canvas = document.createElement("canvas");
  Object.assign(canvas, { width, height });
  urls.set(canvas, url);
  unseen.add(new WeakRef(canvas));
  return canvas;
}

/** Somebody will look: fills in every picture, and waits for those of earlier calls too. One drawn blank stays blank. */
export async function showUnseen(): Promise<void> {
  const canvases = [...unseen].flatMap((reference) => reference.deref() ?? []);
  unseen.clear();
  filling = Promise.all([filling, fill(canvases)]);
  await filling;
}

async function fill(canvases: readonly HTMLCanvasElement[]): Promise<void> {
  const files = await fetchFiles(canvases.map((canvas) => urls.get(canvas) ?? ""));
  const draw = async (canvas: HTMLCanvasElement, index: number) => {
    const picture = await createImageBitmap(new Blob([files[index] ?? ""]));
    urls.delete(canvas);
    Reflect.apply(drawImage, canvas.getContext("2d"), [picture, 0, 0]);
  };
  await Promise.all(canvases.map(draw));
}

/** Touches ask for single pixels. An unseen picture counts as solid. */
export function answerForUnseen(): void {
  CanvasRenderingContext2D.prototype.drawImage = function (this: CanvasRenderingContext2D, ...args: unknown[]) {
    const isUnseen = args[0] instanceof HTMLCanvasElement && urls.has(args[0]);
    if (isUnseen) this.fillRect(0, 0, this.canvas.width, this.canvas.height);
    else Reflect.apply(drawImage, this, args);
  };
}
