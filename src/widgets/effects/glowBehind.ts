import { App } from "@/core/App";
import { DisplayQuality } from "@/core/settings/protocol";
import type { Container } from "@/engine";
import { EffectData } from "./EffectData";
import { LoopingEffect } from "./LoopingEffect";

/** Lets a golden glow play behind the face of a button, if the display is rich enough. */
export function glowBehind(button: Container): void {
  if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
  const glow = new LoopingEffect().set({ includeInLayout: false });
  const centre = () => glow.set({ x: button.width / 2, y: button.height / 2 });
  glow.key = EffectData.CK_JINKA;
  centre();
  button.on("resize", centre, glow);
  button.addChildAt(glow, 0);
}
