/*
 * Composes the two animated plates shown for a rebirth and an ascension, and registers them as
 * skeletons. Both come from one builder and differ in backdrop and verse. Layers and tracks are
 * matched by name, so a renamed layer needs the same name among the tracks.
 */
import { LoadingConst } from "@/core/host/LoadingConst";
import { RebirthPlate } from "@/cultivation/turnup/turnupArt";
import type { Picture } from "../art/picture";
import { backdrop } from "../art/recipes/backdrop";
import { lettering } from "../art/recipes/lettering";
import { rig, spin, through } from "../art/rig";
import { defineContent, type SkeletonRecipe } from "../build/defineContent";
import { sunburst } from "../widgets/effects/ornaments";

const DURATION = 7700;
const SIZE = { width: 540, height: 960 } as const;
/**
 * The scale starts at 1, where the scene has the size of the frame, and grows from there. Starting
 * below 1 would uncover the edges.
 */
const approach = through(DURATION, 1, 1.12);

/** A slow approach to a landscape with a turning light, on which two lines of verse appear. */
function plate(scene: Picture, firstLine: string, secondLine: string): SkeletonRecipe {
  const verse = (line: string) => lettering(line, { size: 52, upright: true });
  // The frame is centred on the origin. The second line of verse has one more 0 at the start of
  // its alpha values than the first, so it appears later; both then stay visible.
  const { skeleton, frames } = rig(
    [-SIZE.width / 2, -SIZE.height / 2, SIZE.width, SIZE.height],
    {
      scene: { picture: scene },
      light: { picture: sunburst("gold", 420), blend: "add", y: -150, scaleX: 1.6, scaleY: 1.6 },
      firstLine: { picture: verse(firstLine), x: 46, y: -190 },
      secondLine: { picture: verse(secondLine), x: -46, y: -110 },
    },
    {
      s: {
        duration: DURATION,
        tracks: {
          scene: { scaleX: approach, scaleY: approach },
          light: { rotation: spin(DURATION, 60), alpha: through(DURATION, 0, 0.5, 0.6, 0.5) },
          firstLine: { alpha: through(DURATION, 0, 1, 1, 1, 1) },
          secondLine: { alpha: through(DURATION, 0, 0, 1, 1, 1) },
        },
      },
    },
  );
  return { skeleton, frames, resolution: 1 };
}

const plates = {
  [RebirthPlate.Reborn]: plate(backdrop("dawn", SIZE), "历尽尘劫日", "脱胎换骨时"),
  [RebirthPlate.Ascended]: plate(backdrop("heaven", { ...SIZE, place: "hall" }), "九转丹成去", "凌虚上紫霄"),
};

/**
 * The key is the prefix plus the value of RebirthPlate, so a plate is found under the same name
 * that the enum gives it.
 */
export default defineContent({
  skeletons: Object.fromEntries(
    Object.entries(plates).map(([name, recipe]) => [LoadingConst.BONES_PLATE + name, recipe]),
  ),
});
