import { LoaderItem } from "./LoaderItem";
import type { LoaderVO } from "./LoaderVO";
import { NativeResManager } from "./NativeResManager";

/** The slot of a native shell, which may have to store a file before the web view can fetch it. */
export class NativeResLoader extends LoaderItem {
  /** Fetches a request whose pre-load is done, unless it has timed out meanwhile. */
  delayLoad(request: LoaderVO): void {
    if (request === this.request) super.begin(request);
  }

  protected override begin(request: LoaderVO): void {
    const shell = NativeResManager.instance;
    if (shell.checkNeedPreload(request.url)) shell.preloadRes(request, this);
    else super.begin(request);
  }
}
