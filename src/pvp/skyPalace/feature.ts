import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { LingXiaoManager } from "./LingXiaoManager";
import { LingXiaoMsgProxy } from "./LingXiaoMsgProxy";
import type { LingXiaoFrame } from "./views/LingXiaoFrame";
import type { LingXiaoWarFrame } from "./views/LingXiaoWarFrame";

declare module "@/core/App" {
  interface AppMembers {
    lx: LingXiaoManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    LINGXIAO_MASTER_UPDATE: [];
    /** The water or the draw has changed. */
    LINGXIAO_UPDATE: [];
    YAOCHI_TREASURE_NAMING: [];
    LX_GODWARE_INFO: [];
    LING_XIAO_PYX: [];
    LXW_INFO_UPDATE: [];
    LXW_MAP_INFO: [];
    LXW_MAP_SCORE: [];
    LXW_MAP_SKILL: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    LingXiaoFrame: LingXiaoFrame;
    LingXiaoWarFrame: LingXiaoWarFrame;
  }
}

export default defineFeature({
  models: () => ({ lx: LingXiaoManager.instance }),
  proxies: [LingXiaoMsgProxy],
  frames: {
    [UIConst.LINGXIAO]: () => import("./views/LingXiaoFrame"),
    [UIConst.LINGXIAO_WAR]: () => import("./views/LingXiaoWarFrame"),
  },
});
