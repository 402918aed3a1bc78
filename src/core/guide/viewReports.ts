import type { DisplayObject } from "@/engine";
import { App } from "../App";
import { type GuideViewId, VIEW_CLOSED } from "./GuideReport";

const holders = new Set<DisplayObject>();

/** Tells the guide when the view closes, before its controls are freed. */
export function reportClosing(view: DisplayObject, viewId: GuideViewId): void {
  view.own(() => App.guide.execute(viewId, VIEW_CLOSED));
}

/** Keeps a starting guide waiting until this pop-up, and every other that holds it, has closed. */
export function holdGuides(popup: DisplayObject): void {
  holders.add(popup);
  App.guide.isShowPop = true;
  popup.own(() => {
    holders.delete(popup);
    App.guide.isShowPop = holders.size > 0;
  });
}
