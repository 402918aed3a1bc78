/*
 * Packs many small pictures into one image and plans it beside a JSON file that tells where each
 * frame lies. Named sheets are merged from the parts that several modules contribute, while an
 * animation or a skeleton comes from one recipe; all of them end in `planAtlas`. There the frames
 * are hashed first, those with equal hashes are merged, and the packing runs only when a file is
 * really needed. The image and its description share that one packing, so their coordinates agree.
 */
import sharp from "sharp";
import { SECOND_WAVE_GROUP, type SheetData, splitPath } from "@/engine/resources/formats";
import { SKELETON_FILES } from "@/engine/skeleton/format";
import { ContentError } from "./ContentError";
import type { SheetOptions, SheetRecipe, SkeletonRecipe } from "./defineContent";
import { encodeImage } from "./encoders/encodeImage";
import { packSheet, type SheetPiece } from "./encoders/packSheet";
import { type Raster, rasterise, toRaster } from "./encoders/raster";
import { once } from "./limiter";
import type { Plan } from "./Plan";
import type { PlannedPicture, PlannedSource } from "./PlannedContent";
import { planImage, withEnding } from "./planImage";
import { framesToDraw, quickPictures, shrinkOfPictures } from "./quickPictures";
import { jsonArtifact } from "./RecipeCache";
import { Section, sharedKeys } from "./Section";
import { isFirstWave } from "./waves";

interface Atlas extends SheetOptions {
  imagePath: string;
  frames: Record<string, PlannedPicture>;
  /**
   * Extra fields for the JSON file. The atlas's own fields, such as `file` and `frames`, win over
   * any of the same name.
   */
  data?: object;
  /** Caches each frame by itself, so that changing one redraws one. The frames of an animation change together. */
  cachesFrames?: boolean;
}

interface SheetPart extends SheetRecipe<PlannedPicture> {
  file: string;
}

const FIRST_FIGHT_GROUP = "main";
const DEFAULT_RESOLUTION = 2;
/** What `packSheet` goes by, too. */
const MAX_SIDE = 4096;
const ANIMATION_RESOLUTION = 1;

/** Plans everything that is packed: named sheets, frame animations and the pictures of skeletons. */
export function planSheets(plan: Plan, sources: readonly PlannedSource[]): void {
  for (const name of sharedKeys(sources, (content) => content.sheets)) planNamedSheet(plan, name, sources);
  for (const { key, value, file } of Section.gather(sources, "animation", (each) => each.animations).entries()) {
    const { resolution = ANIMATION_RESOLUTION } = value;
    // Needs the resolution to estimate whether the animation fits into a texture, so the default
    // is settled before.
    const frames = framesToDraw(Object.fromEntries(Object.entries(value.frames)), resolution);
    planAtlas(plan, { ...value, resolution, frames, imagePath: `${key}.webp` }, file);
  }
  for (const { key, value, file } of Section.gather(sources, "skeleton", (each) => each.skeletons).entries()) {
    planSkeleton(plan, key, value, file);
  }
}

/** A sheet that the first fight waits for comes in two files: what shows by then, and the rest with the second wave. */
function planNamedSheet(plan: Plan, name: string, sources: readonly PlannedSource[]): void {
  const parts = sources.flatMap(({ file, content }) => {
    const sheet = content.sheets?.[name];
    return sheet ? [{ file, ...sheet }] : [];
  });
  const isEarly = (part: SheetPart) => isFirstWave(part) && part.group !== SECOND_WAVE_GROUP;
  const early = parts.filter(isEarly);
  // Splits only if there is something to put off and an early part is in the first fight's group.
  // With parts A (main) and B (second wave), A stays in the sheet and B goes to the "_later" file;
  // without a main part both share one file.
  if (early.length < parts.length && early.some(({ group }) => group === FIRST_FIGHT_GROUP)) {
    const late = parts.filter((part) => !isEarly(part)).map((part) => ({ ...part, group: SECOND_WAVE_GROUP }));
    planSheetFile(plan, name, early);
    // Passing the plain name as `knownAs` keeps error messages and the resource name on the
    // sheet's own name, though the file is called otherwise.
    planSheetFile(plan, `${name}_later`, late, name);
  } else {
    planSheetFile(plan, name, parts);
  }
}

function planSheetFile(plan: Plan, name: string, parts: readonly SheetPart[], knownAs = name): void {
  const pictures = new Section<PlannedPicture>(`frame of sheet ${knownAs}`);
  for (const part of parts) {
    // A frame "coin" is registered as "coin_png", the form in which references to sheet frames
    // name it.
    for (const [frame, value] of Object.entries(part.frames)) pictures.add(`${frame}_png`, value, part.file);
  }
  const frames = pictures.toRecord();
  const files = parts.map((part) => part.file).join(", ");
  // The parts share one image, so the first that states a resolution decides for all, and one part
  // that asks for `etc` or `lossy` is enough.
  const resolution = parts.find((part) => part.resolution)?.resolution;
  const etc = parts.some((part) => part.etc);
  const lossy = parts.some((part) => part.lossy);
  // Quick pictures are packed once, and then give way to good ones.
  const cachesFrames = !quickPictures.areWanted;
  planAtlas(plan, { imagePath: `sheets/${name}.webp`, frames, resolution, etc, lossy, cachesFrames }, files);
  const resource = plan.nameSheet(`sheets/${name}.json`, Object.keys(frames), files, `${knownAs}_json`);
  for (const group of parts.flatMap((part) => part.group ?? [])) plan.addToGroup(group, resource);
}

