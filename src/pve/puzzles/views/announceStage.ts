import type { BaseUI } from "@/core/ui/views/BaseUI";
import { MapLayersEffect } from "@/world/effects/MapLayersEffect";

/** Shows the number of the tower that begins, unless the player leaves its screen meanwhile. */
export function announceStage(screen: Pick<BaseUI, "own">, stage: number): void {
  const banner = new MapLayersEffect().set({ isOfScreen: true });
  screen.own(() => banner.dispose());
  banner.show(stage, "g");
}
