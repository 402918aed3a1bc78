import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { traitsHere } from "@/world/scene/sceneTypes";
import { SpecialTipsBar } from "./SpecialTipsBar";

export default defineFeature({
  start() {
    const bar = SpecialTipsBar.instance;
    DispatcherManager.addListener(GEvent.BATTLE_UI_CHANGE, bar.setHidden, bar);
    DispatcherManager.addListener(QVEvent.SCENE_SWITCH, () => {
      bar.setHidden(traitsHere().hidesSideTips === true);
      bar.recheck();
    });
  },
});
