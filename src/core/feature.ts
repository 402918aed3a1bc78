/*
 * Sets up the core services that other features reach through `App`: socket, clock, stage, frame
 * manager and performance manager. The `config` step prepares the stage and the frame manager, the
 * models then publish them, and the installers open the message proxies and add the object pools
 * that the features list. At the start the clock's announcements begin.
 */
import { App } from "./App";
import { GEventHandler } from "./events/GEventHandler";
import { defineFeature, installer } from "./features/defineFeature";
import { GApp } from "./GApp";
import { GConfig } from "./GConfig";
import { CorvaneTest } from "./log/CorvaneTest";
import { PerformaceManager } from "./log/PerformaceManager";
import { GameSocket } from "./net/GameSocket";
import { MessageProxyManager } from "./net/MessageProxyManager";
import { GObj } from "./pools/GObj";
import { StageManager } from "./StageManager";
import { announceTime } from "./time/announceTime";
import { EnterFrameManager } from "./time/EnterFrameManager";
import { type ServerClock, serverClock } from "./time/ServerClock";
import { SimpleMap } from "./utils/SimpleMap";

declare module "@/core/App" {
  interface AppMembers {
    socket: GameSocket;
    clock: ServerClock;
    stage: StageManager;
    enterFrame: EnterFrameManager;
    performace: PerformaceManager;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    enterFrameMgr: EnterFrameManager;
  }
}

export default defineFeature({
  steps: {
    config(stage) {
      StageManager.instance.init(stage);
      // Must happen before `models` runs, which reads this field; otherwise `App.enterFrame` would
      // be undefined.
      GApp.enterFrameMgr = new EnterFrameManager();
    },
  },
  models: () => ({
    socket: new GameSocket(),
    clock: serverClock,
    stage: StageManager.instance,
    enterFrame: GApp.enterFrameMgr,
    performace: new PerformaceManager(),
  }),
  pools: [SimpleMap, GEventHandler],
  installers: [
    installer("proxies", "proxies", (proxies) => {
      // A proxy may use `App.socket` as soon as it is opened, so the models have to be in place by
      // then.
      for (const proxy of proxies) MessageProxyManager.instance.open(proxy);
    }),
    installer("pools", "pools", (pools) => pools.forEach(GObj.addPools)),
  ],
  start() {
    announceTime(App.clock);
    // All that follows is measurement, which only a debug run pays for.
    if (!GConfig.$DEBUG) return;
    CorvaneTest.setTest(true);
    App.performace.$deliverEvent();
    App.performace.$render(App.stage.stage);
  },
});
