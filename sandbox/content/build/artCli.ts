// npm run art -- <word>...: lists the icons whose names hold a word, and draws them and the matching recipes.
import { join } from "node:path";
import { searchIcons } from "../art/iconSets";
import type { Picture } from "../art/picture";
import { goodsIcon } from "../art/recipes/goodsIcon";
import { samples } from "../art/samples";
import { contactSheet, type Exhibit } from "./contactSheet";
import type { Content } from "./defineContent";
import { encodeImage } from "./encoders/encodeImage";
import { rasterise } from "./encoders/raster";
import { writeAtomically } from "./files";
import { findContent, importModule } from "./findContent";
import { PROJECT_ROOT } from "./locations";

const SHEET_FILE = "shots/art.png";
/**
 * Only the drawing is cut at this number; the printed icon names and counts come from the full
 * lists. Recipes stand before icons, so with 290 pictures and 50 icons the sheet shows all the
 * pictures and the first 10 icons.
 */
const MOST_EXHIBITS = 300;

function picturesOf({ sheets, images, files, maps, strips, animations, skeletons }: Content): [string, Picture[]][] {
  const frames = Object.values(sheets ?? {}).flatMap((sheet) => Object.entries(sheet.frames));
  const singles = [...frames, ...Object.entries({ ...images, ...files, ...maps })];
  return [
    ...singles.map(([name, picture]): [string, Picture[]] => [name, [picture]]),
    ...Object.entries(strips ?? {}).map(([name, strip]): [string, Picture[]] => [name, [...strip]]),
    ...Object.entries({ ...animations, ...skeletons }).map(([name, atlas]): [string, Picture[]] => [
      name,
      Object.values(atlas.frames),
    ]),
  ];
}

/**
 * A word matches as a plain, case-sensitive part of the module's path, a slash and the picture's
 * name, so part of a path selects everything in that module. Where a name has several pictures, as
 * a strip or an atlas does, only the first carries the label and the rest get an empty one.
 */
async function findRecipes(words: string[]): Promise<Exhibit[]> {
  const shelves = (await findContent(importModule)).map(({ file, content }) => ({
    file,
    recipes: picturesOf(content),
  }));
  // The samples belong to no module. This made-up path lets the word "library", which is also the
  // default, select all of them.
  shelves.push({ file: "library", recipes: Object.entries(samples) });
  return shelves.flatMap(({ file, recipes }) =>
    recipes
      .filter(([name]) => words.some((word) => `${file}/${name}`.includes(word)))
      .flatMap(([name, pictures]) => pictures.map((picture, index) => ({ label: index ? "" : name, picture }))),
  );
}

const words = process.argv.length > 2 ? process.argv.slice(2) : ["library"];
/**
 * Two words can find the same icon, and the set keeps it from being drawn and listed twice.
 */
const icons = [...new Set(words.flatMap((word) => searchIcons(word)))];
const recipes = await findRecipes(words);
const exhibits = [...recipes, ...icons.map((name) => ({ label: name, picture: goodsIcon(name) }))];
const shown = exhibits.slice(0, MOST_EXHIBITS);

const sheet = await rasterise(contactSheet(shown), 1);
await writeAtomically(join(PROJECT_ROOT, SHEET_FILE), await encodeImage(sheet, "draft"));
if (icons.length > 0) console.log(icons.join(" "));
console.log(`${recipes.length} pictures and ${icons.length} icons match; ${SHEET_FILE} shows ${shown.length}.`);
