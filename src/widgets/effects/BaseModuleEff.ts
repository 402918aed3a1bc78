/*
 * Takes a screen's main group, or failing that its content group, and pops it from 0.3 of its size
 * to slightly past full and back. Without a registered target the tween does nothing.
 */
import { App } from "@/core/App";
import { vyr } from "@/core/log/vyr";
import { type DisplayObject, Ease, Tween } from "@/engine";

interface GroupedView {
  readonly parts: { mainGroup?: DisplayObject; contentGroup?: DisplayObject };
}

/** Pops a screen's main group in, the first time only. */
export class BaseModuleEff {
  private group: DisplayObject | undefined;
  private isFirst = true;

  registerTarget({ parts }: GroupedView): void {
    this.group = parts.mainGroup ?? parts.contentGroup;
    if (!this.group) vyr.warn("需要声明对象的群组为mainGroup或contentGroup");
  }

  enterTween(): void {
    if (!App.gamesetting.tweenPlay || !this.group || !this.isFirst) return;
    // Spent only here, so a call turned away above leaves the pop for a later one.
    this.isFirst = false;
    Tween.get(this.group.set({ zoom: 0.3, alpha: 0 }))
      .to({ zoom: 1.1, alpha: 1 }, 300, Ease.backInOut)
      .to({ zoom: 1 }, 100, Ease.backInOut);
  }

  dispose(): void {
    if (this.group) Tween.removeTweens(this.group);
    this.group = undefined;
  }
}
