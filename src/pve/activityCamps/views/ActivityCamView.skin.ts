import { column, FILL, group, row, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { type CountdownLabel, countdown } from "@/widgets/kit/CountdownLabel";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  bodyText,
  caption,
  figure,
  glassPanel,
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
import { foeStage } from "../../modes/floors/FoeStage";

export const activityCamSkin = skin("ActivityCamView", () => {
  const nameTxt = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const stepTxt = caption({ horizontalCenter: 0, top: 42, wordWrap: false });
  const stage = foeStage(FILL);
  const rewardItem = awardBox();
  const progressBar = percentBar({ width: 96, height: 14 });
  const progressTxt = caption(ONE_LINE);
  const rewardGroup = glassPanel(
    { right: 0, top: 0, width: 120, padding: spacing.sm, align: "center" },
    caption("story_reward", ONE_LINE),
    rewardItem,
    progressBar,
    progressTxt,
  );
  const scene = group({ flex: 1, alignSelf: "stretch" }, stage, nameTxt, stepTxt, rewardGroup);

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
      nameTxt,
      stepTxt,
      stage,
      rewardItem,
      progressBar,
      progressTxt,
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
