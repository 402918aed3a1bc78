import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { MoonSwitch } from "@/draw/moon/protocol";
import { moonDrawDot } from "@/draw/moon/redPoints";
import type { Button } from "@/engine";

/** The way from the album to the moon box, which holds cards of it. */
export function initMoonButton(button: Button): void {
  button.visible = isopen(MoonSwitch.Draw, false);
  button.on("tap", () => SwitchHelps.openMoonBox());
  bindRedPoint(button, moonDrawDot.check, moonDrawDot.events);
}
