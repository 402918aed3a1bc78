import type { StaticValues } from "@/core/config/StaticData";
import type { Tables } from "@/core/config/Tables";
import type { SkeletonData } from "@/engine/skeleton/format";
import type { Picture } from "../art/picture";
import type { Sound } from "../audio/Sound";
import { joinParts } from "./joinParts";
import type { Reference } from "./references";

export type Texts = Record<string, string | Record<string, string>>;

export interface SheetOptions {
  /** Image pixels per design pixel. */
  resolution?: number;
  /** Also writes the image in ETC1, with its alpha in a second file. */
  etc?: boolean;
  /** Compresses harder, for frames that are gone before a flaw can be seen. */
  busy?: boolean;
  /** Accepts lossy compression in spite of nine-slice frames, which halves the file: for plain, dim plates. */
  lossy?: boolean;
}

export interface SheetRecipe<Image = Picture> extends SheetOptions {
  /** The resource groups that load the sheet: "login", "theme", "main" or a frame's id. */
  group?: string | number | readonly (string | number)[];
  /** By name without the ending: `core_vip` is asked for as "core_vip_png". */
  frames: Record<string, Image>;
}

export interface AnimationRecipe<Image = Picture> extends SheetOptions {
  /** Frames keep their names as given; those of a list are called "0", "1" and so on. */
  frames: Record<string, Image> | readonly Image[];
  /** Further members of the description, such as timing and anchors. */
  data?: object;
}

export interface SkeletonRecipe<Image = Picture> extends SheetOptions {
  skeleton: SkeletonData;
  /** The pictures that the slots name. */
  frames: Record<string, Image>;
}

/** What one feature adds to the game's content. Sections are merged across features; a key given twice is an error. */
export interface Content<Image = Picture> {
  /** The language pack. */
  texts?: Texts;
  /** Texts that the login screen needs before the language pack has loaded. */
  loginTexts?: Texts;
  /** Rows by table and id. */
  tables?: { [Name in keyof Tables]?: Record<string | number, Tables[Name]> };
  /** What each row of a table points at, whichever feature adds the row. The build checks that it exists. */
  references?: { [Name in keyof Tables]?: (row: Tables[Name]) => readonly Reference[] };
  /** Raw configuration values by name. */
  config?: Record<string, string | number>;
  /** Members of `StaticData`. */
  staticData?: Partial<StaticValues>;
  /** `plot_data` becomes the resource "plot_data_json", in the group of its modules' wave unless another lists it. */
  json?: Record<string, object>;
  /** `core` becomes the resource "core_json". Several features may add frames to one sheet. Resolution 2. */
  sheets?: Record<string, SheetRecipe<Image>>;
  /** Pictures too large for a sheet that are asked for by name: "login_bg.jpg" is "login_bg_jpg". */
  images?: Record<string, Image>;
  /** Pictures loaded by URL, by path: .png, .webp, .jpg, or .ktx for ETC1 with its alpha in "_alpha.ktx". */
  files?: Record<string, Image>;
  /** JSON loaded by URL, by path. */
  jsonFiles?: Record<string, object>;
  /** Frames side by side in "uieffect/<name>.png". */
  strips?: Record<string, readonly Image[]>;
  /** Sheets loaded by URL, by path without the ending: "effect/slash" gives "effect/slash.json". Resolution 1. */
  animations?: Record<string, AnimationRecipe<Image>>;
  /** The whole ground by map id, cut into "map/<id>/<row>_<column>.jpg" (and .ktx) with a "thumb.jpg". */
  maps?: Record<string | number, Image>;
  /** Skeletal models by folder, such as "bones/crane". Resolution 2. */
  skeletons?: Record<string, SkeletonRecipe<Image>>;
  /** `click` becomes "sound/click.mp3", the resource "click_mp3". */
  sounds?: Record<string, Sound>;
  /** Further members of resource groups, by resource name or path. */
  groups?: Record<string | number, readonly string[]>;
}

/** A content module and where it lies, for error messages. */
export interface ContentSource<Image = Picture> {
  file: string;
  content: Content<Image>;
}

/**
 * Default-export the result from any module under `sandbox/content/`, and the build finds it. What `defineFunctions`,
 * `defineGoods` and their like return are parts to list ahead of the module's own.
 */
export function defineContent(...parts: readonly Content[]): Content {
  return parts.reduce((whole, part) => joinParts(whole, part, "content"));
}

/** Turns a list of rows into a table's rows by id: `rowsBy("tid", rows)`. */
export function rowsBy<Key extends string, Row extends Record<Key, string | number>>(
  key: Key,
  rows: readonly Row[],
): Record<string | number, Row> {
  const table: Record<string | number, Row> = {};
  for (const row of rows) {
    if (row[key] in table) throw new Error(`Two rows have the ${key} ${row[key]}`);
    table[row[key]] = row;
  }
  return table;
}