function planSkeleton(plan: Plan, folder: string, recipe: SkeletonRecipe<PlannedPicture>, file: string): void {
  const slots = Object.values(recipe.skeleton.armatures).flatMap((armature) => armature.slots);
  // Checked before anything of the skeleton is planned, so a slot without a picture stops the
  // build with the frame's name.
  const lost = slots.find((slot) => !(slot.frame in recipe.frames));
  if (lost) throw new ContentError(`${file}: skeleton "${folder}" names the missing frame "${lost.frame}"`);
  plan.add(`${folder}/${SKELETON_FILES.skeleton}`, { artifact: jsonArtifact(recipe.skeleton) }, file);
  planAtlas(plan, { ...recipe, imagePath: `${folder}/${SKELETON_FILES.image}` }, file);
}

function planAtlas(plan: Plan, atlas: Atlas, file: string): void {
  const { imagePath, etc, busy, data } = atlas;
  const shrink = shrinkOfPictures();
  const resolution = (atlas.resolution ?? DEFAULT_RESOLUTION) / shrink;
  const pictures = Object.entries(atlas.frames);
  const draftOf = async (name: string, picture: PlannedPicture) => {
    const draw = async () =>
      rasterise(await picture.drawing(), resolution).catch((cause) => {
        throw ContentError.at(`frame "${name}"`, cause);
      });
    // Keyed by the drawing's hash and the resolution. The draft's hash is what tells equal frames
    // apart from different ones below.
    const draft = plan.cache.artifact([await picture.drawingHash(), resolution], async () =>
      encodeImage(await draw(), "draft"),
    );
    // With caching, the pixels are decoded from the stored draft, so an unchanged frame is not
    // drawn again. Otherwise the frame is drawn when the sheet is packed.
    const pixels = atlas.cachesFrames ? async () => toRaster(sharp(await draft.bytes())) : draw;
    return { name, hash: draft.hash, pixels, scale9: picture.scale9 };
  };
  /** By their hashes, as frames that look the same share one place. */
  const drafts = once(async () => {
    const distinct = new Map<string, Omit<SheetPiece, "raster"> & { pixels(): Promise<Raster> }>();
    for (const { name, hash, ...draft } of await Promise.all(pictures.map((each) => draftOf(...each)))) {
      // If "a" and "b" have the same hash, one piece remains with the names [a, b]. Its `scale9`
      // and pixels are those of the frame that came last.
      distinct.set(hash, { ...draft, names: [...(distinct.get(hash)?.names ?? []), name] });
    }
    return distinct;
  });
  const pack = once(async () => {
    const pieces = [...(await drafts()).values()].map(async ({ pixels, ...piece }) => ({
      ...piece,
      raster: await pixels(),
    }));
    const sheet = packSheet(await Promise.all(pieces), resolution);
    // Measured at the size players get: a quick sheet 2100 pixels long counts as 4200 and fails,
    // though the quick file itself would be within the limit.
    const side = Math.max(sheet.raster.width, sheet.raster.height) * shrink;
    if (side > MAX_SIDE)
      throw new Error(`it would be ${side} pixels long for players; split it or lower its resolution`);
    return sheet;
  });

  // Versions are known at once, whereas the recipe has to wait for the hashes of all frames. Names
  // belong to both, since renaming a frame changes the JSON file.
  const version = pictures.map(([name, picture]) => [name, picture.version]);
  const recipe = async () => [...(await drafts())].map(([hash, { names }]) => [hash, names]);
  // One `scale9` frame makes the whole WebP exact, as the frames share a file, unless the sheet is
  // marked lossy.
  const exact = !atlas.lossy && pictures.some(([, { scale9 }]) => scale9);
  const image = { version, recipe, resolution, exact, busy, draw: async () => (await pack()).raster };
  planImage(plan, imagePath, image, file);
  if (etc) planImage(plan, withEnding(imagePath, ".ktx"), image, file);

  // `JSON.stringify` leaves out undefined fields, so `etc` appears only when it is true.
  const header = { ...data, file: splitPath(imagePath)[1], resolution, etc: etc || undefined };
  const describe = async () => {
    const description: SheetData = { ...header, frames: (await pack()).frames };
    return Buffer.from(JSON.stringify(description));
  };
  const artifact = plan.cache.lateArtifact([version, header], async () => [await recipe(), header], describe);
  plan.add(withEnding(imagePath, ".json"), { artifact }, file);
}
