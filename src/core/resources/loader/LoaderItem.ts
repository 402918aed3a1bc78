/*
 * Runs a single fetch for the loader and hands the outcome to the function given at construction,
 * with undefined for a failure or a timeout. The `request` field alone marks the slot as busy:
 * `load` sets it and `finish` clears it.
 */
import { resources, withVersion } from "@/engine";
import { DispatcherManager } from "../../events/DispatcherManager";
import { QVEvent } from "../../events/QVEvent";
import { GApp } from "../../GApp";
import { GConfig } from "../../GConfig";
import { UrlUtil } from "../UrlUtil";
import type { LoaderVO } from "./LoaderVO";

/** One of the loader's slots: it fetches one request at a time, and gives up on one that takes too long. */
export class LoaderItem {
  protected request?: LoaderVO;
  private readonly ver = GConfig.VER;
  private startTime = 0;

  constructor(private readonly completeFunc: (request: LoaderVO, data: unknown) => void) {
    if (GConfig.LOADER_TIMEOUT) DispatcherManager.addListener(QVEvent.HEARTBEAT, this.checkTimeout, this);
  }

  get loading(): boolean {
    return this.request !== undefined;
  }

  load(request: LoaderVO): void {
    if (this.loading) return;
    this.request = request;
    this.startTime = GApp.timer;
    this.begin(request);
  }

  protected begin(request: LoaderVO): void {
    request.loadurl = request.ver && this.ver ? withVersion(request.url, this.ver) : request.url;
    resources.load(request.loadurl, request.type ?? UrlUtil.getTypeByUrl(request.url)).then(
      (data) => this.finish(request, data),
      () => this.finish(request, undefined),
    );
  }

  private checkTimeout(): void {
    const isOverdue = GApp.timer - this.startTime >= GConfig.LOADER_TIMEOUT_TIME;
    if (this.request && isOverdue) this.finish(this.request, undefined);
  }

  private finish(request: LoaderVO, data: unknown): void {
    // A fetch that timed out may still settle later, when the slot is empty or serves another
    // request, which that answer must not end.
    if (request !== this.request) return;
    // Cleared before the callback, since the manager refills its idle slots from inside it and
    // would pass over this one.
    this.request = undefined;
    this.completeFunc(request, data);
  }
}
