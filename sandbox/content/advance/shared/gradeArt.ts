/*
 * Draws the lit and the unlit star and the optional backdrop that a system's `gradeArt` names, and
 * files them under the sheet and image names parsed from there; a system without `gradeArt` gets
 * nothing.
 */
import { darken, mix, shades, type Tone } from "@sandbox/content/art/color";
import { metal } from "@sandbox/content/art/gradients";
import { type Picture, picture } from "@sandbox/content/art/picture";
import { backdrop, type Mood } from "@sandbox/content/art/recipes/backdrop";
import { type Paint, star } from "@sandbox/content/art/svg";
import type { Content } from "@sandbox/content/build/defineContent";
import type { CardSystem } from "@/advance/shared/CardSystem";
import { colors } from "@/widgets/theme/tokens";

/**
 * "a_json.b_png" splits into the sheet "a" and the frame "b".
 */
const FRAME_NAME = /^(\w+)_json\.(\w+)_png$/;

function starPicture(fill: Paint, stroke: number): Picture {
  const rim = { stroke, strokeWidth: 2.5, strokeLinejoin: "round", paintOrder: "stroke" };
  return picture(32, 32, () => star(16, 17, 14, 7, 5, { fill, ...rim }));
}

/** The stars that a system's `gradeArt` names, in its tone, and its backdrop. */
export function gradeArtOf({ gradeArt, screen, name }: CardSystem, tone: Tone, mood: Mood | Picture = "night") {
  if (!gradeArt) return {};
  const { stars, backdrop: scene } = gradeArt;
  // The sheet is read from the first star's name alone, so both stars must be named on the same
  // sheet.
  const [, sheet = "", lit = ""] = FRAME_NAME.exec(stars[0]) ?? [];
  const [, , unlit = ""] = FRAME_NAME.exec(stars[1]) ?? [];
  const { dark } = shades(tone);
  const frames = {
    [lit]: starPicture(metal(tone), darken(dark, 0.5)),
    [unlit]: starPicture(mix(colors.line, dark, 0.25), colors.outline),
  };
  // A function, so that the backdrop is built only when a scene is named.
  const landscape = () =>
    typeof mood === "string" ? backdrop(mood, { height: 756, dim: 0.7, pagoda: false, orb: false, seed: name }) : mood;
  return {
    sheets: { [sheet]: { group: screen, frames } },
    images: scene ? { [scene.replace(/_jpg$/, ".jpg")]: landscape() } : {},
  } satisfies Content;
}
