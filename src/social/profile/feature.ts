import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { otherStoneLevelsSlot } from "@/items/forging/otherForging";
import { ProfileMsgProxy } from "./ProfileMsgProxy";
import type { PlayerInfoAlert } from "./views/PlayerInfoAlert";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    PlayerInfoAlert: PlayerInfoAlert;
  }
}

export default defineFeature({
  proxies: [ProfileMsgProxy],
  popups: { PlayerInfoAlert: () => import("./views/PlayerInfoAlert") },
  register() {
    otherStoneLevelsSlot.fill((uid) => App.chat.playerInfoList[uid]?.basicInfo.equip_up);
  },
});
