/*
 * Registers the profile's message proxy and its popup, which is imported on demand, and fills the
 * forging slot with another player's stone levels.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { otherStonesSlot } from "@/items/forging/otherForging";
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
    otherStonesSlot.fill((uid) => {
      // Looked up at each call; an unknown player gives no levels and a master of 0.
      const { equip_up = {}, stoneMaster = 0 } = App.chat.playerInfoList[uid]?.basicInfo ?? {};
      return { levels: Object.values(equip_up), master: stoneMaster };
    });
  },
});
