/*
 * Shows a row of spikes with one view that jumps along it. shoot hides the view, completeHandler
 * gives the sheet's moving layer to a runner, and the runner calls showFollow at each spike.
 */
import { GApp } from "@/core/GApp";
import type { EffectSheetData } from "@/widgets/effects/EffectSheetData";
import { FACING_DOWN } from "@/widgets/effects/effectFormat";
import { SkillImpaleOne } from "./SkillImpaleOne";
import { SkillView } from "./SkillView";

const QUARTER_TURN = 90;

/** A row of spikes along the ground. Its own layers, which point upwards, play anew at each spike. Pooled. */
export class SkillImpaleView extends SkillView {
  private runner: SkillImpaleOne | undefined;
  private atLastPlace = false;

  shoot(key: string, x: number, y: number, tx: number, ty: number): void {
    this.set({ x, y, visible: false });
    this.atLastPlace = false;
    this.start(key, FACING_DOWN, 1, tx, ty);
  }

  showFollow(x: number, y: number, angle: number, last = false): void {
    // Angle 0 runs to the right, so art that points upwards needs a quarter turn more.
    this.set({ x, y, rotation: angle + QUARTER_TURN, visible: true });
    this.startTime = GApp.timer;
    this.atLastPlace = last;
  }

  override stop(): void {
    // Otherwise the runner would go on raising spikes and moving this view.
    this.runner?.stop();
    this.runner = undefined;
    super.stop();
  }

  protected override completeHandler(sheet: EffectSheetData): void {
    const moving = sheet.getBySkillByDir(FACING_DOWN)?.items.find((item) => item.impaleSpeed > 0);
    if (!moving) {
      this.dispose();
      return;
    }
    super.completeHandler(sheet);
    const from = { x: this.x, y: this.y };
    const to = { x: this.tx, y: this.ty };
    this.runner = new SkillImpaleOne(this.key, moving, from, to, this.showFollow.bind(this));
    this.runner.shoot();
  }

  protected override complete(): void {
    this.visible = false;
    // Earlier passes only hide the view, since the runner will still show it at the next spike.
    if (this.atLastPlace) this.finish();
  }
}
