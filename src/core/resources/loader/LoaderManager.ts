import { missingAssets, type ResourceType, type ResourceTypes, resources } from "@/engine";
import { GConfig } from "../../GConfig";
import { usable } from "../../utils/basics";
import type { Callback } from "../../utils/CallbackList";
import { singleton } from "../../utils/singleton";
import { LoaderConst, type LoaderPriority } from "./LoaderConst";
import { LoaderItem } from "./LoaderItem";
import { LoaderVO } from "./LoaderVO";

/** Room in the resource manager for the groups, which do not pass through the slots. */
const SPARE_PARALLEL_LOADS = 50;

/**
 * Fetches single files by URL through a fixed number of slots. All requests for one URL share one fetch. A URL that
 * failed is not fetched again while the game runs, unless the manifest lists it: then the network was at fault.
 */
export class LoaderManager {
  private static slotClass = LoaderItem;

  /** URL → its newest request that has not been answered. */
  private readonly links = new Map<string, LoaderVO>();
  private waiting: LoaderVO[] = [];
  private readonly failed = new Set<string>();
  private readonly slots = Array.from(
    { length: GConfig.LOADER_MAX },
    () => new LoaderManager.slotClass((request, data) => this.complete(request.url, data)),
  );

  constructor() {
    resources.parallelLimit = GConfig.LOADER_MAX + SPARE_PARALLEL_LOADS;
  }

  static get instance(): LoaderManager {
    return singleton(LoaderManager);
  }

  /** Has an effect only before the manager is first used. */
  static setLoader(slotClass: typeof LoaderItem): void {
    LoaderManager.slotClass = slotClass;
  }

  /** Calls `complete` once: inside this call for a URL that has failed for good, otherwise later. */
  load<Type extends ResourceType = ResourceType, Args = undefined>(
    url: string,
    complete: (request: LoaderVO<ResourceTypes[Type], Args>) => void,
    thisObject?: unknown,
    priority?: LoaderPriority,
    args?: Args,
    type?: Type,
    ver?: boolean,
  ): void;
  load(
    url: string,
    complete: (request: LoaderVO) => void,
    thisObject?: unknown,
    priority: LoaderPriority = LoaderConst.PRIORITY_DEFAULT,
    args?: unknown,
    type?: ResourceType,
    ver = true,
  ): void {
    const request = new LoaderVO(url, { complete, thisObject }, args, type, ver);
    if (this.failed.has(url)) {
      request.completeLink(undefined);
      return;
    }
    request.nextLvo = this.links.get(url);
    this.links.set(url, request);
    if (request.nextLvo) return;

    if (priority === LoaderConst.PRIORITY_HIGHT) this.waiting.unshift(request);
    else this.waiting.push(request);
    this.fillSlots();
  }

  /** Withdraws a callback from the requests of a URL, or from all that still wait for a slot. */
  clearLoad(url: string | undefined, complete: Callback, thisObject?: unknown): void {
    if (url === undefined) {
      for (const request of this.waiting) request.clearLink(complete, thisObject);
      return;
    }
    const newest = this.links.get(url);
    if (newest && !newest.nextLvo && newest.calls(complete, thisObject)) {
      this.links.delete(url);
      this.waiting = this.waiting.filter((request) => request !== newest);
    }
    newest?.clearLink(complete, thisObject);
  }

  private complete(url: string, data: unknown): void {
    if (!usable(data)) {
      if (!resources.has(url)) this.failed.add(url);
      missingAssets.report("file", url);
    }
    const newest = this.links.get(url);
    this.links.delete(url);
    newest?.completeLink(data);
    this.fillSlots();
  }

  private fillSlots(): void {
    for (const slot of this.slots) {
      const request = slot.loading ? undefined : this.waiting.shift();
      if (request) slot.load(request);
    }
  }
}
