import { App } from "@/core/App";
import { Component, Container, type DisplayObject, ItemRenderer, Point, type Random } from "@/engine";
import { currentStage } from "../../driver/page/currentStage";
import { clipped, lineage, namesOf } from "../../driver/page/tree";

/** Something on show that takes touches. */
export interface Control {
  readonly object: DisplayObject;
  /** Its path, which stays the same from one visit of its screen to the next. */
  readonly key: string;
}

/** The first rows of a list may be tabs, each with a page of its own. Those after them count as one control. */
const DISTINCT_ROWS = 8;
const AIM_ATTEMPTS = 3;

/** The frame, pop-up or alert that keeps touches from all beneath it. */
export function topView(): DisplayObject | undefined {
  const { topLayer, popLayer, uiLayer } = App.layer;
  return topLayer.topModal ?? popLayer.topModal ?? uiLayer.topModal;
}

/** What lies on the layers, from the bottom up. */
export function viewsOnShow(): DisplayObject[] {
  return App.layer.children.flatMap((layer) => (layer.visible && layer instanceof Container ? layer.children : []));
}

/** The controls of the top view, its backdrop and what floats above it, or else those of the main screen. */
export function controlsOnShow(): Control[] {
  const controls: Control[] = [];
  function collect(object: DisplayObject, path: string): void {
    if (!object.visible) return;
    const key = object.name || object instanceof Component ? `${path} > ${landmark(object)}` : path;
    if (object.touchEnabled || object instanceof ItemRenderer) controls.push({ object, key: key.slice(" > ".length) });
    if (object instanceof Container && object.touchChildren) for (const child of object.children) collect(child, key);
  }
  const views = viewsOnShow();
  const top = topView();
  for (const view of views.slice(top ? views.indexOf(top) - 1 : 0)) collect(view, "");
  return controls;
}

/** A spot at which a finger reaches the object, unless it is covered or scrolled away. */
export function aimAt(object: DisplayObject, random: Random): Point | undefined {
  const stage = currentStage();
  const area = clipped(object, object.getStageBounds()).intersection(stage.getBounds());
  for (let attempt = 0; attempt < AIM_ATTEMPTS && !area.isEmpty; attempt++) {
    const spot = new Point(area.x + area.width * random.next(), area.y + area.height * random.next());
    if (lineage(stage.touchTargetAt(spot.x, spot.y)).includes(object)) return spot;
  }
  return undefined;
}

function landmark(object: DisplayObject): string {
  const [name = ""] = namesOf(object);
  return object instanceof ItemRenderer ? `${name}[${Math.min(object.itemIndex, DISTINCT_ROWS)}]` : name;
}
