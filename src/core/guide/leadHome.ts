import { App } from "../App";
import { DispatcherManager } from "../events/DispatcherManager";
import { GEvent } from "../events/GEvent";

/** While a guide is under way, a closed screen leads to the map, and not back through what was open before. */
export function leadHome(): void {
  const forgetTrail = () => {
    if (App.guide.hasGuide) App.ui.forgetTrail();
  };
  DispatcherManager.addListener(GEvent.GUIDE_START, forgetTrail);
  DispatcherManager.addListener(GEvent.EXIST_FRAME_CHANGE, forgetTrail);
}
