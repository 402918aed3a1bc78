import { type DisplayObject, Point, TextField } from "@/engine";
import type { Target } from "../Target";
import { currentStage } from "./currentStage";
import { clipped, isCalled, lineage, pathOf, shownChildren } from "./tree";

/** The target is not there or not within reach; a little later it may be. */
export class NotReady extends Error {}

/** Everything on show that the target names, in the order of painting. */
export function findAll(target: Target): DisplayObject[] {
  const segments = typeof target === "string" ? target.split(" > ") : [target];
  return segments.reduce<DisplayObject[]>(findWithin, [currentStage()]);
}

/** The one object that the target names. Of several, the one that is not covered is meant. */
export function find(target: Target): DisplayObject {
  const all = findAll(target);
  if (all.length === 0) throw new NotReady(`Nothing on the screen is "${target}"`);
  const [only, rival] = all.length === 1 ? all : all.filter((object) => !obstacleAt(object, centreOf(object)));
  if (only && !rival) return only;
  throw new NotReady(`"${target}" is ${all.length} things: ${all.map(pathOf).join("; ")}`);
}

/** Where a finger lands to touch the target. */
export function touchPoint(target: Target): Point {
  const object = find(target);
  const point = centreOf(object);
  const obstacle = obstacleAt(object, point);
  if (obstacle) throw new NotReady(`"${target}" ${obstacle}`);
  const stage = currentStage();
  if (stage.touchTargetAt(point.x, point.y) === stage) throw new NotReady(`"${target}" takes no touches`);
  return point;
}

function findWithin(roots: DisplayObject[], segment: Target): DisplayObject[] {
  const indexed = typeof segment === "string" ? /^(.+)\[(\d+)\]$/.exec(segment) : null;
  const wanted = indexed?.[1] ?? segment;
  const outermost: DisplayObject[] = [];
  const search = (object: DisplayObject) => {
    if (isNamed(object, wanted)) outermost.push(object);
    else for (const child of shownChildren(object)) search(child);
  };
  for (const root of roots) for (const child of shownChildren(root)) search(child);
  if (!indexed) return outermost;
  // Recycled rows are in no order among their siblings, so count as a reader does.
  return outermost.sort(inReadingOrder).slice(Number(indexed[2])).slice(0, 1);
}

function isNamed(object: DisplayObject, wanted: Target): boolean {
  const text = object instanceof TextField ? object.text : undefined;
  if (typeof wanted === "string") return text === wanted || isCalled(object, wanted);
  return text !== undefined && wanted.test(text);
}

function inReadingOrder(first: DisplayObject, second: DisplayObject): number {
  const [a, b] = [first.getStageBounds(), second.getStageBounds()];
  const shareALine = Math.abs(a.y - b.y) < Math.min(a.height, b.height) / 2;
  return shareALine ? a.x - b.x : a.y - b.y;
}

export function centreOf(object: DisplayObject): Point {
  const isText = object instanceof TextField && object.text !== "";
  const { x, y, width, height } = object.getStageBounds(isText ? object.getTextBounds() : undefined);
  return new Point(x + width / 2, y + height / 2);
}

function obstacleAt(object: DisplayObject, point: Point): string | undefined {
  const screen = currentStage().getBounds();
  if (!screen.contains(point.x, point.y)) return "is off the screen";
  if (!clipped(object, screen).contains(point.x, point.y)) return "is clipped";
  const cover = coverAt(object, point);
  return cover && `is covered by ${pathOf(cover)}`;
}

/** What takes the object's touches there. */
export function coverAt(object: DisplayObject, { x, y }: Point): DisplayObject | undefined {
  const hit = currentStage().touchTargetAt(x, y);
  // A touch on a button's label goes to the button, and one on a row to what is in it.
  return lineage(hit).includes(object) || lineage(object).includes(hit) ? undefined : hit;
}
