import { type Picture, picture } from "../art/picture";
import { clipped, group, rect } from "../art/svg";
import { ContentError } from "./ContentError";
import type { Content, ContentSource } from "./defineContent";
import { rasterise } from "./encoders/raster";
import type { Plan } from "./Plan";
import { planImage } from "./planImage";
import { Section } from "./Section";

const DEFAULT_RESOLUTION = 2;

/** Plans the pictures that are files of their own: by URL, by name, and effect strips. */
export function planPictures(plan: Plan, sources: readonly ContentSource[]): void {
  const gather = <T>(label: string, pick: (content: Content) => Record<string, T> | undefined) =>
    Section.gather(sources, label, pick).entries();
  const add = (path: string, recipe: Picture, file: string) => {
    const resolution = recipe.resolution ?? DEFAULT_RESOLUTION;
    planImage(plan, path, { recipe, resolution, busy: recipe.busy, draw: () => rasterise(recipe, resolution) }, file);
  };

  for (const { key, value, file } of gather("file", (content) => content.files)) add(key, value, file);
  for (const { key, value, file } of gather("image", (content) => content.images)) {
    add(`ui/${key}`, value, file);
    plan.name(`ui/${key}`, file);
  }
  for (const { key, value, file } of gather("strip", (content) => content.strips)) {
    add(`uieffect/${key}.png`, sideBySide(value, `${file}: strip "${key}"`), file);
  }
}

function sideBySide(frames: readonly Picture[], place: string): Picture {
  const [first] = frames;
  if (!first || frames.some(({ width, height }) => width !== first.width || height !== first.height)) {
    throw new ContentError(`${place} needs frames of one size`);
  }
  const { width, height, resolution } = first;
  const cells = frames.map(({ body }, index) =>
    group({ transform: `translate(${index * width})` }, clipped(rect(0, 0, width, height, {}), body)),
  );
  return { ...picture(width * frames.length, height, cells), resolution };
}
