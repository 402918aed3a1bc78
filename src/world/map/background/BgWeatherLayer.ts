import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { anchorAtCentre, Bitmap, type Texture } from "@/engine";
import type { WeatherLayerEntry } from "../MapData";
import { BgPictureLayer, wrap } from "./BgPictureLayer";

/** Flakes come and go this far outside the view. */
const MARGIN = 30;
const SWAY = 18;
const SPIN_PER_SECOND = 70;
/** Multiples of these spread evenly over 0 to 1, and leave the game's random source to the fight. */
const SPREAD = { x: 0.7549, y: 0.5698, nearness: 0.382 };

/** Petals, leaves or snow. Where a flake is follows from the time and the camera alone. */
export class BgWeatherLayer extends BgPictureLayer {
  constructor(private readonly entry: WeatherLayerEntry) {
    super(entry.image);
  }

  protected arrange(texture: Texture): void {
    const { count, velocity } = this.entry;
    const seconds = GApp.timer / 1000;
    const width = StageManager.stageWidth + 2 * MARGIN;
    const height = StageManager.stageHeight + 2 * MARGIN;
    this.x = this.cameraX - MARGIN;
    this.y = this.cameraY - MARGIN;
    for (let index = 0; index < count; index++) {
      const flake = this.getChildAt(index) ?? this.addFlake(texture);
      const nearness = 0.5 + 0.6 * wrap(index * SPREAD.nearness, 1);
      const sway = SWAY * Math.sin(seconds * nearness + index);
      flake.x = wrap(index * SPREAD.x * width + (velocity.x * seconds - this.cameraX) * nearness + sway, width);
      flake.y = wrap(index * SPREAD.y * height + (velocity.y * seconds - this.cameraY) * nearness, height);
      flake.scaleX = flake.scaleY = nearness;
      flake.rotation = ((seconds * nearness + index) * SPIN_PER_SECOND) % 360;
    }
  }

  private addFlake(texture: Texture): Bitmap {
    const flake = new Bitmap(texture).set(anchorAtCentre(texture));
    return this.addChild(flake);
  }
}
