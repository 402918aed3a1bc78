/*
 * Plans pictures that each become a file of their own. Plain files keep their key as path, images
 * go under `ui/` and are also registered by name, and a strip's frames are first joined into one
 * wide picture by `sideBySide`. All three then pass through `add`, which turns a planned picture
 * into a source that is rasterised only when its file has to be made.
 */
import { picture } from "../art/picture";
import { clipped, group, rect } from "../art/svg";
import { ContentError } from "./ContentError";
import { rasterise } from "./encoders/raster";
import type { Plan } from "./Plan";
import type { PlannedContent, PlannedPicture, PlannedSource } from "./PlannedContent";
import { planImage } from "./planImage";
import { shrinkOfPictures } from "./quickPictures";
import { hashOf } from "./RecipeCache";
import { Section } from "./Section";

const DEFAULT_RESOLUTION = 2;

/** Plans the pictures that are files of their own: by URL, by name, and effect strips. */
export function planPictures(plan: Plan, sources: readonly PlannedSource[]): void {
  const gather = <T>(label: string, pick: (content: PlannedContent) => Record<string, T> | undefined) =>
    Section.gather(sources, label, pick).entries();
  const add = (path: string, image: PlannedPicture, file: string) => {
    // The drawing's hash serves as the recipe, so the cache can compare pictures without
    // rasterising them.
    const { version, drawingHash: recipe, busy } = image;
    const resolution = (image.resolution ?? DEFAULT_RESOLUTION) / shrinkOfPictures();
    const draw = async () => rasterise(await image.drawing(), resolution);
    planImage(plan, path, { version, recipe, resolution, busy, draw }, file);
  };

  for (const { key, value, file } of gather("file", (content) => content.files)) add(key, value, file);
  for (const { key, value, file } of gather("image", (content) => content.images)) {
    // The key must bring its own ending, such as ".png", because `planImage` picks the format by
    // it and throws on an unknown one.
    add(`ui/${key}`, value, file);
    plan.name(`ui/${key}`, file);
  }
  for (const { key, value, file } of gather("strip", (content) => content.strips)) {
    add(`uieffect/${key}.png`, sideBySide(value, `${file}: strip "${key}"`), file);
  }
}

function sideBySide(frames: readonly PlannedPicture[], place: string): PlannedPicture {
  const [first] = frames;
  // An empty strip fails here as well, since it has no first frame to measure the others by.
  if (!first || frames.some(({ width, height }) => width !== first.width || height !== first.height)) {
    throw new ContentError(`${place} needs frames of one size`);
  }
  const { height, resolution } = first;
  const width = first.width * frames.length;
  const drawing = async () => {
    // Three frames of 100 by 80 make a picture of 300 by 80, with cells at 0, 100 and 200.
    // Clipping each to its cell keeps what overflows a frame out of its neighbour.
    const cells = (await Promise.all(frames.map((frame) => frame.drawing()))).map(({ body }, index) =>
      group({ transform: `translate(${index * first.width})` }, clipped(rect(0, 0, first.width, height, {}), body)),
    );
    return picture(width, height, cells);
  };
  // Joined in frame order, so swapping two different frames changes the hash just as redrawing one
  // does.
  const drawingHash = async () => hashOf((await Promise.all(frames.map((frame) => frame.drawingHash()))).join());
  return { width, height, resolution, version: frames.map((frame) => frame.version).join(), drawing, drawingHash };
}
