import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks, whileOpen } from "@/core/redpoint/RedPointUtils";
import { addBarButton } from "@/mainui/addBarButton";
import { PlatformSwitch } from "../bridge/protocol";
import { checkQQShare } from "../bridge/QQMiniManager";
import { canClaimShare } from "./rules";
import { ShareManager } from "./ShareManager";
import { ShareMsgProxy } from "./ShareMsgProxy";
import { TopToolsQQShareBtn } from "./TopToolsQQShareBtn";
import type { QQShareFrame } from "./views/QQShareFrame";
import type { ShareTaskFrame } from "./views/ShareTaskFrame";

declare module "@/core/App" {
  interface AppMembers {
    share: ShareManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    SHARE_TASK_UPDATE: [];
    SHARE_REDBAG_UPDATE: [];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    QQShareFrame: QQShareFrame;
    ShareTaskFrame: ShareTaskFrame;
  }
}

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    /** One of today's shares has yet to be rewarded. */
    checkShareDayRedPoint(): boolean;
    checkShareTaskRedPoint(): boolean;
  }
}

export default defineFeature({
  models: () => ({ share: ShareManager.instance }),
  proxies: [ShareMsgProxy],
  frames: {
    QQShareFrame: () => import("./views/QQShareFrame"),
    ShareTaskFrame: () => import("./views/ShareTaskFrame"),
  },
  register() {
    addBarButton("top", {
      type: "qq_share",
      cls: TopToolsQQShareBtn,
      check: checkQQShare,
      click: () => App.ui.open("QQShareFrame"),
    });
    addRedPointChecks({
      checkShareDayRedPoint: whileOpen(PlatformSwitch.Share, () => canClaimShare(App.qqmini.shareInfo)),
      checkShareTaskRedPoint: whileOpen(
        PlatformSwitch.Share,
        () => App.share.hasClaimable() || App.share.rebateLeft > 0,
      ),
    });
  },
});
