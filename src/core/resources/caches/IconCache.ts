/*
 * Counts the holders of each icon URL and answers them from one shared record. A new URL waits in
 * `awaiting` until the deferred `$delayExecute`, moves to `loading`, and ends in `records` when
 * its texture arrives. Giving up the last use frees nothing by itself: `gc` marks a clean-up,
 * which the same deferred call carries out.
 */
import type { Texture } from "@/engine";
import { GApp } from "../../GApp";
import { GConfig } from "../../GConfig";
import { singleton } from "../../utils/singleton";
import { LoaderConst } from "../loader/LoaderConst";
import { LoaderManager } from "../loader/LoaderManager";
import type { LoaderVO } from "../loader/LoaderVO";
import { Failures } from "./Failures";
import { UseCounts } from "./UseCounts";
import { Waiters } from "./Waiters";

/** The texture is absent when the load failed, and then a second call brings it once it can be had. */
export type IconListener = (texture: Texture | undefined, url: string) => void;

/** Shares icons by URL. Loads start a frame late, so the rows that a fast scroll passes over load nothing. */
export class IconCache {
  private readonly holders = new UseCounts();
  private readonly waiters = new Waiters<Parameters<IconListener>>();
  private readonly records = new Map<string, LoaderVO<Texture>>();
  private readonly awaiting = new Set<string>();
  /**
   * A URL stays here through failed attempts as well, so that `getIcon` doesn't start a second
   * load beside the retries of `failures`.
   */
  private readonly loading = new Set<string>();
  private readonly failures = new Failures({
    isWanted: (url) => this.holders.has(url),
    load: (url) => this.load(url),
    drop: (url) => this.loading.delete(url),
  });
  /**
   * `$delayExecute` serves both loads and clean-ups, and this tells it whether a clean-up was
   * asked for.
   */
  private isCleanUpDue = false;

  static get instance(): IconCache {
    return singleton(IconCache);
  }

  /** Takes one use of the icon, to be given back with `clearIcon`. */
  getIcon(url: string, method?: IconListener, thisObject?: unknown): void {
    this.holders.add(url);
    const record = this.records.get(url);
    if (record) {
      method?.call(thisObject, record.data, url);
      return;
    }
    if (method) this.waiters.add(url, method, thisObject);
    // The caller hears of the failure at once but stays among the waiters, so a later retry can
    // still answer it.
    if (this.failures.has(url)) method?.call(thisObject, undefined, url);
    if (this.loading.has(url)) return;
    this.awaiting.add(url);
    GApp.enterFrameMgr.addDelay(this);
  }

  clearIcon(url: string, method?: IconListener, thisObject?: unknown): void {
    this.holders.remove(url);
    if (method) this.waiters.remove(url, method, thisObject);
    if (this.holders.has(url)) return;
    this.waiters.drop(url);
    // Only a load that hasn't begun is called off. One under way still ends in `records`, where a
    // clean-up finds it without holders.
    this.awaiting.delete(url);
  }

  gc(isRoutine = false): void {
    if (GApp.timer < GConfig.cacheLastTime) return;
    this.holders.beginCleanUp(isRoutine);
    this.isCleanUpDue = true;
    GApp.enterFrameMgr.addDelay(this);
  }

  $delayExecute(): void {
    for (const url of this.awaiting) {
      this.awaiting.delete(url);
      this.loading.add(url);
      this.load(url);
    }
    if (this.isCleanUpDue) this.cleanUp();
  }

  private load(url: string): void {
    LoaderManager.instance.load(url, this.onLoaded, this, LoaderConst.PRIORITY_DEFAULT, url, "image");
  }

  private onLoaded(record: LoaderVO<Texture>): void {
    if (!record.data) {
      // Must come before `add`, which marks the URL as failed: waiters are told of the first
      // failure only, not of each failed retry.
      if (!this.failures.has(record.url)) this.waiters.notify(record.url, undefined, record.url);
      this.failures.add(record.url);
      return;
    }
    this.failures.delete(record.url);
    this.loading.delete(record.url);
    // Stored before the waiters are answered, so a callback that asks for the same URL gets the
    // record directly.
    this.records.set(record.url, record);
    this.waiters.answer(record.url, record.data, record.url);
  }

  private cleanUp(): void {
    this.isCleanUpDue = false;
    for (const [url, record] of this.records) {
      if (!this.holders.isIdle(url)) continue;
      this.records.delete(url);
      record.dispose();
    }
  }
}
