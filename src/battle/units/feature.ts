import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { scenePlayerSlot } from "@/world/scene/MapController";
import { PlayerHandler } from "./PlayerHandler";

declare module "@/core/player/PlayerManager" {
  interface PlayerManager {
    readonly playerHandler: PlayerHandler;
  }
}

export default defineFeature({
  register() {
    scenePlayerSlot.fill((onActionEnd) => PlayerHandler.instance.enter(onActionEnd));
  },
  start() {
    // Made on first use: by then the player's looks are known, and no other figure is fetched in vain.
    Object.defineProperty(App.player, "playerHandler", { get: () => PlayerHandler.instance });
  },
});
