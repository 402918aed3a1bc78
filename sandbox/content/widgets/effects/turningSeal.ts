/*
 * Builds two slowly turning seals from the ring ornaments, as skeletons with one looping move.
 * Parts turn against each other while their alphas swing at different rates, so the pattern takes
 * long to repeat.
 */
import type { Tone } from "../../art/color";
import { rig, spin, swing } from "../../art/rig";
import type { SkeletonRecipe } from "../../build/defineContent";
import { glintRing, sealRing, trigramRing } from "./ornaments";

/**
 * All spins cover whole turns in this time, 360 or 720 degrees, so the loop closes without a jump.
 */
const TURN_MS = 60_000;

/** A faint seal that turns slowly, against a ring of glints. */
export function turningSeal(tone: Tone, size: number, tips: number): SkeletonRecipe {
  const seal = { rotation: spin(TURN_MS), alpha: swing(TURN_MS, 0.06, 0.24, 12) };
  // The minus sign turns the glints against the seal, at twice its speed.
  const glints = { rotation: spin(TURN_MS, -720), alpha: swing(TURN_MS, 0.3, 0.5, 20) };
  const model = rig(
    [-size / 2, -size / 2, size, size],
    { seal: { picture: sealRing(tone, size, tips) }, glints: { picture: glintRing(tone, size), blend: "add" } },
    { s: { duration: TURN_MS, tracks: { seal, glints } } },
  );
  return { ...model, resolution: 1.5 };
}

/** The finest seal: a bright star of many tips, and the eight trigrams turning against it. */
export function trigramSeal(tone: Tone, size: number, action: string): SkeletonRecipe {
  // The factor 0.74 fits the trigrams inside the star: at size 300 their outer circle has radius
  // 103, and the star's inner corners lie at 102.4. The caller names the move here, whereas
  // turningSeal calls it `s`.
  const model = rig(
    [-size / 2, -size / 2, size, size],
    {
      star: { picture: sealRing(tone, size, 16) },
      trigrams: { picture: trigramRing(tone, size * 0.74) },
      glints: { picture: glintRing(tone, size), blend: "add" },
    },
    {
      [action]: {
        duration: TURN_MS,
        tracks: {
          star: { rotation: spin(TURN_MS), alpha: swing(TURN_MS, 0.12, 0.55, 12) },
          trigrams: { rotation: spin(TURN_MS, -360), alpha: swing(TURN_MS, 0.12, 0.6, 9) },
          glints: { rotation: spin(TURN_MS, 720), alpha: swing(TURN_MS, 0.3, 0.7, 20) },
        },
      },
    },
  );
  return { ...model, resolution: 1.5 };
}
