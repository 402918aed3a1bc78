/*
 * Keeps one entry per picture URL and tells its listeners when the load ends, with or without a
 * texture. Withdrawing a listener leaves the entry in place until `gc` finds it unused. A load
 * compares its own entry with the one in the map to learn whether it has been dropped or replaced
 * meanwhile.
 */
import { missingAssets, resources, retryLater, type Texture } from "@/engine";
import { GApp } from "../../GApp";
import { singleton } from "../../utils/singleton";
import type { TextureType } from "../compressed/ProcessorType";
import type { IconListener } from "./IconCache";
import { Waiters } from "./Waiters";

const GC_INTERVAL_MS = 300_000;

interface Entry {
  /**
   * Also true after a failed load, when `texture` is absent.
   */
  loaded: boolean;
  texture?: Texture;
}

/** Shares the pictures of `ImageIcon`s. It loads past the loader's queue, and an entry lives while it has listeners. */
export class ImageIconCache {
  private readonly entries = new Map<string, Entry>();
  private readonly listeners = new Waiters<Parameters<IconListener>>();
  /**
   * Lets the first `gc` pass the interval check whatever the timer reads.
   */
  private gcTime = Number.NEGATIVE_INFINITY;

  static get instance(): ImageIconCache {
    return singleton(ImageIconCache);
  }

  getIconByUrl(url: string, listener: IconListener, thisObject?: unknown, procType: TextureType = "image"): void {
    if (!url) return;
    this.listeners.add(url, listener, thisObject);
    const entry = this.entries.get(url);
    if (!entry) void this.load(url, procType);
    else if (entry.loaded) listener.call(thisObject, entry.texture, url);
  }

  clearIconByUrl(url: string, listener: IconListener, thisObject?: unknown): void {
    this.listeners.remove(url, listener, thisObject);
  }

  gc(): void {
    if (GApp.timer - this.gcTime < GC_INTERVAL_MS) return;
    this.gcTime = GApp.timer;
    for (const [url, entry] of this.entries) {
      if (entry.loaded && !this.listeners.has(url)) this.destoryRes(url);
    }
  }

  destoryRes(url: string): void {
    this.entries.delete(url);
    this.listeners.drop(url);
    resources.release(url);
  }

  private async load(url: string, type: TextureType, failures = 0): Promise<void> {
    const entry: Entry = { loaded: false };
    // Set before the first await, so a second request for the URL finds the entry and starts no
    // other load.
    this.entries.set(url, entry);
    try {
      entry.texture = await resources.load(url, type);
    } catch {
      missingAssets.report("picture", url);
      retryLater(failures + 1, () => {
        // The entry was destroyed or replaced during the wait, so this chain of retries ends.
        if (this.entries.get(url) !== entry) return;
        if (this.listeners.has(url)) void this.load(url, type, failures + 1);
        else this.entries.delete(url);
      });
    }
    entry.loaded = true;
    // If a newer entry has taken the URL, this load neither notifies nor releases, as the resource
    // now belongs to that entry. With no entry left, it is released here.
    if (this.entries.get(url) === entry) this.listeners.notify(url, entry.texture, url);
    else if (!this.entries.has(url)) resources.release(url);
  }
}
