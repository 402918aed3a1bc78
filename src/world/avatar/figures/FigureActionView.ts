import { GApp } from "@/core/GApp";
import { SkillEffect } from "@/widgets/effects/SkillEffect";
import { AvatarConsts } from "../AvatarConsts";
import { FigureView } from "./FigureView";

/** A figure that a screen presents: it shows off its model's second action, or its effect. */
export class FigureActionView extends FigureView {
  private actionPending = false;
  private showingOff = false;
  private effectPending = false;
  private clip?: SkillEffect;
  /** Until then on the frame clock, only the effect is seen. */
  private hiddenUntil = 0;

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

  /** Plays the model's effect once, as soon as the model has loaded. Answers whether it began. */
  doEffect(): boolean {
    this.endEffect();
    this.effectPending = !this._firstPart?.frameSize;
    const effect = this._bodyPart?.effect ?? [...this._partDict.values()].find((part) => part.effect)?.effect;
    if (this.effectPending || !effect?.res) return false;
    this.clip ??= this.createClip();
    this.addChild(this.clip).play(effect.res, 0, 1);
    if (!effect.show) this.hiddenUntil = GApp.timer + (effect.time ?? Number.POSITIVE_INFINITY);
    return true;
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
    if (this.effectPending) this.doEffect();
    super.update();
    if (GApp.timer < this.hiddenUntil) this._modelSpr.visible = false;
  }

  private createClip(): SkillEffect {
    const clip = new SkillEffect();
    this.own(() => clip.dispose());
    clip.on("complete", this.endEffect, this);
    return clip;
  }

  private endEffect(): void {
    this.clip?.stop();
    this.clip?.removeFromParent();
    this.hiddenUntil = 0;
  }
}
