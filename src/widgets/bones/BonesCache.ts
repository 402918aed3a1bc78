import { ResCache } from "@/core/resources/caches/ResCache";
import { singleton } from "@/core/utils/singleton";
import { BonesCacheItem } from "./BonesCacheItem";

/** Shares skeletal models by folder. A model that failed is handed out too, not `loaded`, so that nobody waits for it. */
export class BonesCache extends ResCache<BonesCacheItem> {
  static get instance(): BonesCache {
    return singleton(BonesCache);
  }

  protected loaderRes(name: string): void {
    const item = new BonesCacheItem();
    const store = () => this.store(name, item);
    item.load(name, store, this, () => this.storeFailure(name, item));
  }
}
