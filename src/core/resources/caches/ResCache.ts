import { GApp } from "../../GApp";
import { GConfig } from "../../GConfig";
import type { Callback } from "../../utils/CallbackList";
import { UseCounts } from "./UseCounts";
import { Waiters } from "./Waiters";

/**
 * The base of the caches of shared art. A subclass starts the load of a key in `loaderRes` and hands what it built to
 * `store`; entries that nobody keeps are disposed in a clean-up on a later frame.
 */
export abstract class ResCache<Entry extends { dispose(): void }> {
  protected readonly pool = new Map<string, Entry>();
  protected readonly keepers = new UseCounts();
  /** Keys that their users do not expect to need again. */
  protected readonly temporary = new Set<string>();
  private readonly waiters = new Waiters<[entry: Entry]>();
  private readonly loading = new Set<string>();
  private readonly failed = new Set<string>();

  /** Hands over the entry, at once when it is pooled. A key marked as failed is never answered. */
  getDisplay(key: string, compFunc?: (entry: Entry) => void, thisObject?: unknown): void {
    const entry = this.pool.get(key);
    if (entry) {
      compFunc?.call(thisObject, entry);
      return;
    }
    if (this.failed.has(key)) return;
    if (compFunc) this.waiters.add(key, compFunc, thisObject);
    if (this.loading.has(key)) return;
    this.loading.add(key);
    this.loaderRes(key);
  }

  /** Withdraws a callback of `getDisplay`. */
  clearDisplay(key: string, compFunc: Callback, thisObject?: unknown): void {
    this.waiters.remove(key, compFunc, thisObject);
  }

  addCache(key: string): void {
    this.keepers.add(key);
  }

  delCache(key: string): void {
    this.keepers.remove(key);
  }

  add404res(key: string): void {
    this.failed.add(key);
  }

  setTempCache(key: string, isTemporary: boolean): void {
    if (isTemporary) this.temporary.add(key);
    else this.temporary.delete(key);
  }

  gc(): void {
    if (GApp.timer >= GConfig.cacheLastTime) GApp.enterFrameMgr.addDelay(this);
  }

  /** The deferred clean-up. */
  $delayExecute(): void {
    for (const [key, entry] of this.pool) {
      if (this.keepers.has(key)) continue;
      this.pool.delete(key);
      entry.dispose();
    }
  }

  protected abstract loaderRes(key: string): void;

  /** Pools a finished entry and answers those who wait for it. */
  protected store(key: string, entry: Entry): void {
    this.pool.set(key, entry);
    this.loading.delete(key);
    this.waiters.answer(key, entry);
  }
}
