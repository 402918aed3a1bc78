import { Container, type DisplayObject, Rect, type Rectangle, TextField } from "@/engine";
import type { Target } from "../Target";
import { currentStage } from "./currentStage";
import { findAll } from "./find";
import { clipper, labelsAmong, labelsWithin, pathOf, shownWithin } from "./tree";

/** What stands on a screen where a value is missing, raw or unrounded. */
const UNFILLED = /undefined|NaN|\{\w*\}|\[object |<\/font>|\d\.\d{5}/;
/** A line's box is higher than its glyphs by about this share of the text size, above and below. */
const LINE_PADDING = 0.2;
const TOLERANCE = 1;
/** A picture that takes this share of the screen is a panel or a backdrop, there to hide what is behind it. */
const PANEL_SHARE = 0.1;
const COVERING_ALPHA = 0.3;
/** Name plates and damage numbers go where their owners do. */
const MAP_LAYER = "sceneLayer";

interface Placed<T extends DisplayObject = DisplayObject> {
  object: T;
  /** What shows of it, on the stage. */
  area: Rectangle;
  depth: number;
}

/** What is wrong with the labels on show. Those within `floating` may go where they like, as a marquee does. */
export function labelFaults(floating: readonly Target[]): string[] {
  const stage = currentStage();
  const screen = stage.getBounds();
  const shown = shownWithin(stage);
  const depths = new Map(shown.map((object, depth) => [object, depth]));
  const depthOf = (object: DisplayObject) => depths.get(object) ?? -1;
  const clipped = clipper();
  const opacities = new Map<DisplayObject | null, number>();
  for (const object of shown) opacities.set(object, object.alpha * (opacities.get(object.parent) ?? 1));
  const free = new Set([MAP_LAYER, ...floating].flatMap(findAll).flatMap(labelsWithin));
  const pictures = shown.flatMap((object, depth) => {
    return canCover(object, opacities.get(object) ?? 1)
      ? { object, depth, area: clipped(object, object.getStageBounds()) }
      : [];
  });
  const panels = pictures.filter(isPanel);
  const allLabels = labelsAmong(shown);
  const labels = allLabels
    .filter((object) => !free.has(object))
    .map((object) => ({ object, depth: depthOf(object), area: clipped(object, glyphArea(object)) }))
    .filter((label) => !label.area.isEmpty && !isBehindModal(label));

  function isPanel({ area }: Placed): boolean {
    return size(area) >= PANEL_SHARE * size(screen);
  }

  /** Such a label is another screen's, and is checked with that one. */
  function isBehindModal({ area, depth }: Placed): boolean {
    const isHidden = panels.some((it) => it.depth > depth && encloses(it.area, area));
    return isHidden && depthOf(stage.touchTargetAt(area.x, area.y)) > depth;
  }

  function collide(lower: Placed, upper: Placed): boolean {
    const shared = lower.area.intersection(upper.area);
    if (shared.width <= TOLERANCE || shared.height <= TOLERANCE) return false;
    const between = pictures.filter(({ depth }) => depth > lower.depth && depth < upper.depth);
    return !between.some((picture) => encloses(picture.area, isPanel(picture) ? shared : lower.area));
  }

  const faults = allLabels
    .filter((label) => UNFILLED.test(label.text))
    .map((label) => `${quote(label)} is not filled in`);
  for (const [index, label] of labels.entries()) {
    if (!encloses(screen, label.area)) faults.push(`${quote(label.object)} leaves the screen`);
    for (const upper of labels.slice(index + 1)) {
      if (collide(label, upper)) faults.push(`${quote(label.object)} overlaps ${quote(upper.object)}`);
    }
  }
  return faults;
}

function canCover(object: DisplayObject, opacity: number): boolean {
  if (object instanceof Container || object instanceof TextField) return false;
  return opacity * (object instanceof Rect ? object.fillAlpha : 1) >= COVERING_ALPHA;
}

function glyphArea(label: TextField): Rectangle {
  const area = label.getTextBounds();
  const padding = label.size * LINE_PADDING;
  area.y += padding;
  area.height -= 2 * padding;
  return label.getStageBounds(area);
}

function encloses(outer: Rectangle, inner: Rectangle): boolean {
  const shared = outer.intersection(inner);
  return !shared.isEmpty && shared.width >= inner.width - TOLERANCE && shared.height >= inner.height - TOLERANCE;
}

function size({ width, height }: Rectangle): number {
  return width * height;
}

function quote(label: TextField): string {
  return `"${label.text}" (${pathOf(label)})`;
}
