import { GApp } from "../../GApp";
import { GConfig } from "../../GConfig";
import type { Callback } from "../../utils/CallbackList";
import { Failures } from "./Failures";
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
  private readonly standIns = new Map<string, Entry>();
  private readonly failures = new Failures({
    isWanted: (key) => this.keepers.has(key),
    load: (key) => this.loaderRes(key),
    drop: (key) => {
      this.endLoad(key);
      this.waiters.drop(key);
    },
  });

  /**
   * Hands over the entry, at once when it is pooled. After a failed load that is an empty stand-in, and the real one
   * follows when it can be had. A key given to `add404res` is never answered.
   */
  getDisplay(key: string, compFunc?: (entry: Entry) => void, thisObject?: unknown): void {
    const entry = this.pool.get(key);
    if (entry) {
      compFunc?.call(thisObject, entry);
      return;
    }
    if (this.failed.has(key)) return;
    if (compFunc) this.waiters.add(key, compFunc, thisObject);
    const standIn = this.standIns.get(key);
    if (standIn) compFunc?.call(thisObject, standIn);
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

  gc(isRoutine = false): void {
    if (GApp.timer < GConfig.cacheLastTime) return;
    this.keepers.beginCleanUp(isRoutine);
    GApp.enterFrameMgr.addDelay(this);
  }

  /** The deferred clean-up. */
  $delayExecute(): void {
    for (const [key, entry] of this.pool) {
      if (!this.keepers.isIdle(key)) continue;
      this.pool.delete(key);
      entry.dispose();
    }
  }

  protected abstract loaderRes(key: string): void;

  /** Pools a finished entry and answers those who wait for it. */
  protected store(key: string, entry: Entry): void {
    this.pool.set(key, entry);
    this.endLoad(key);
    this.waiters.answer(key, entry);
  }

  /** Like `store` for what a failed load has left. Nobody is kept waiting, and the load is tried again. */
  protected storeFailure(key: string, standIn: Entry): void {
    standIn.dispose();
    this.failures.add(key);
    if (this.standIns.has(key)) return;
    this.standIns.set(key, standIn);
    this.waiters.notify(key, standIn);
  }

  private endLoad(key: string): void {
    this.loading.delete(key);
    this.standIns.delete(key);
    this.failures.delete(key);
  }
}
