import { App } from "@/core/App";
import { type DisplayObject, ticker } from "@/engine";
import { TweenPlugin } from "./TweenPlugin";

const FOOT_DELAY_MS = 300;

/** A page's entrance: the members of a ring pop in round their background, and then what lies below them rises. */
export function enterRing(ring: DisplayObject, background: DisplayObject, foot: DisplayObject): void {
  if (!App.gamesetting.tweenPlay) return;
  TweenPlugin.showCircleRippleTween(ring, background);
  foot.alpha = 0;
  foot.own(ticker.after(FOOT_DELAY_MS, () => TweenPlugin.showBtmToTopTween(foot)));
}
