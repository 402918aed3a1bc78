import { GApp } from "@/core/GApp";
import { GObj } from "@/core/pools/GObj";
import type { EffectItemVO } from "@/widgets/effects/EffectItemVO";
import type { EffectSheetData } from "@/widgets/effects/EffectSheetData";
import { SheetEffect } from "@/widgets/effects/SheetEffect";

/** An effect on the map, which disposes itself after its last pass. Pooled. */
export class SkillView extends SheetEffect {
  /** The point that it is aimed at. */
  tx = 0;
  ty = 0;

  protected readonly onGround: boolean = false;

  /** How far below its position it is drawn. */
  get soy(): number {
    return this.shiftY;
  }

  set soy(offset: number) {
    this.shiftY = offset;
  }

  override start(key: string, direction?: number, loops?: number, tx = this.x, ty = this.y): void {
    this.tx = tx;
    this.ty = ty;
    // On the layer from now on, so that leaving the map also ends an effect that still waits for its sheet.
    GApp.avatarLayer.addEffect(this, this.onGround);
    super.start(key, direction, loops);
  }

  protected override plays(item: EffectItemVO): boolean {
    return super.plays(item) && item.below === this.onGround;
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    if (!this.onGround && sheet.getBySkillByDir(this.direction)?.belowList.length) {
      GObj.create(GroundView).set({ x: this.x, y: this.y, soy: this.soy }).start(this.key, this.direction, 1);
    }
    super.completeHandler(sheet);
  }

  protected override joinTicks(): void {
    GApp.avatarLayer.registerEffect(this);
  }

  protected override leaveTicks(): void {
    GApp.avatarLayer.unregisterEffect(this);
  }

  protected override finish(): void {
    super.finish();
    this.dispose();
  }
}

/** Plays the layers of an effect that are marked `below`, beneath the figures. Pooled. */
export class GroundView extends SkillView {
  protected override readonly onGround = true;
}
