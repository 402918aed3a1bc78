import type { Picture } from "../art/picture";
import { pictureFaults } from "../art/pictureFaults";
import type { Content, ContentSource } from "./defineContent";
import { once } from "./limiter";
import { hashOf } from "./RecipeCache";

/** All that planning has to know of a picture. Drawing it takes far longer, and is done only to make a file of it. */
export interface PlannedPicture extends Omit<Picture, "body"> {
  /** Changes whenever the drawing may have. */
  version: string;
  drawing(): Promise<Picture>;
  drawingHash(): Promise<string>;
}

export type PlannedContent = Content<PlannedPicture>;
export type PlannedSource = ContentSource<PlannedPicture>;

/** A module, and the hash of all code that its content comes from. */
export interface ModuleVersion {
  file: string;
  hash: string;
}

interface WrittenPicture extends Omit<Picture, "body"> {
  /** Its place among the module's pictures. */
  pictureIndex: number;
  drawingHash: string;
}

/** Writes down all of a module's content but its drawings and functions. */
export function summarise(content: Content, { file }: ModuleVersion): string {
  let pictureIndex = 0;
  return JSON.stringify(content, (_key, value: unknown) => {
    if (!isPicture(value)) return value;
    const { width, height, scale9, resolution, busy } = value;
    const drawingHash = hashOfDrawing(value, file);
    const written: WrittenPicture = { width, height, scale9, resolution, busy, pictureIndex, drawingHash };
    pictureIndex++;
    return written;
  });
}

/** Plans a module without a summary. The place of a picture stands for its hash, and so nothing is drawn. */
export function sketch(content: Content, { file, hash }: ModuleVersion): PlannedContent {
  let pictureIndex = 0;
  const plan = (value: unknown): unknown => {
    if (typeof value !== "object" || value === null) return value;
    if (Array.isArray(value)) return value.map(plan);
    if (!isPicture(value)) return copyOf(value);
    const { width, height, scale9, resolution, busy } = value;
    const version = `${hash}/${pictureIndex++}`;
    const drawing = async () => value;
    const drawingHash = async () => hashOfDrawing(value, file);
    return { width, height, scale9, resolution, busy, version, drawing, drawingHash } satisfies PlannedPicture;
  };
  const copyOf = (record: object) => {
    const copy = Object.create(Object.prototype);
    for (const [key, value] of Object.entries(record)) if (value !== undefined) copy[key] = plan(value);
    return copy;
  };
  return copyOf(content);
}

/** @param load Gives the content itself, for what the summary lacks. */
export async function readBack(text: string, load: () => Promise<Content>): Promise<PlannedContent> {
  const pictures = once(async () => picturesIn(await load()));
  const plan = ({ pictureIndex, drawingHash, ...rest }: WrittenPicture): PlannedPicture => {
    const drawing = async () => {
      const picture = (await pictures())[pictureIndex];
      if (!picture) throw new Error("The module gives fewer pictures than when it was planned");
      return picture;
    };
    return { ...rest, version: drawingHash, drawing, drawingHash: async () => drawingHash };
  };
  const content: PlannedContent = JSON.parse(text, (_key, value) =>
    value?.pictureIndex === undefined ? value : plan(value),
  );
  if (content.references) content.references = (await load()).references;
  return content;
}

function picturesIn(value: unknown): Picture[] {
  if (isPicture(value)) return [value];
  return typeof value === "object" && value !== null ? Object.values(value).flatMap(picturesIn) : [];
}

function isPicture(value: unknown): value is Picture {
  return typeof value === "object" && value !== null && "body" in value && "width" in value && "height" in value;
}

/** A bracket or ampersand outside of any element. The renderer fails on nothing else, and tests render few frames. */
const STRAY = /<(?!\/?[a-z][\w:]*(?: [\w:-]+="[^"<&]*")*\/?>)|&/i;
const SHOWN_LENGTH = 40;

function hashOfDrawing(picture: Picture, file: string): string {
  return hashOf(pictureFaults.within(file, () => JSON.stringify(wellFormed(picture))));
}

function wellFormed(picture: Picture): Picture {
  const { body } = picture;
  const stray = body.search(STRAY);
  if (stray >= 0) throw new Error(`No SVG: ${body.slice(stray, stray + SHOWN_LENGTH)}`);
  return picture;
}
