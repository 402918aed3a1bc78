import { Component, Container, DisplayObject, Rectangle, TextField } from "@/engine";

const INVISIBLE_ALPHA = 0.05;

/** The object and all below it that can be seen, in the order of painting. */
export function shownWithin(object: DisplayObject): DisplayObject[] {
  if (!object.visible || object.alpha < INVISIBLE_ALPHA) return [];
  return object instanceof Container ? [object, ...object.children.flatMap(shownWithin)] : [object];
}

export function labelsWithin(object: DisplayObject): TextField[] {
  return shownWithin(object)
    .filter((shown) => shown instanceof TextField)
    .filter((label) => label.text.trim() !== "");
}

/** The object, its parent and so on. */
export function lineage(object: DisplayObject | null): DisplayObject[] {
  return object ? [object, ...lineage(object.parent)] : [];
}

export function namesOf(object: DisplayObject): string[] {
  const skinName = object instanceof Component ? object.skin?.name : undefined;
  // The bundler tells apart classes of one name by a suffix.
  const className = object.constructor.name.replace(/\$\d+$/, "");
  return [object.name, skinName ?? "", className].filter(Boolean);
}

/** A path that finds the object again, for messages. */
export function pathOf(object: DisplayObject): string {
  const landmarks = lineage(object).filter((it) => it === object || it.name || it instanceof Component);
  return landmarks
    .map((it) => namesOf(it)[0])
    .reverse()
    .join(" > ");
}

export function toStage(object: DisplayObject, area: Rectangle): Rectangle {
  return Rectangle.around(area.corners.map(({ x, y }) => object.localToGlobal(x, y)));
}

/** The part of a stage area that the scrollers and masks around the object let through. */
export function clipped(object: DisplayObject, area: Rectangle): Rectangle {
  const clips = lineage(object).flatMap((it) =>
    [it.scrollRect, it.mask].flatMap((clip) => {
      if (!clip) return [];
      return clip instanceof DisplayObject ? clip.getStageBounds() : toStage(it, clip);
    }),
  );
  return clips.reduce((shown, clip) => shown.intersection(clip), area);
}
