/*
 * Arranges a chapter page: the stage with the camp's name and step above it, the rewards, the
 * countdown and the entry area. Stage and foot come from shared builders of the floor modes, whose
 * parts are merged with the page's own for ActivityCamView.
 */
import { column, FILL, skin } from "@/engine";
import { type CountdownLabel, countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, caption, linkButton, spacing, title } from "@/widgets/theme";
import { campFoot, vipNote } from "../../modes/floors/campFoot";
import { campStage } from "../../modes/floors/campStage";

export const activityCamSkin = skin("ActivityCamView", () => {
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const stepTxt = caption({ horizontalCenter: 0, top: 42, wordWrap: false });
  const stage = campStage("story_reward", nameTxt, stepTxt);
  const conditionTxt = bodyText({ textAlign: "center" });
  const vip = vipNote();
  const { prize, entry, parts } = campFoot("story_rewards", conditionTxt, vip.vipGroup);
  // Placed inside capGroup, so hiding the group hides the button too, whatever its own visible
  // says.
  const capBtn = parts.capGroup.addChild(linkButton("challenge_grow"));
  const timeTxt: CountdownLabel = countdown("story_time", { endedKey: "task18", textAlign: "center" });
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    stage.scene,
    prize,
    timeTxt,
    entry,
  );
  // The spreads come first, so a name listed after them would win over an equal one from a shared
  // builder.
  return {
    root,
    parts: { ...stage.parts, ...vip, ...parts, nameTxt, stepTxt, capBtn, conditionTxt, timeTxt },
  };
});
