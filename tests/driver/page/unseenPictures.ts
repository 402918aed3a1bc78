import { pictureSize } from "./pictureSize";

const { createImageBitmap } = window;
const { drawImage } = CanvasRenderingContext2D.prototype;

/** The blank canvases that stand for pictures which nobody has looked at. */
const unseen = new Set<WeakRef<HTMLCanvasElement>>();
const files = new WeakMap<HTMLCanvasElement, Uint8Array<ArrayBuffer>>();
let filling: Promise<unknown> = Promise.resolve();

/** A blank canvas of the picture's size, to be filled by `showUnseen`. Decoding every picture would cost far more. */
export function leaveUnseen(file: Uint8Array<ArrayBuffer>): HTMLCanvasElement | undefined {
  const size = pictureSize(file);
  if (!size) return undefined;
  const canvas = document.createElement("canvas");
  [canvas.width, canvas.height] = size;
  files.set(canvas, file);
  unseen.add(new WeakRef(canvas));
  return canvas;
}

/** Somebody will look: fills in every picture, and waits for those of earlier calls too. One drawn blank stays blank. */
export async function showUnseen(): Promise<void> {
  const canvases = [...unseen].flatMap((reference) => reference.deref() ?? []);
  unseen.clear();
  filling = Promise.all([filling, ...canvases.map(fill)]);
  await filling;
}

async function fill(canvas: HTMLCanvasElement): Promise<void> {
  const file = files.get(canvas);
  if (!file) return;
  files.delete(canvas);
  const picture = await createImageBitmap(new Blob([file]));
  Reflect.apply(drawImage, canvas.getContext("2d"), [picture, 0, 0]);
}

/** Touches ask for single pixels. An unseen picture counts as solid. */
export function answerForUnseen(): void {
  CanvasRenderingContext2D.prototype.drawImage = function (this: CanvasRenderingContext2D, ...args: unknown[]) {
    const isUnseen = args[0] instanceof HTMLCanvasElement && files.has(args[0]);
    if (isUnseen) this.fillRect(0, 0, this.canvas.width, this.canvas.height);
    else Reflect.apply(drawImage, this, args);
  };
}
