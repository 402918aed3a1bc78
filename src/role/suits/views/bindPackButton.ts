import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { listenWhileAlive } from "@/core/ui/listenWhileAlive";
import type { DisplayObject } from "@/engine";
import { targetsDot } from "@/shop/target/targetPacks";

/** Leads a button to a line of target packs, and hides it once they are all taken. Gives the function that redraws it. */
export function bindPackButton(button: DisplayObject, packLine: number, wanted = () => true): () => void {
  const refresh = () => button.set({ visible: wanted() && !App.directBuy.checkModelTargetIsOver(packLine) });
  button.on("tap", () => SwitchHelps.openModelTarget(packLine));
  const { check, events } = targetsDot(packLine);
  bindRedPoint(button, check, events);
  listenWhileAlive(button, [GEvent.GOODPACKAGE_UPDATE], refresh);
  refresh();
  return refresh;
}
