import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addBarButton } from "@/mainui/addBarButton";
import { OpenXiuxianManager } from "./OpenXiuxianManager";
import { OpenXiuxianMsgProxy } from "./OpenXiuxianMsgProxy";
import { XIUXIAN_SWITCH } from "./protocol";
import type { OpenXiuxianView } from "./views/OpenXiuxianView";

declare module "@/core/App" {
  interface AppMembers {
    openxiuxian: OpenXiuxianManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    OPEN_XIUXIAN_INFO: [];
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    OpenXiuxianView: OpenXiuxianView;
  }
}

const isWaiting = () => !App.openxiuxian.isClaimed;

export default defineFeature({
  models: () => ({ openxiuxian: new OpenXiuxianManager() }),
  proxies: [OpenXiuxianMsgProxy],
  popups: { OpenXiuxianView: () => import("./views/OpenXiuxianView") },
  register() {
    addBarButton("left", {
      type: "noviceAward",
      switches: [XIUXIAN_SWITCH],
      check: isWaiting,
      recheckOn: [GEvent.OPEN_XIUXIAN_INFO],
      click: () => void App.ui.showPopup("OpenXiuxianView"),
      dot: isWaiting,
    });
  },
});
