/*
 * Shows a skill's name for a moment over the field. `setName` gives the picture, `start` places it
 * and registers it with the avatar layer, and `update` then moves it on by a tick until the motion
 * ends and `recycle` takes it off.
 */
import { Motion } from "@/battle/visuals/Motion";
import { GApp } from "@/core/GApp";
import { anchorAtCentre, Bitmap, Container, Image, type Texture } from "@/engine";

const SIZE = { width: 352, height: 61 };
/**
 * Ten ticks of 0.07 lift alpha from 0.3 to 1, and the last twenty of -0.05 bring it back to 0.
 */
const MOTION = new Motion({ alpha: 0.3, scale: 1 }, [
  { until: 10, by: { alpha: 0.07, scale: 0.1 } },
  { until: 20, by: { scale: -0.11 } },
  { until: 50, by: { y: -2 } },
  { until: 70, by: { y: -1, alpha: -0.05 } },
]);

/** The name of a war skill on a ribbon, which rises over its caster. Each fighter keeps his one. */
export class MapLXWarSkillTips extends Container {
  private readonly nameIcon = new Bitmap();
  private tick = 0;
  private startX = 0;
  private startY = 0;

  constructor() {
    super();
    this.touchEnabled = this.touchChildren = false;
    const { width, height } = SIZE;
    this.addChild(
      new Image().set({ source: "lingxiaowar_json.lxw_skill_bg_png", ...SIZE, x: -width / 2, y: -height / 2 }),
    );
    this.addChild(this.nameIcon);
  }

  setName(texture: Texture | undefined): void {
    if (texture) this.nameIcon.set({ texture, ...anchorAtCentre(texture) });
  }

  start(x: number, y: number): void {
    // `recycle` drops the texture, so each showing needs a `setName` first.
    if (!this.nameIcon.texture) return;
    this.tick = 0;
    this.startX = x;
    this.startY = y;
    MOTION.apply(this, 0, x, y);
    GApp.avatarLayer.registerEffect(this);
  }

  update(): void {
    if (!MOTION.apply(this, ++this.tick, this.startX, this.startY)) this.recycle();
  }

  recycle(): void {
    this.nameIcon.texture = null;
    GApp.avatarLayer.unregisterEffect(this);
  }
}
