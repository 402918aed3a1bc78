/*
 * Lays out the trial bar: two backgrounds, the claim lights and a row of title and description in
 * `infoGroup`, with the arrow beside that group. `TurnUpToolsBar` fills the parts and switches
 * them.
 */
import { CENTER, FILL, group, row, skin } from "@/engine";
import { barMetrics } from "@/mainui/barMetrics";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { caption, colors, goldPill, heading, ONE_LINE, pill, spacing } from "@/widgets/theme";
import { TRIAL_BAR } from "../trialArt";

/**
 * `barMetrics.trial` is spread last, so it wins wherever both set the same key.
 */
const PLACE = { ...TRIAL_BAR, ...barMetrics.trial };
/** The arrow keeps within the bar's end, since the summon skills begin right beside it. */
const ARROW = { x: PLACE.width - 18, verticalCenter: 0, scaleX: 0.6, scaleY: 0.6 };

export const turnUpBarSkin = skin("TurnUpToolsBar", () => {
  const taskBg = pill({ ...FILL, height: PLACE.height });
  // Same size as `taskBg`; the view shows one of the two at a time.
  const completeBg = goldPill({ ...FILL, height: PLACE.height });
  const claimEff = loopingEffect(CENTER);
  const titleTxt = heading({ size: 16 });
  const descTxt = caption({ ...ONE_LINE, flex: 1, textAlign: "left", textColor: colors.text });
  const arrowEff = loopingEffect(ARROW);
  // Hidden until the view finds an open task. With `touchChildren` off, a tap lands on the group
  // itself, where the view listens.
  const infoGroup = group(
    { ...FILL, visible: false, touchThrough: false, touchChildren: false },
    taskBg,
    completeBg,
    claimEff,
    row({ ...FILL, left: spacing.md, right: spacing.xl, gap: spacing.sm }, titleTxt, descTxt),
  );
  return {
    root: group(PLACE, infoGroup, arrowEff),
    parts: { infoGroup, taskBg, completeBg, claimEff, titleTxt, descTxt, arrowEff },
  };
});
