import { createHash } from "node:crypto";
import { type Color, css } from "./color";

/** SVG text. Lists are joined and `false` is skipped, so drawings can use `map` and `&&`. A function gives it when drawn. */
export type Markup = string | false | undefined | readonly Markup[] | (() => Markup);

/** A gradient, filter, clip or mask. An element that takes one as an attribute carries its definition along. */
export interface Definition {
  id: string;
  markup: string;
}

export type Paint = Color | Definition;

/** SVG attributes in camel case (`strokeWidth`). A number given for a colour is read as 0xrrggbb. */
export type Attributes = Record<string, Paint | undefined>;

export type Point = readonly [x: number, y: number];

const COLOR_ATTRIBUTES = new Set(["fill", "stroke", "stopColor", "floodColor", "color"]);
const CAMEL_CASE_IN_SVG = /^(viewBox|std|base|num|gradient|pattern|filter|mask.|spread|table|clipPathU|.Channel)/;
const attributeNames = new Map<string, string>();

export function markup(content: Markup): string {
  if (typeof content === "string") return content;
  if (typeof content === "function") return markup(content());
  // Unlike `join`, adding copies nothing, which counts as drawings nest many levels deep.
  return content ? content.reduce<string>((text, part) => text + markup(part), "") : "";
}

export function element(tag: string, attributes: Attributes, ...children: Markup[]): string {
  let definitions = "";
  let text = "";
  for (const [name, value] of Object.entries(attributes)) {
    if (value === undefined) continue;
    if (typeof value === "object") definitions += value.markup;
    text += ` ${attributeName(name)}="${attributeValue(name, value)}"`;
  }
  return `${definitions && `<defs>${definitions}</defs>`}<${tag}${text}>${markup(children)}</${tag}>`;
}

/** Ids follow from the content, so drawings can be nested freely and equal recipes stay equal. */
export function define(tag: string, attributes: Attributes, ...children: Markup[]): Definition {
  const content = element(tag, attributes, children);
  const id = `d${createHash("md5").update(content).digest("hex").slice(0, 10)}`;
  return { id, markup: element(tag, { id, ...attributes }, children) };
}

export function group(attributes: Attributes, ...children: Markup[]): string {
  return element("g", attributes, children);
}

export function rect(x: number, y: number, width: number, height: number, attributes: Attributes): string {
  return element("rect", { x, y, width, height, ...attributes });
}

export function circle(cx: number, cy: number, r: number, attributes: Attributes): string {
  return element("circle", { cx, cy, r, ...attributes });
}

export function ellipse(cx: number, cy: number, rx: number, ry: number, attributes: Attributes): string {
  return element("ellipse", { cx, cy, rx, ry, ...attributes });
}

export function path(d: string, attributes: Attributes): string {
  return element("path", { d, ...attributes });
}

export function polygon(points: readonly Point[], attributes: Attributes): string {
  return element("polygon", { points: points.map((point) => point.map(rounded)).join(" "), ...attributes });
}

/** The point at a distance from a centre; the angle is in degrees, clockwise from straight up. */
export function polar(x: number, y: number, distance: number, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  return [rounded(x + distance * Math.sin(radians)), rounded(y - distance * Math.cos(radians))];
}

export function star(x: number, y: number, outer: number, inner: number, tips: number, attributes: Attributes): string {
  const corners = times(tips * 2, (index) => polar(x, y, index % 2 ? inner : outer, (index * 180) / tips));
  return polygon(corners, attributes);
}

/** Shows `content` only inside `shape`. */
export function clipped(shape: Markup, ...content: Markup[]): string {
  return group({ clipPath: define("clipPath", {}, shape) }, content);
}

export function times<T>(count: number, make: (index: number) => T): T[] {
  return Array.from({ length: count }, (_, index) => make(index));
}

export function rounded(value: number): number {
  return Math.round(value * 1000) / 1000;
}

function attributeName(name: string): string {
  let inSvg = attributeNames.get(name);
  if (inSvg === undefined) {
    inSvg = CAMEL_CASE_IN_SVG.test(name) ? name : name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`);
    attributeNames.set(name, inSvg);
  }
  return inSvg;
}

function attributeValue(name: string, value: Paint): string | number {
  if (typeof value === "object") return `url(#${value.id})`;
  if (typeof value === "string") return value;
  return COLOR_ATTRIBUTES.has(name) ? css(value) : rounded(value);
}
