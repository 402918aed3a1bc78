/*
 * Draws six skeletons as gold, silver, violet or cyan seals, each filed under the key that
 * IconManager gives for its bone name.
 */
import { defineContent } from "@sandbox/content/build/defineContent";
import { trigramSeal, turningSeal } from "@sandbox/content/widgets/effects/turningSeal";
import { IconManager } from "@/core/resources/IconManager";
import { BonesData } from "@/widgets/bones/BonesData";

const FRAME_BONE = "frame_bone";
const FRAME_BONE2 = "gods_seal";
const SKGM_YIN = "silver_seal";

/**
 * The shorthand keys make each constant's own name the published key, so renaming a constant
 * renames its static entry. The same values build the figure keys below, which keeps both in step.
 */
export default defineContent({
  staticData: { FRAME_BONE, FRAME_BONE2, SKGM_YIN },
  skeletons: {
    [IconManager.getBonesFigure(FRAME_BONE)]: turningSeal("gold", 270, 12),
    [IconManager.getBonesFigure(FRAME_BONE2)]: trigramSeal("gold", 470, "s"),
    [IconManager.getBonesFigure(SKGM_YIN)]: trigramSeal("silver", 310, "yinse"),
    [IconManager.getBonesByName(BonesData.FETTER)]: turningSeal("violet", 330, 6),
    [IconManager.getBonesByName(BonesData.DIANCANG_BEIJING)]: trigramSeal("violet", 390, "s"),
    [IconManager.getBonesByName(BonesData.PROMO_SHOW)]: turningSeal("cyan", 220, 9),
  },
});
