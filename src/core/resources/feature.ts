/*
 * Ties resource handling into the start of the game. Registration hands the icon caches and the
 * release of unshown images to the collector, whose routine begins at `start`. In between, the
 * config step settles paths, version and loader class, and only then creates the shared loader.
 */
import { resources } from "@/engine";
import { defineFeature } from "../features/defineFeature";
import { GApp } from "../GApp";
import { GConfig } from "../GConfig";
import { LoadingConst } from "../host/LoadingConst";
import { IconCache } from "./caches/IconCache";
import { ImageIconCache } from "./caches/ImageIconCache";
import { KTXSupport } from "./compressed/KTXSupport";
import { GcManager } from "./GcManager";
import { LoaderManager } from "./loader/LoaderManager";
import { NativeResLoader } from "./loader/NativeResLoader";
import { PATH, setPathRoot } from "./PATH";

declare module "@/core/App" {
  interface AppMembers {
    iconCache: IconCache;
    imageIcon: ImageIconCache;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    loaderMgr: LoaderManager;
    iconCache: IconCache;
  }
}

function initResPath(): void {
  setPathRoot(LoadingConst.res_path);
  GConfig.setResRoot(LoadingConst.res_path);
  if (LoadingConst.IS_MOBILE) return;
  // Both path tables get the same value; without a "map_pc/" folder that is the path already in
  // `PATH.map`.
  PATH.map = GConfig.PATH_MAP = desktopFolder("map_pc/") ?? PATH.map;
  PATH.effect = GConfig.PATH_EFFECT = desktopFolder("effect_pc/") ?? PATH.effect;
}

/** Desktops have art of their own only where the content brings some. */
function desktopFolder(folder: string): string | undefined {
  return resources.hasFolder(folder) ? PATH.res + folder : undefined;
}

const unshownImages = { $delayExecute: () => resources.releaseUnshown() };

export default defineFeature({
  register() {
    GcManager.instance.add("icon", IconCache.instance);
    GcManager.instance.add("imageIcon", ImageIconCache.instance);
    GcManager.instance.add("image", { gc: () => GApp.enterFrameMgr.addDelay(unshownImages) });
  },
  steps: {
    config() {
      initResPath();
      // Has to be set before the loader exists, because each slot copies the version when it is
      // built.
      GConfig.VER = vyrPlatSdk.getWebVer();
      KTXSupport.initMapTileKtx();
      // Must precede the first use of `LoaderManager.instance`: the slots are built from whichever
      // class is set at that moment, and a later change would not reach them.
      if (LoadingConst.IS_NATIVE) LoaderManager.setLoader(NativeResLoader);
      GApp.loaderMgr = LoaderManager.instance;
      GApp.iconCache = IconCache.instance;
    },
  },
  models: () => ({ iconCache: IconCache.instance, imageIcon: ImageIconCache.instance }),
  start: () => GcManager.instance.startRoutine(),
});
