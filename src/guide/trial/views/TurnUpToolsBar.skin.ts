import { CENTER, FILL, group, row, skin } from "@/engine";
import { barMetrics } from "@/mainui/barMetrics";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { caption, colors, goldPill, heading, pill, spacing } from "@/widgets/theme";
import { TRIAL_BAR } from "../trialArt";

const PLACE = { ...TRIAL_BAR, ...barMetrics.trial };
const ARROW_GAP = 24;

export const turnUpBarSkin = skin("TurnUpToolsBar", () => {
  const taskBg = pill({ ...FILL, height: PLACE.height });
  const completeBg = goldPill({ ...FILL, height: PLACE.height });
  const claimEff = loopingEffect(CENTER);
  const titleTxt = heading({ size: 16 });
  const descTxt = caption({ textColor: colors.text });
  const arrowEff = loopingEffect({ x: PLACE.width + ARROW_GAP, verticalCenter: 0 });
  const infoGroup = group(
    { ...FILL, visible: false, touchThrough: false, touchChildren: false },
    taskBg,
    completeBg,
    claimEff,
    row({ ...CENTER, gap: spacing.sm }, titleTxt, descTxt),
  );
  return {
    root: group(PLACE, infoGroup, arrowEff),
    parts: { infoGroup, taskBg, completeBg, claimEff, titleTxt, descTxt, arrowEff },
  };
});
