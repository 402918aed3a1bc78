import { ResCache } from "@/core/resources/caches/ResCache";
import { LoaderConst } from "@/core/resources/loader/LoaderConst";
import { LoaderManager } from "@/core/resources/loader/LoaderManager";
import type { LoaderVO } from "@/core/resources/loader/LoaderVO";
import { singleton } from "@/core/utils/singleton";
import type { Texture } from "@/engine";

/** Its `data` is empty when the load failed. */
export type TileImage = LoaderVO<Texture>;

/** The pictures of the map's background by URL (`GApp.tileCache`): tiles, thumbnails and strips. */
export class TileCache extends ResCache<TileImage> {
  static get instance(): TileCache {
    return singleton(TileCache);
  }

  protected loaderRes(url: string): void {
    const type = url.endsWith(".ktx") ? "ktx" : "image";
    const onLoaded = (image: TileImage) => (image.data ? this.store(url, image) : this.storeFailure(url, image));
    LoaderManager.instance.load(url, onLoaded, this, LoaderConst.PRIORITY_DEFAULT, url, type);
  }
}
