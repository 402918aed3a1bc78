import { GApp } from "@/core/GApp";
import { ClockManager } from "@/core/time/ClockManager";
import { SkillEffect } from "@/widgets/effects/SkillEffect";
import { AvatarConsts } from "../AvatarConsts";
import { FigureView } from "./FigureView";

/** A figure that a screen presents: it shows off its model's second action, or its effect. */
export class FigureActionView extends FigureView {
  private actionPending = false;
  private showingOff = false;
  private clip?: SkillEffect;

  /** Plays the model's other action once, as soon as the model has loaded, and then stands. Answers whether it began. */
  doAction(): boolean {
    const part = this._firstPart;
    this.setAction(AvatarConsts.ACTION_STAND);
    this.showingOff = false;
    this.actionPending = !part?.frameSize;
    if (this.actionPending || !part?.otherAction) return false;
    this.showingOff = true;
    this.setAction(part.otherAction);
    return true;
  }

  doEffect(): void {
    const effect = this._bodyPart?.effect ?? [...this._partDict.values()].find((part) => part.effect)?.effect;
    if (!effect?.res) return;
    this.clip ??= this.createClip();
    this.addChild(this.clip).play(effect.res, 0, 1);
    if (!effect.show) this._modelSpr.visible = false;
    if (effect.time) ClockManager.setTimeout(this.showParts, this, effect.time);
  }

  override update(): void {
    const part = this._firstPart;
    if (!part?.frameSize) return;
    if (this.actionPending) {
      this.doAction();
    } else if (this.showingOff && GApp.timer - part.startTime >= part.frameSize * this.playInterval) {
      this.showingOff = false;
      this.setAction(AvatarConsts.ACTION_STAND);
    }
    super.update();
  }

  private createClip(): SkillEffect {
    const clip = new SkillEffect();
    this.own(() => clip.dispose());
    clip.on("complete", () => {
      clip.stop();
      clip.removeFromParent();
      this.showParts();
    });
    return clip;
  }

  private showParts(): void {
    this._modelSpr.visible = true;
  }
}
