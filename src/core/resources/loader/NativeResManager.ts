import { singleton } from "../../utils/singleton";
import type { LoaderVO } from "./LoaderVO";

const PRELOAD_ACTION = "preloadRes";

/** Has a native shell that offers the service store each file once, before its first fetch. */
export class NativeResManager {
  private readonly stored = new Set<string>();

  static get instance(): NativeResManager {
    return singleton(NativeResManager);
  }

  checkNeedPreload(url: string): boolean {
    return !this.stored.has(url) && vyrPlatSdk.searchExtraAction(PRELOAD_ACTION) !== undefined;
  }

  /** The slot fetches also after a failed pre-load: the network may still have the file. */
  preloadRes(request: LoaderVO, slot: { delayLoad(request: LoaderVO): void }): void {
    vyrPlatSdk.gameExtraAction(PRELOAD_ACTION, { url: request.url }, ({ retCode }) => {
      if (retCode === 0) this.stored.add(request.url);
      slot.delayLoad(request);
    });
  }
}
