import type { Picture } from "../art/picture";
import type { Content, ContentSource } from "./defineContent";
import { once } from "./limiter";
import { hashOf } from "./RecipeCache";

/** All that planning has to know of a picture. The drawing is long, and needed only to make a file of it. */
export interface PlannedPicture extends Omit<Picture, "body"> {
  drawingHash: string;
  drawing(): Promise<Picture>;
}

export type PlannedContent = Content<PlannedPicture>;
export type PlannedSource = ContentSource<PlannedPicture>;

/** Writes down all of a module's content but its drawings and functions. */
export function summarise(content: Content): string {
  return JSON.stringify(content, (_key, value: unknown) => {
    if (!isPicture(value)) return value;
    const { body, ...rest } = value;
    return { ...rest, drawingHash: hashOfDrawing(value) };
  });
}

/** @param load Gives the content itself, for what the summary lacks. */
export async function fromSummary(summary: string, load: () => Promise<Content>): Promise<PlannedContent> {
  const drawings = once(async () => new Map(picturesIn(await load()).map((each) => [hashOfDrawing(each), each])));
  const content: PlannedContent = JSON.parse(summary, (_key, value) => {
    const hash = value?.drawingHash;
    return hash ? { ...value, drawing: async () => (await drawings()).get(hash) } : value;
  });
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

function hashOfDrawing(picture: Picture): string {
  return hashOf(JSON.stringify(picture));
}
