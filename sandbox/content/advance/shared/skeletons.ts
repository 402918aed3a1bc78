import type { Tone } from "@sandbox/content/art/color";
import { rig, spin, swing } from "@sandbox/content/art/rig";
import { defineContent, type SkeletonRecipe } from "@sandbox/content/build/defineContent";
import { glintRing, sealRing } from "@sandbox/content/widgets/effects/ornaments";
import { IconManager } from "@/core/resources/IconManager";
import { BonesData } from "@/widgets/bones/BonesData";

const FRAME_BONE = "frame_bone";
const TURN_MS = 60_000;

/** A faint seal that turns slowly, against a ring of glints. */
function turningSeal(tone: Tone, size: number, tips: number): SkeletonRecipe {
  const seal = { rotation: spin(TURN_MS), alpha: swing(TURN_MS, 0.06, 0.24, 12) };
  const glints = { rotation: spin(TURN_MS, -720), alpha: swing(TURN_MS, 0.3, 0.5, 20) };
  return rig(
    [-size / 2, -size / 2, size, size],
    { seal: { picture: sealRing(tone, size, tips) }, glints: { picture: glintRing(tone, size), blend: "add" } },
    { s: { duration: TURN_MS, tracks: { seal, glints } } },
  );
}

export default defineContent({
  staticData: { FRAME_BONE },
  skeletons: {
    [IconManager.getBonesFigure(FRAME_BONE)]: { ...turningSeal("gold", 270, 12), resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.FETTER)]: { ...turningSeal("violet", 330, 6), resolution: 1.5 },
    [IconManager.getBonesByName(BonesData.PROMO_SHOW)]: { ...turningSeal("cyan", 220, 9), resolution: 1.5 },
  },
});
