import { GApp } from "@/core/GApp";
import { BitmapIcon } from "@/core/resources/BitmapIcon";
import type { Area } from "@/core/utils/GMath";
import { getBuffIcon } from "../visuals/fightArt";
import { Motion } from "../visuals/Motion";
import { numberRoom } from "./numberRoom";

const MOTION = new Motion({}, [
  { until: 15, by: { y: -2 } },
  { until: 60, by: { y: -0.5, alpha: -0.05 } },
]);

/** What a word of two characters covers, known before its picture has loaded; and the same with its first rise. */
const AREA: Area = { x: -28, y: -32, width: 56, height: 32 };
const PATH: Area = { ...AREA, y: -62, height: 62 };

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
    const start = numberRoom.enter(this, { x, y }, AREA, PATH);
    this.startX = start.x;
    this.startY = start.y;
    this.source = getBuffIcon(word);
    MOTION.apply(this, 0, start.x, start.y);
    GApp.avatarLayer.registerDamage(this);
  }

  update(): void {
    if (!MOTION.apply(this, ++this.tick, this.startX, this.startY)) this.dispose();
  }

  recycle(): void {
    numberRoom.leave(this);
    GApp.avatarLayer.unregisterDamage(this);
    this.source = undefined;
  }
}
