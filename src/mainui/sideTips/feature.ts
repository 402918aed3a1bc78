/*
 * Keeps one shared tips bar in step with the game: BATTLE_UI_CHANGE hands its argument straight to
 * setHidden, while a scene switch works the state out from the new map's traits and then has the
 * bar recheck.
 */
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { traitsHere } from "@/world/scene/sceneTypes";
import { BarType } from "../BarType";
import { SpecialTipsBar } from "./SpecialTipsBar";

export default defineFeature({
  start() {
    const bar = SpecialTipsBar.instance;
    DispatcherManager.addListener(GEvent.BATTLE_UI_CHANGE, bar.setHidden, bar);
    DispatcherManager.addListener(QVEvent.SCENE_SWITCH, () => {
      // A map that names neither trait gives false and 0, so setHidden gets false.
      const { hidesSideTips = false, hiddenBars = 0 } = traitsHere();
      // A map that hides even the main bar fills the screen with its own controls.
      bar.setHidden(hidesSideTips || (hiddenBars & BarType.Main) !== 0);
      bar.recheck();
    });
  },
});
