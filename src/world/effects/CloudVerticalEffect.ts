/*
 * Runs twenty clouds as one map effect. Playing it sets its place and loads the texture; only then
 * do the clouds start and the effect register for its updates, which it hands on to each cloud.
 */
import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { Container, drawQueue, resources } from "@/engine";
import type { MapEffectRecord } from "../map/MapData";
import { CloudVerticalItem } from "./CloudVerticalItem";
import { mapEffectImage } from "./mapArt";
import { nearestLap } from "./nearestLap";

const CLOUDS = 20;
const DEFAULT_Y = 100;

/** A field of clouds that well up beneath the figures. Where the ground repeats, so does it. */
export class CloudVerticalEffect extends Container {
  private readonly items = Array.from({ length: CLOUDS }, () => this.addChild(new CloudVerticalItem()));
  /**
   * The x that the record asked for. It is kept apart because `x` itself is overwritten before
   * every draw with the lap nearest to the view.
   */
  private homeX = 0;

  constructor() {
    super();
    this.own(drawQueue.beforeEveryDraw(() => this.set({ x: nearestLap(this.homeX) })));
  }

  play({ name = "cloud2", x = StageManager.stageWidthHalf, y = DEFAULT_Y }: MapEffectRecord): void {
    this.homeX = x;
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
