import { onTestFinished, vi } from "vitest";
import { fileStamp, type Manifest, splitPath } from "@/engine/resources/formats";
import type { ResourceManager } from "@/engine/resources/ResourceManager";
import { splitQuery } from "@/engine/resources/urls";
import { slicedJobs } from "@/engine/time";

const ROOT = "/res/";

/**
 * Puts files behind `fetch` under "/res/" for one test, and gives the manager their manifest. An object is served as
 * JSON; a picture is a text such as "64x32", its size in pixels at resolution 2.
 */
export function serveFiles(manager: ResourceManager, files: Record<string, unknown>, lists: Partial<Manifest> = {}) {
  const requests: string[] = [];
  const failing = new Set<string>();
  let gate: (() => void)[] | undefined;

  vi.stubGlobal("fetch", async (url: string) => {
    requests.push(url);
    if (gate) await new Promise<void>((pass) => gate?.push(pass));
    const path = splitQuery(url)[0].slice(ROOT.length);
    if (failing.has(path) || !(path in files)) return new Response("", { status: 500 });
    const content = files[path];
    return new Response(typeof content === "string" ? content : JSON.stringify(content));
  });
  vi.stubGlobal("createImageBitmap", async (blob: Blob) => {
    const [width, height] = (await blob.text()).split("x").map(Number);
    return { width, height };
  });
  onTestFinished(() => {
    for (const path of Object.keys(files)) manager.release(path);
    vi.unstubAllGlobals();
  });

  const manifest: Manifest = { files: {}, sheets: {}, named: [], fonts: [], groups: {}, ...lists };
  for (const [folder, file] of Object.keys(files).map(splitPath)) {
    manifest.files[folder] = { ...manifest.files[folder], [file]: fileStamp("hash", 2) };
  }
  manager.useManifest(ROOT, manifest);

  /** Waits until all loads have ended and are shown or, while answers are held, have been requested. */
  async function settle(): Promise<void> {
    do await new Promise((next) => setImmediate(next));
    while (!gate && manager.inFlight + slicedJobs() > 0);
  }

  return {
    /** The URLs that were fetched, in order. */
    requests,
    /** Paths that answer with an error. */
    failing,
    settle,
    /** Holds every answer back until `release`. */
    hold(): void {
      gate = [];
    },
    release(): Promise<void> {
      const held = gate ?? [];
      gate = undefined;
      for (const pass of held) pass();
      return settle();
    },
  };
}
