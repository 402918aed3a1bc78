import { GApp } from "@/core/GApp";
import { SheetEffect } from "@/widgets/effects/SheetEffect";

/** An effect on the map, which disposes itself after its last pass. Pooled. */
export class SkillView extends SheetEffect {
  /** The point that it is aimed at. */
  tx = 0;
  ty = 0;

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
    GApp.avatarLayer.addEffect(this);
    super.start(key, direction, loops);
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
