// Savings that the game cannot tell from the real thing. Whoever watches or steers the browser could, and forgoes them.

import { FILES_PATH, splitFiles } from "../fileBatch";
import { nextTask } from "./work";

const RESOURCE_ROOT = import.meta.env.VITE_RESOURCE_ROOT;
/** A smaller picture is decoded in less time than it takes to put that off. */
const LARGE_PICTURE_BYTES = 20_000;

const browser = {
  fetch: window.fetch.bind(window),
  createImageBitmap: window.createImageBitmap.bind(window),
  requestAnimationFrame: window.requestAnimationFrame.bind(window),
};
const heldFrames: FrameRequestCallback[] = [];
let batch: { urls: string[]; files: Promise<(Uint8Array<ArrayBuffer> | undefined)[]> } | undefined;
let areTaken = false;

/** Puts the shortcuts in place, unused until `setShortcuts`. */
export function installShortcuts(): void {
  window.fetch = (url, init) =>
    areTaken && typeof url === "string" && url.startsWith(RESOURCE_ROOT)
      ? fetchInBatch(url, init)
      : browser.fetch(url, init);
  window.createImageBitmap = (source: ImageBitmapSource, ...rest: unknown[]) =>
    areTaken && source instanceof Blob && source.size > LARGE_PICTURE_BYTES
      ? loadUndecoded(source)
      : Reflect.apply(browser.createImageBitmap, undefined, [source, ...rest]);
  window.requestAnimationFrame = (callback) =>
    areTaken ? -heldFrames.push(callback) : browser.requestAnimationFrame(callback);
}

export function setShortcuts(taken: boolean): void {
  areTaken = taken;
  // The browser paints nothing of a transparent page.
  document.body.style.opacity = taken ? "0" : "";
  if (!taken) for (const callback of heldFrames.splice(0)) browser.requestAnimationFrame(callback);
}

/** For a page that no one will look at closely: smooth edges are half of what starts the software renderer. */
export function leaveEdgesRough(): void {
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, type: string, options?: object) {
    return Reflect.apply(getContext, this, [type, { ...options, ...(type === "webgl2" && { antialias: false }) }]);
  } as typeof getContext;
}

/** A request costs far more than its bytes, so the files that are asked for together come in one. */
async function fetchInBatch(url: string, init?: RequestInit): Promise<Response> {
  batch ??= { urls: [], files: nextTask().then(sendBatch) };
  const index = batch.urls.push(url.slice(RESOURCE_ROOT.length)) - 1;
  const file = (await batch.files)[index];
  // A missing file is asked for again by itself, to fail as it would for a player.
  return file ? new Response(file) : browser.fetch(url, init);
}

async function sendBatch() {
  const query = new URLSearchParams(batch?.urls.map((url) => ["file", url]));
  batch = undefined;
  const response = await browser.fetch(`${FILES_PATH}?${query}`);
  return splitFiles(await response.arrayBuffer());
}

/** An image element serves wherever a bitmap does, and is decoded only when it is drawn or a pixel is read. */
function loadUndecoded(file: Blob): Promise<HTMLImageElement> {
  const image = new Image();
  image.src = URL.createObjectURL(file);
  return new Promise<HTMLImageElement>((resolve, reject) => {
    image.onload = () => resolve(image);
    image.onerror = () => reject(new Error("The file is no picture"));
  }).finally(() => URL.revokeObjectURL(image.src));
}
