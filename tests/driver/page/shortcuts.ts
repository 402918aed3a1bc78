// Savings that the game cannot tell from the real thing. Whoever watches or steers the browser could, and forgoes them.

import type { Size } from "../pictureSize";
import { fetchFiles, isResource, knownFile } from "./files";
import { answerForUnseen, leaveUnseen, showUnseen } from "./unseenPictures";
import { nextTask, track } from "./work";

const browser = {
  fetch: window.fetch.bind(window),
  createImageBitmap: window.createImageBitmap.bind(window),
  requestAnimationFrame: window.requestAnimationFrame.bind(window),
};
const { decodeAudioData } = BaseAudioContext.prototype;
const { userActivation } = navigator;
/** What the blobs stand for that were never made. */
const pictures = new WeakMap<ImageBitmapSource, { url: string; size: Size }>();
const heldFrames: FrameRequestCallback[] = [];
let batch: { urls: string[]; files: Promise<(Uint8Array<ArrayBuffer> | undefined)[]> } | undefined;
let areTaken = false;

/** Puts the shortcuts in place, unused until `setShortcuts`. */
export function installShortcuts(): void {
  window.fetch = (url, init) =>
    areTaken && typeof url === "string" && isResource(url) ? fetchResource(url, init) : browser.fetch(url, init);
  window.createImageBitmap = async (source: ImageBitmapSource, ...rest: unknown[]) => {
    const picture = pictures.get(source);
    if (picture && areTaken) return leaveUnseen(picture.url, picture.size);
    const file = picture ? await (await browser.fetch(picture.url)).blob() : source;
    return Reflect.apply(browser.createImageBitmap, undefined, [file, ...rest]);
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

export function takesShortcuts(): boolean {
  return areTaken;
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

/** A picture by name alone, whose file is fetched only once somebody looks. */
class PictureResponse extends Response {
  constructor(
    private readonly address: string,
    private readonly size: Size,
  ) {
    super();
  }

  override async blob(): Promise<Blob> {
    const blob: Blob = Object.create(Blob.prototype);
    pictures.set(blob, { url: this.address, size: this.size });
    return blob;
  }
}

/** Gives the bytes at once, which the browser would first hand to another process. */
class FileResponse extends Response {
  constructor(private readonly file: Uint8Array<ArrayBuffer>) {
    super();
  }

  override async arrayBuffer(): Promise<ArrayBuffer> {
    return this.file.slice().buffer;
  }

  override async text(): Promise<string> {
    return new TextDecoder().decode(this.file);
  }
}

class TextResponse extends Response {
  constructor(private readonly content: string) {
    super();
  }

  override async text(): Promise<string> {
    return this.content;
  }

  override async json(): Promise<unknown> {
    return JSON.parse(this.content);
  }

  override async arrayBuffer(): Promise<ArrayBuffer> {
    return new TextEncoder().encode(this.content).buffer;
  }
}

async function fetchResource(url: string, init?: RequestInit): Promise<Response> {
  const known = await knownFile(url);
  if (typeof known === "string") return new TextResponse(known);
  if (known) return new PictureResponse(url, known);
  batch ??= { urls: [], files: nextTask().then(sendBatch) };
  const index = batch.urls.push(url) - 1;
  const file = (await batch.files)[index];
  // A missing file is asked for again by itself, to fail as it would for a player.
  return file ? new FileResponse(file) : browser.fetch(url, init);
}

function sendBatch() {
  const { urls = [] } = batch ?? {};
  batch = undefined;
  return fetchFiles(urls);
}
