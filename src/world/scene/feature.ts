import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature, installer } from "@/core/features/defineFeature";
import { GApp } from "@/core/GApp";
import { openingMapSlot, sceneSwitchSlot } from "@/core/guide/guideSlots";
import { sceneTypeSlot } from "@/widgets/frame/goldRush";
import { QVCamera } from "../camera/QVCamera";
import { TileCache } from "../map/background/TileCache";
import { SceneType } from "../map/rules";
import { SceneManager } from "./SceneManager";
import { sceneTypes } from "./sceneTypes";

declare module "@/core/App" {
  interface AppMembers {
    scene: SceneManager;
    camera: QVCamera;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    tileCache: TileCache;
  }
}

/** The opening scene runs on the client alone, so the server is not told of its map. */
function enterFirstMap(): void {
  const opening = openingMapSlot.get()?.();
  if (opening) App.scene.enter(opening, false);
  else App.scene.enterChapter();
}

/** The server forgets a player's fight with the connection, so a client that was in one starts afresh. Duels go on. */
function onReconnection(): void {
  const { scene } = App;
  if (!scene.scene || scene.scene.isDuelling) return;
  if (scene.sceneType !== SceneType.Chapter || !scene.isCanSwitc(false)) scene.enterChapter();
}

/** A chapter that is reached without a boss fight may lie on another map; after a fight, its controller moves on. */
function followChapter(): void {
  const { scene } = App;
  const isIdle = scene.sceneType === SceneType.Chapter && scene.isCanSwitc(false);
  if (isIdle && scene.mapId !== scene.getMapIdByChapter()) scene.enterChapter();
}

export default defineFeature({
  register() {
    sceneSwitchSlot.fill(() => App.scene.isCanSwitc(false));
    sceneTypeSlot.fill(() => App.scene.sceneType);
  },
  models: () => ({ scene: new SceneManager(), camera: new QVCamera() }),
  installers: [
    installer("maps", "maps", (maps) => {
      for (const [type, definition] of Object.entries(maps)) sceneTypes.register(Number(type), definition);
    }),
  ],
  steps: {
    config() {
      GApp.tileCache = TileCache.instance;
    },
  },
  start() {
    DispatcherManager.addListener(GEvent.ENTER_WORLD, enterFirstMap);
    DispatcherManager.addListener(GEvent.SEND_OVER, () => App.scene.playMusic());
    DispatcherManager.addListener(GEvent.CHAPTER_CHANGE, followChapter);
    DispatcherManager.addListener(QVEvent.GAME_RECONNECTION, onReconnection);
  },
});
