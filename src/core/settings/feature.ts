/*
 * Offers the settings manager as `App.gamesetting`, declares the event that announces changed
 * settings, which carries no arguments, and adds the proxy that receives the stored ones.
 */
import { defineFeature } from "@/core/features/defineFeature";
import { GameSettingManager } from "./GameSettingManager";
import { GameSettingMsgProxy } from "./GameSettingMsgProxy";

declare module "@/core/App" {
  interface AppMembers {
    gamesetting: GameSettingManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    GAME_SETTING_INFO: [];
  }
}

export default defineFeature({
  models: () => ({ gamesetting: GameSettingManager.instance }),
  proxies: [GameSettingMsgProxy],
});
