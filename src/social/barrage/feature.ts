import { startBarrageSlot } from "@/battle/maps/mapSlots";
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { barrageSlot } from "@/guide/opening/openingSlots";
import { SceneType } from "@/world/map/rules";
import { BarrageManager } from "./BarrageManager";
import { BarrageMsgProxy } from "./BarrageMsgProxy";
import type { MapBarrageView } from "./views/MapBarrageView";

declare module "@/core/App" {
  interface AppMembers {
    barrage: BarrageManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** The comments over the map have ended. */
    BARRAGE_STOP: [];
    /** New comments on a screen that the player follows. */
    BARRAGE_COMMENTS: [frame: number, lines: string[]];
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    MapBarrageView: MapBarrageView;
  }
}

export default defineFeature({
  models: () => ({ barrage: BarrageManager.instance }),
  proxies: [BarrageMsgProxy],
  popups: { MapBarrageView: () => import("./views/MapBarrageView") },
  register() {
    barrageSlot.fill((chapter) => App.barrage.startBarrage(chapter));
    startBarrageSlot.fill((nodeId) => App.barrage.startBarrage(nodeId));
  },
  start() {
    const { barrage } = App;
    DispatcherManager.addListener(GEvent.RESULT_CLOSE, barrage.stopBarrage, barrage);
    // A fight on the chapter map may be given up without a result.
    DispatcherManager.addListener(GEvent.BATTLE_UI_CHANGE, (isFighting) => isFighting || barrage.stopBarrage());
    DispatcherManager.addListener(QVEvent.SCENE_SWITCH, (_mapId, mapType) => barrage.changType(mapType));
    // The opening's fight has begun before this feature could hear of it.
    DispatcherManager.addListener(GEvent.SEND_OVER, () => {
      if (App.scene.sceneType === SceneType.Newbie) barrage.startBarrage(0);
    });
  },
});
