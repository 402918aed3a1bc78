/*
 * Registers the share feature with the game: its model, message proxy, two frames, bar button and
 * red point checks. The module declarations add the matching types to App, the events and the
 * frames, so a new member has to be both declared and registered.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addBarButton } from "@/mainui/addBarButton";
import { checkQQShare } from "../bridge/QQMiniManager";
import { shareChecks } from "./redPoints";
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
    /**
     * An empty tuple means that the event carries no data; listeners read App.share instead.
     */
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

export default defineFeature({
  models: () => ({ share: ShareManager.instance }),
  proxies: [ShareMsgProxy],
  frames: {
    // Imported on demand, so the frame's code loads only when it is asked for. The type-only
    // imports above keep it that way.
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
    addRedPointChecks(shareChecks);
  },
});
