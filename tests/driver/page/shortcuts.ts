// Savings that the game cannot tell from the real thing. Whoever watches or steers the browser could, and forgoes them.

import { FILES_PATH, splitFiles } from "../fileBatch";
import { answerForUnseen, leaveUnseen, showUnseen } from "./unseenPictures";
import { nextTask, track } from "./work";

const RESOURCE_ROOT = import.meta.env.VITE_RESOURCE_ROOT;

const browser = {
  fetch: window.fetch.bind(window),
  createImageBitmap: window.createImageBitmap.bind(window),
  requestAnimationFrame: window.requestAnimationFrame.bind(window),
};
const { decodeAudioData } = BaseAudioContext.prototype;
const { userActivation } = navigator;
/** What the blobs hold that were never made. */
const contents = new WeakMap<ImageBitmapSource, Uint8Array<ArrayBuffer>>();
const heldFrames: FrameRequestCallback[] = [];
let batch: { urls: string[]; files: Promise<(Uint8Array<ArrayBuffer> | undefined)[]> } | undefined;
let areTaken = false;

/** Puts the shortcuts in place, unused until `setShortcuts`. */
export function installShortcuts(): void {
  window.fetch = (url, init) =>
    areTaken && typeof url === "string" && url.startsWith(RESOURCE_ROOT)
      ? fetchInBatch(url, init)
      : browser.fetch(url, init);
  window.createImageBitmap = async (source: ImageBitmapSource, ...rest: unknown[]) => {
    const file = contents.get(source);
    const unseen = file && areTaken && leaveUnseen(file);
    return unseen || Reflect.apply(browser.createImageBitmap, undefined, [file ? new Blob([file]) : source, ...rest]);
  };
  answerForUnseen();
  // Every call of the driver counts as a touch, which would start the machine's audio output.
  Object.defineProperty(navigator, "userActivation", { get: () => (areTaken ? undefined : userActivation) });
  BaseAudioContext.prototype.decodeAudioData = function (...args) {
    return areTaken
      ? Promise.resolve(new AudioBuffer({ length: 1, sampleRate: this.sampleRate }))
      : decodeAudioData.apply(this, args);
  };
  window.requestAnimationFrame = (callback) =>
    areTaken ? -heldFrames.push(callback) : browser.requestAnimationFrame(callback);
}

export function setShortcuts(taken: boolean): void {
  areTaken = taken;
  // The browser paints nothing of a transparent page.
  document.body.style.opacity = taken ? "0" : "";
  if (!taken) void track(showUnseen());
  if (!taken) for (const callback of heldFrames.splice(0)) browser.requestAnimationFrame(callback);
}

/** For a page that no one will look at closely: smooth edges are half of what starts the software renderer. */
export function leaveEdgesRough(): void {
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, type: string, options?: object) {
    return Reflect.apply(getContext, this, [type, { ...options, ...(type === "webgl2" && { antialias: false }) }]);
  } as typeof getContext;
}

/** Gives only the promise of a blob, since making one takes the browser longer than all else about a picture. */
class FileResponse extends Response {
  constructor(private readonly file: Uint8Array<ArrayBuffer>) {
    super(file);
  }

  override async blob(): Promise<Blob> {
    const blob: Blob = Object.create(Blob.prototype);
    contents.set(blob, this.file);
    return blob;
  }
}

/** A request costs far more than its bytes, so the files that are asked for together come in one. */
async function fetchInBatch(url: string, init?: RequestInit): Promise<Response> {
  batch ??= { urls: [], files: nextTask().then(sendBatch) };
  const index = batch.urls.push(url.slice(RESOURCE_ROOT.length)) - 1;
  const file = (await batch.files)[index];
  // A missing file is asked for again by itself, to fail as it would for a player.
  return file ? new FileResponse(file) : browser.fetch(url, init);
}

async function sendBatch() {
  const query = new URLSearchParams(batch?.urls.map((url) => ["file", url]));
  batch = undefined;
  const response = await browser.fetch(`${FILES_PATH}?${query}`);
  return splitFiles(await response.arrayBuffer());
}
