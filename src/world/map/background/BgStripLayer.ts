import { GApp } from "@/core/GApp";
import { StageManager } from "@/core/StageManager";
import { Bitmap, type Texture } from "@/engine";
import type { StripLayerEntry } from "../MapData";
import { BgPictureLayer, wrap } from "./BgPictureLayer";

/** Sky, clouds, hills or a tree line: a picture with transparent parts that repeats sideways at its own pace. */
export class BgStripLayer extends BgPictureLayer {
  constructor(private readonly entry: StripLayerEntry) {
    super(entry.image);
    this.y = entry.y;
  }

  protected arrange(texture: Texture): void {
    const { rate, drift = 0 } = this.entry;
    const passed = wrap(this.cameraX * rate - (drift * GApp.timer) / 1000, texture.width);
    this.x = this.cameraX - passed;
    while (this.numChildren * texture.width < passed + StageManager.stageWidth) {
      const x = this.numChildren * texture.width;
      this.addChild(new Bitmap(texture)).x = x;
    }
  }
}
