import { GApp } from "@/core/GApp";
import { BitmapIcon } from "@/core/resources/BitmapIcon";
import { getBuffIcon } from "../visuals/fightArt";
import { Motion } from "../visuals/Motion";

const MOTION = new Motion({}, [
  { until: 15, by: { y: -2 } },
  { until: 60, by: { y: -0.5, alpha: -0.05 } },
]);

/** The word of a buff, which rises from the unit that got it. Pooled. */
export class DamageBuffTxt extends BitmapIcon {
  private tick = 0;
  private startX = 0;
  private startY = 0;

  constructor() {
    super();
    this.loadCompleteCall(({ width, height }) => this.set({ anchorOffsetX: width / 2, anchorOffsetY: height }));
  }

  start(word: string | undefined, x = 0, y = 0): void {
    if (!word) return;
    this.tick = 0;
    this.startX = x;
    this.startY = y;
    this.source = getBuffIcon(word);
    MOTION.apply(this, 0, x, y);
    GApp.avatarLayer.registerDamage(this);
  }

  update(): void {
    if (!MOTION.apply(this, ++this.tick, this.startX, this.startY)) this.dispose();
  }

  recycle(): void {
    GApp.avatarLayer.unregisterDamage(this);
    this.source = undefined;
  }
}
