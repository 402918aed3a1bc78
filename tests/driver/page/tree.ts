import { Component, Container, DisplayObject, type Rectangle, TextField } from "@/engine";

const INVISIBLE_ALPHA = 0.05;

/** The object and all below it that can be seen, in the order of painting. */
export function shownWithin(object: DisplayObject): DisplayObject[] {
  const shown: DisplayObject[] = [];
  collectShown(object, shown);
  return shown;
}

function collectShown(object: DisplayObject, shown: DisplayObject[]): void {
  if (!isShown(object)) return;
  shown.push(object);
  if (object instanceof Container) for (const child of object.children) collectShown(child, shown);
}

export function shownChildren(object: DisplayObject): DisplayObject[] {
  return object instanceof Container ? object.children.filter(isShown) : [];
}

function isShown(object: DisplayObject): boolean {
  return object.visible && object.alpha >= INVISIBLE_ALPHA;
}

export function labelsWithin(object: DisplayObject): TextField[] {
  return labelsAmong(shownWithin(object));
}

export function labelsAmong(objects: readonly DisplayObject[]): TextField[] {
  return objects.filter((object) => object instanceof TextField).filter((label) => label.text.trim() !== "");
}

/** The object, its parent and so on. */
export function lineage(object: DisplayObject | null): DisplayObject[] {
  const line: DisplayObject[] = [];
  for (let it = object; it; it = it.parent) line.push(it);
  return line;
}

export function namesOf(object: DisplayObject): string[] {
  return [object.name, skinNameOf(object) ?? "", classNameOf(object)].filter(Boolean);
}

/** Whether `namesOf` has the name, without a list for each of the hundreds of objects that a search asks. */
export function isCalled(object: DisplayObject, name: string): boolean {
  return object.name === name || classNameOf(object) === name || skinNameOf(object) === name;
}

function skinNameOf(object: DisplayObject): string | undefined {
  return object instanceof Component ? object.skin?.name : undefined;
}

const classNames = new Map<unknown, string>();

/** A journey asks for the names of everything on show, many times a second. */
function classNameOf(object: DisplayObject): string {
  const known = classNames.get(object.constructor);
  if (known !== undefined) return known;
  // The bundler tells apart classes of one name by a suffix.
  const name = object.constructor.name.replace(/\$\d+$/, "");
  classNames.set(object.constructor, name);
  return name;
}

/** A path that finds the object again, for messages. */
export function pathOf(object: DisplayObject): string {
  const landmarks = lineage(object).filter((it) => it === object || it.name || it instanceof Component);
  return landmarks
    .map((it) => namesOf(it)[0])
    .reverse()
    .join(" > ");
}

/** The part of a stage area that the scrollers and masks around the object let through. */
export function clipped(object: DisplayObject, area: Rectangle): Rectangle {
  return clipper()(object, area);
}

/** `clipped` for many objects at a time, which share most of what is around them. */
export function clipper(): typeof clipped {
  const clips = new Map<DisplayObject, Rectangle | null>();
  function clipAt(object: DisplayObject): Rectangle | null {
    const known = clips.get(object);
    if (known !== undefined) return known;
    const outer = object.parent && clipAt(object.parent);
    const clip = ownClips(object).reduce((shown, own) => shown?.intersection(own) ?? own, outer);
    clips.set(object, clip);
    return clip;
  }
  return (object, area) => {
    const clip = clipAt(object);
    return clip ? area.intersection(clip) : area;
  };
}

function ownClips(object: DisplayObject): Rectangle[] {
  return [object.scrollRect, object.mask].flatMap((clip) => {
    if (!clip) return [];
    return clip instanceof DisplayObject ? clip.getStageBounds() : object.getStageBounds(clip);
  });
}
