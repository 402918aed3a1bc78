import type { Tone } from "../../art/color";
import { rig, spin, swing } from "../../art/rig";
import type { SkeletonRecipe } from "../../build/defineContent";
import { glintRing, sealRing } from "./ornaments";

const TURN_MS = 60_000;

/** A faint seal that turns slowly, against a ring of glints. */
export function turningSeal(tone: Tone, size: number, tips: number): SkeletonRecipe {
  const seal = { rotation: spin(TURN_MS), alpha: swing(TURN_MS, 0.06, 0.24, 12) };
  const glints = { rotation: spin(TURN_MS, -720), alpha: swing(TURN_MS, 0.3, 0.5, 20) };
  const model = rig(
    [-size / 2, -size / 2, size, size],
    { seal: { picture: sealRing(tone, size, tips) }, glints: { picture: glintRing(tone, size), blend: "add" } },
    { s: { duration: TURN_MS, tracks: { seal, glints } } },
  );
  return { ...model, resolution: 1.5 };
}
