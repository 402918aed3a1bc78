/*
 * Lays out the pop-up for a new step, from top to bottom: the two steps with an arrow between
 * them, the gain in attributes, the skill, the button and a hint. The panels for attributes and
 * skill are parts in their own right, so that the pop-up can hide either as a whole.
 */
import { CENTER, column, group, row, skin } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { popGroup } from "@/widgets/frame/PopGroup";
import { iconView } from "@/widgets/items/BaseIconView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  arrowRight,
  caption,
  footer,
  heading,
  hint,
  insetPanel,
  primaryButton,
  rowPlate,
  spacing,
  title,
} from "@/widgets/theme";

/**
 * Squashed far more in height than in width, to suit the low strip that the steps stand in.
 */
const RAYS = { scaleX: 0.8, scaleY: 0.3, alpha: 0.6 } as const;

export const stepPopSkin = skin("BaseAdvanceSkillTip", () => {
  const [beforeLab, afterLab] = [title(), title()];
  const attrs = attrComparison();
  const attrPanel = insetPanel(attrs);
  const skillIcon = iconView({ width: 64, height: 64 });
  const skillLab = heading();
  const descLab = caption();
  const skillGroup = rowPlate(skillIcon, column({ flex: 1, gap: spacing.xs }, skillLab, descLab));
  const okBtn = primaryButton("advance_ok");
  // The button closes the pop-up at once; the hint below it belongs to the countdown that closes
  // it otherwise.
  const closeTxt = hint({ textAlign: "center" });
  const steps = group(
    { height: 52 },
    loopingEffect({ ...CENTER, ...RAYS, key: EffectData.js_guang }),
    row({ ...CENTER, gap: spacing.lg }, beforeLab, arrowRight(), afterLab),
  );
  const frameGroup = popGroup(undefined, steps, attrPanel, skillGroup, footer(okBtn), closeTxt);
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      steps,
      beforeLab,
      afterLab,
      attrPanel,
      attrs,
      skillGroup,
      skillIcon,
      skillLab,
      descLab,
      okBtn,
      closeTxt,
    },
  };
});
