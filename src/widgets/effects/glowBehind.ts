import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import type { Container } from "@/engine";
import { EffectData } from "./EffectData";
import { halo } from "./Halo";
import { loopingEffect } from "./LoopingEffect";

/** Lets a golden glow play behind the face of a button, if the display is rich enough. */
export function glowBehind(button: Container): void {
  if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
  const place = halo({ includeInLayout: false });
  const centre = () => place.set({ x: button.width / 2, y: button.height / 2 });
  place.addChild(loopingEffect({ key: EffectData.CK_JINKA }));
  centre();
  button.on("resize", centre, place);
  button.addChildAt(place, 0);
}
