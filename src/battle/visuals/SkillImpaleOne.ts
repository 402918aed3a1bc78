import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import { GMath, type XY } from "@/core/utils/GMath";
import type { EffectItemVO } from "@/widgets/effects/EffectItemVO";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { SkillView } from "./SkillView";

const DEFAULT_GAP = 40;

export type Follow = (x: number, y: number, angle: number, last: boolean) => void;

/** One spike of a row: it plays the moving layers of its sheet where it stands. Pooled. */
export class SpikeView extends SkillView {
  protected override plays(item: EffectItemVO): boolean {
    return item.impaleSpeed > 0;
  }
}

/**
 * Runs along the ground at `impaleSpeed` pixels a tick and raises a spike every `impaleDis` pixels, up to the target
 * or, where that gives fewer than `impaleCount`, beyond it.
 */
export class SkillImpaleOne {
  private readonly angle: number;
  private readonly gap: number;
  private readonly count: number;
  private travelled = 0;
  private raised = 0;

  constructor(
    private readonly key: string,
    private readonly item: EffectItemVO,
    private readonly from: XY,
    to: XY,
    private readonly follow: Follow,
  ) {
    this.angle = GMath.angle(from.x, from.y, to.x, to.y);
    this.gap = item.impaleDis || DEFAULT_GAP;
    this.count = Math.max(1, item.impaleCount, Math.ceil(GMath.distance(from.x, from.y, to.x, to.y) / this.gap));
  }

  shoot(): void {
    GApp.avatarLayer.registerEffect(this);
  }

  stop(): void {
    GApp.avatarLayer.unregisterEffect(this);
  }

  update(): void {
    this.travelled += this.item.impaleSpeed;
    while (this.raised < this.count && (this.raised + 1) * this.gap <= this.travelled) this.raiseSpike();
    if (this.raised === this.count) this.stop();
  }

  private raiseSpike(): void {
    const reach = ++this.raised * this.gap;
    const x = this.from.x + reach * GMath.cos(this.angle);
    const y = this.from.y + reach * GMath.sin(this.angle);
    GObj.create(SpikeView).set({ x, y }).start(this.key, FACING_DOWN, 1);
    this.follow(x, y, this.angle, this.raised === this.count);
  }
}
