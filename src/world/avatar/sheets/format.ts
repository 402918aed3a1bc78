/** The files of a figure. Pure: the content build writes what the client reads. */
import type { SheetFrame } from "@/engine/resources/formats";
import type { Direction, PartKey } from "../AvatarConsts";

/** The name of a model's folder; anything empty stands for no model. */
export type Model = string | number | null | undefined;

/** An effect that a model plays when a screen presents it. */
export interface PartEffect {
  res?: string;
  /** Whether the figure stays visible meanwhile. */
  show?: boolean;
  /** After this many milliseconds a hidden figure shows again. */
  time?: number;
}

/** What a sheet tells of its model, in design pixels. The feet are always midway across a frame. */
export interface SheetTraits {
  /** How far below a frame's top the feet are; at its bottom when absent. */
  footy?: number;
  /** The height of the head above the feet. */
  heady?: number;
  /** For a mount: the height at which its rider stands. */
  seat?: number;
  /** Repeats, although its action is one that plays once. */
  loops?: boolean;
  otherAction?: string;
  effect?: PartEffect;
}

export interface AvatarSheetData extends SheetTraits {
  /** The image beside the description; the PNG of the same name when absent. */
  file?: string;
  resolution?: number;
  /** In frame order: a list, or a record by frame number. */
  frames?: SheetFrame[] | Record<string, SheetFrame>;
}

/** A sheet's path without the ending, such as "avatar/1011/bs2". */
export function sheetKey(folder: string, model: Model, part: PartKey, action: string, direction: Direction): string {
  return `${folder}${model}/${part}${action}${direction}`;
}
