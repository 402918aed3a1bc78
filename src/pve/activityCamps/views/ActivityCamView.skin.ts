import { column, FILL, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { type CountdownLabel, countdown } from "@/widgets/kit/CountdownLabel";
import {
  bodyText,
  caption,
  figure,
  hint,
  linkButton,
  ONE_LINE,
  panel,
  primaryButton,
  sectionHeading,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";
import { campStage } from "../../modes/floors/campStage";

export const activityCamSkin = skin("ActivityCamView", () => {
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const stepTxt = caption({ horizontalCenter: 0, top: 42, wordWrap: false });
  const { scene, parts } = campStage("story_reward", nameTxt, stepTxt);

  const goodsList = rewardStrip({ size: 66 });
  const capTxt = figure({ size: 22 });
  const capBtn = linkButton("challenge_grow");
  const capGroup = row({ justify: "center", gap: spacing.sm }, caption("camp_needs"), capTxt, capBtn);
  const conditionTxt = bodyText({ textAlign: "center" });
  const vipTxt = hint(ONE_LINE);
  const vipBtn = linkButton("430");
  const vipGroup = row({ justify: "center", gap: spacing.sm }, vipTxt, vipBtn);
  const timeTxt: CountdownLabel = countdown("story_time", { endedKey: "task18", textAlign: "center" });
  const goBtn = primaryButton("37");
  const doneImg = stamp("tower_done");
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    scene,
    panel(sectionHeading("story_rewards"), goodsList, capGroup, conditionTxt, vipGroup),
    timeTxt,
    row({ justify: "center", height: 64 }, goBtn, doneImg),
  );
  return {
    root,
    parts: {
      ...parts,
      nameTxt,
      stepTxt,
      goodsList,
      capTxt,
      capBtn,
      capGroup,
      conditionTxt,
      vipTxt,
      vipBtn,
      vipGroup,
      timeTxt,
      goBtn,
      doneImg,
    },
  };
});
