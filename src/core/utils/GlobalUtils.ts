import { ColorMatrixFilter, type Container, type DisplayObject, type Point, random } from "@/engine";
import { UIFilter } from "../ui/graphics/UIFilter";
import { checkIncludeDamage, mergerDamageType } from "./damageTypes";
import type { XY } from "./GMath";
import { sumOf } from "./lists";

const WHITE_FLASH = [1, 1, 1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 0, 0, 1, 1, 1, 1, 0];

/** Where each kind of appearance stands relative to the figure, by its goods' son type. */
const APPEARANCE_OFFSETS: Readonly<Record<number, XY>> = {
  210001: { x: 0, y: 0 },
  210002: { x: -125, y: 40 },
  210003: { x: -100, y: 130 },
  210004: { x: -70, y: 30 },
  210005: { x: -100, y: -40 },
  210006: { x: -110, y: 30 },
  210007: { x: -70, y: 10 },
  210008: { x: -95, y: 30 },
  210009: { x: -70, y: 70 },
};

const offsetOf = (sonType: number): XY => APPEARANCE_OFFSETS[sonType] ?? { x: 0, y: 0 };

/** Shortcuts for placing and tinting display objects, and for small jobs on lists and texts. */
export const GlobalUtils = {
  // Display objects

  setXY(parent: Container, child: DisplayObject, x = 0, y = 0, scale = 1): void {
    parent.addChild(child.set({ x, y, scaleX: scale, scaleY: scale }));
  },

  setChildAt(parent: Container, child: DisplayObject, index: number, x = 0, y = 0, scale = 1): void {
    parent.addChildAt(child.set({ x, y, scaleX: scale, scaleY: scale }), index);
  },

  /** Places an appearance where one of the base kind would stand at x, y. */
  fixAvatarXY(view: DisplayObject, x: number, y: number, shownSonType: number, baseSonType: number, scale = 1): void {
    const shown = offsetOf(shownSonType);
    const base = offsetOf(baseSonType);
    view.set({ x: x + (shown.x - base.x) * scale, y: y + (shown.y - base.y) * scale });
  },

  getGlobalPos: (view: DisplayObject): Point | undefined => view.parent?.localToGlobal(view.x, view.y),

  setDarkMask(view: DisplayObject): void {
    view.filters = [UIFilter.getGrayFilter()];
  },

  setWhiteMask(view: DisplayObject): void {
    view.filters = [new ColorMatrixFilter(WHITE_FLASH)];
  },

  deleteMask(view: DisplayObject): void {
    view.filters = null;
  },

  // Lists and numbers

  delectObjInArray<T>(list: T[], item: T): void {
    const index = list.indexOf(item);
    if (index >= 0) list.splice(index, 1);
  },

  insertInArr<T>(list: T[], item: T, index: number): void {
    list.splice(index, 0, item);
  },

  /** Multiplies the counts in place. */
  calGoodsListNum<T extends { count: number }>(list: T[], factor: number): T[] {
    for (const item of list) item.count *= factor;
    return list;
  },

  getObjValueSum: (record: object = {}): number => sumOf(Object.values(record), Number),

  /** A whole number from `min` up to, but not including, `limit`. */
  getRandomNum: (min: number, limit: number): number => min + Math.floor(random.next() * (limit - min)),

  // Texts

  changeTxtColor: (text: string, color: string): string => text.replace(/#[\da-z]+/gi, () => color),
  changeSpaceStr: (text: string): string => text.replaceAll("{}", " "),
  addZero: (value: number, length: number): string => String(value).padStart(length, "0"),
  deleteZeroInNumber: (digits: string): number => Number(digits),

  // Damage types

  changeDagameType: (type?: number): number => (type ? 1 << (type - 1) : 0),
  mergerDamageType,
  checkIncludeDamage,
};
