/*
 * Adds the command list, its proxy and its frame to the app, with the types that go with them. The
 * frame is imported as a type above and loaded only when its `import()` runs.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { GmManager } from "./GmManager";
import { GmMsgProxy } from "./GmMsgProxy";
import type { GMOrderFrame } from "./views/GMOrderFrame";

declare module "@/core/App" {
  interface AppMembers {
    gm: GmManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    GM_UPDATE: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GMOrderFrame: GMOrderFrame;
  }
}

export default defineFeature({
  models: () => ({ gm: GmManager.instance }),
  proxies: [GmMsgProxy],
  frames: { [UIConst.GM_ORDER]: () => import("./views/GMOrderFrame") },
});
