import { Rectangle, type Texture } from "@/engine";
import { GConfig } from "../../GConfig";
import { singleton } from "../../utils/singleton";
import { LoaderConst } from "../loader/LoaderConst";
import { LoaderManager } from "../loader/LoaderManager";
import type { LoaderVO } from "../loader/LoaderVO";
import { FileConst } from "../PATH";
import { Failures } from "./Failures";
import { UseCounts } from "./UseCounts";
import { Waiters } from "./Waiters";

/**
 * The frames are empty when the load failed, so that an effect can still run its time and complete. A second call brings
 * them once they can be had.
 */
export type StripListener = (frames: readonly Texture[], name: string) => void;

/** Shares the frames of UI effects, each cut from one horizontal strip. A strip is freed with its last user. */
export class EffectUICache {
  private readonly users = new UseCounts();
  private readonly waiters = new Waiters<Parameters<StripListener>>();
  private readonly pool = new Map<string, { frames: Texture[]; record: LoaderVO }>();
  private readonly loading = new Set<string>();
  private readonly failures = new Failures({
    isWanted: (name) => this.users.has(name),
    load: (name) => this.load(name),
    drop: (name) => this.loading.delete(name),
  });

  static get instance(): EffectUICache {
    return singleton(EffectUICache);
  }

  getPathByKey(name: string): string {
    return GConfig.PATH_UIEFFECT + name + FileConst.png;
  }

  getFrameCount(name: string): number {
    return GConfig.UI_EFFECT_DICT[name] ?? GConfig.UI_EFFECT_FRAME;
  }

  /** Takes one use of the strip, to be given back with `delCache`. */
  getEffectSheet(name: string, callback: StripListener, thisObject?: unknown): void {
    this.addCache(name);
    const strip = this.pool.get(name);
    if (strip) {
      callback.call(thisObject, strip.frames, name);
      return;
    }
    this.waiters.add(name, callback, thisObject);
    if (this.failures.has(name)) callback.call(thisObject, [], name);
    if (this.loading.has(name)) return;
    this.loading.add(name);
    this.load(name);
  }

  addCache(name: string): void {
    this.users.add(name);
  }

  delCache(name: string): void {
    this.users.remove(name);
    this.clearRes(name);
  }

  /** Frees a strip, unless it has users. */
  clearRes(name: string): void {
    if (this.users.has(name)) return;
    this.waiters.drop(name);
    this.pool.get(name)?.record.dispose();
    this.pool.delete(name);
  }

  private load(name: string): void {
    const url = this.getPathByKey(name);
    LoaderManager.instance.load(url, this.onLoaded, this, LoaderConst.PRIORITY_DEFAULT, name, "image");
  }

  private onLoaded(record: LoaderVO<Texture, string>): void {
    const name = record.args;
    if (!record.data) {
      if (!this.failures.has(name)) this.waiters.notify(name, [], name);
      this.failures.add(name);
      return;
    }
    const frames = cutStrip(record.data, this.getFrameCount(name));
    this.failures.delete(name);
    this.loading.delete(name);
    this.pool.set(name, { frames, record });
    this.waiters.answer(name, frames, name);
    this.clearRes(name);
  }
}

function cutStrip(strip: Texture, count: number): Texture[] {
  const width = strip.width / count;
  return Array.from({ length: count }, (_, index) => strip.sub(new Rectangle(index * width, 0, width, strip.height)));
}
