import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { Container, resources } from "@/engine";
import type { MapEffectRecord } from "../map/MapData";
import { CloudVerticalItem } from "./CloudVerticalItem";
import { mapEffectImage } from "./mapArt";

const CLOUDS = 20;
const DEFAULT_Y = 100;

/** A field of clouds that well up beneath the figures. */
export class CloudVerticalEffect extends Container {
  private readonly items = Array.from({ length: CLOUDS }, () => this.addChild(new CloudVerticalItem()));

  play({ name = "cloud2", x = StageManager.stageWidthHalf, y = DEFAULT_Y }: MapEffectRecord): void {
    this.set({ x, y });
    void resources.loadTexture(mapEffectImage(name)).then((texture) => {
      if (this.disposed) return;
      for (const item of this.items) item.start(texture);
      GApp.avatarLayer.registerEffect(this, true);
    });
  }

  update(): void {
    for (const item of this.items) item.update();
  }
}
