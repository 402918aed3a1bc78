import { App } from "@/core/App";
import type { DisplayObject } from "@/engine";
import { TweenPlugin } from "./TweenPlugin";

/** A page's entrance: the buttons at each side pop in, one after another. */
export function popInSides(...sides: readonly (readonly DisplayObject[])[]): void {
  if (!App.gamesetting.tweenPlay) return;
  for (const side of sides) for (const [index, button] of side.entries()) TweenPlugin.showRewardTween(button, index);
}
