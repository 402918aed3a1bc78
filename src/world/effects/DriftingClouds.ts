import { App } from "@/core/App";
import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { Container } from "@/engine";
import type { MapEffectRecord } from "../map/MapData";
import { CloudEffect } from "./CloudEffect";

const TICKS_BETWEEN = 420;
const DEFAULT_Y = 470;
const SPREAD = { x: 0.618, y: 90 };
const SPEEDS = [0.5, 0.8, 0.65];

/** Sends one cloud after another across the view, wherever on an endless road the player is. */
export class DriftingClouds extends Container {
  private frame = 0;
  private clouds = 0;

  play({ y = DEFAULT_Y }: MapEffectRecord): void {
    this.y = y;
    GApp.avatarLayer.registerEffect(this);
  }

  update(): void {
    if (this.frame++ % TICKS_BETWEEN > 0) return;
    const index = this.clouds++;
    // Steps of the golden ratio look random, and leave the game's random source to the fight.
    const share = (index * SPREAD.x) % 1;
    const x = StageManager.stageWidth * share - (App.scene.scene?.x ?? 0);
    new CloudEffect().start(x, this.y + SPREAD.y * (share - 0.5), undefined, SPEEDS[index % SPEEDS.length]);
  }
}
