/*
 * Creates the avatar layer and the sheet cache, hands them to the app, and ties the layer to the
 * frame clock and to the opening and closing of screens. `register` makes the objects that
 * `models` and `start` then use, so it has to run first.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { GApp } from "@/core/GApp";
import { GcManager } from "@/core/resources/GcManager";
import { avatarLayerSlot } from "@/widgets/bones/avatarLayerSlot";
import { AvatarLayer } from "./AvatarLayer";
import { BossPart, MountPart, RoleAvatarPart, WingPart } from "./parts/partKinds";
import { AvatarSheetCache } from "./sheets/AvatarSheetCache";

declare module "@/core/App" {
  interface AppMembers {
    avatarLayer: AvatarLayer;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    avatarLayer: AvatarLayer;
    avatarCache: AvatarSheetCache;
  }
}

export default defineFeature({
  register() {
    GApp.avatarLayer = new AvatarLayer();
    GApp.avatarCache = AvatarSheetCache.instance;
    avatarLayerSlot.fill(GApp.avatarLayer);
    // Enrols the cache with the collector of resources.
    GcManager.instance.add("avatar", GApp.avatarCache);
  },
  // A function, because the layer doesn't exist until `register` has run.
  models: () => ({ avatarLayer: GApp.avatarLayer }),
  pools: [RoleAvatarPart, MountPart, WingPart, BossPart],
  start() {
    const layer = App.avatarLayer;
    // The second list runs after the units have moved, so that plates never trail their figures.
    App.enterFrame.registeEnterFrame2(layer.update, layer);
    // Hiding affects only the drawing: figures go on stepping behind an open screen.
    DispatcherManager.addListener(GEvent.EXIST_FRAME_CHANGE, (anyOpen) => (anyOpen ? layer.hide() : layer.show()));
  },
});
