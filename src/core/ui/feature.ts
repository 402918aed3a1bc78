/*
 * Joins the UI to the rest of the program. The screen manager, the layers and the action queue
 * become members of `App`, and the `frames` and `popups` that features declare are handed to
 * `App.ui`. The `layers` step puts the layers on the stage, then ties them and the screens to
 * stage events, memory clean-up and the dispatcher.
 */
import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";
import { defineFeature, installer } from "../features/defineFeature";
import { GApp } from "../GApp";
import { GcManager } from "../resources/GcManager";
import { ActionQueueManager } from "./actions/ActionQueueManager";
import { LayerManager } from "./layers/LayerManager";
import type { FrameClass, Frames, PopupClass, Popups, ViewSource } from "./screens/screenTypes";
import { UIManager } from "./UIManager";

declare module "@/core/App" {
  interface AppMembers {
    ui: UIManager;
    layer: LayerManager;
    aqueue: ActionQueueManager;
  }
}

declare module "@/core/GApp" {
  interface GAppMembers {
    uiMgr: UIManager;
    layer: LayerManager;
  }
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** A frame has opened or closed. */
    EXIST_FRAME_CHANGE: [anyOpen: boolean];
  }
}

declare module "@/core/features/defineFeature" {
  interface FeatureDefinition {
    /** `{ [UIConst.PINION]: () => import("./views/PinionFrame") }`, for each id declared in `Frames`. */
    frames?: { [Id in keyof Frames]?: ViewSource<Id, new (id: string) => Frames[Id]> };
    /** The same for the ids declared in `Popups`. */
    popups?: { [Id in keyof Popups]?: ViewSource<Id, new () => Popups[Id]> };
  }
}

export default defineFeature({
  // A function, so loading this module builds none of them.
  models: () => ({ ui: UIManager.instance, layer: new LayerManager(), aqueue: ActionQueueManager.instance }),
  steps: {
    layers(stage) {
      App.layer.init(stage);
      // `GApp` gets the same two objects, so a change made through either name shows in both.
      GApp.layer = App.layer;
      GApp.uiMgr = App.ui;
      App.ui.setConfig({ recycleDelay: true });
      // Phones end the background tabs that hold the most memory.
      stage.on("deactivate", () => App.ui.recentArt.releaseAll());
      GcManager.instance.add("ui", { gc: () => App.ui.destroyAllUI() });
      // Must follow `init`: `updateOffY` reaches the surface through the stage that the layers are
      // on, and reserves no height without one. A missing offset counts as 0.
      vyrPlatSdk.getMenuButtonOffY(stage.stageHeight, (offset) => App.layer.updateOffY(offset || 0));
      App.ui.setExistFrame((anyOpen) => DispatcherManager.dispatch(GEvent.EXIST_FRAME_CHANGE, anyOpen));
    },
  },
  installers: [
    installer("frames", "frames", (frames) => {
      // `Object.entries` loses the tie between an id and its class, hence the wide type; the
      // pairing is checked where a feature declares its map.
      for (const [id, source] of Object.entries<ViewSource<string, FrameClass>>(frames)) App.ui.addFrame(id, source);
    }),
    installer("frames", "popups", (popups) => {
      for (const [id, source] of Object.entries<ViewSource<string, PopupClass>>(popups)) App.ui.addPopUI(id, source);
    }),
  ],
});
