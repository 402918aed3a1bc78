/*
 * Lays out a row of the trial boss list: the head on the left, name, time, life and rewards in the
 * middle, and the buttons on the right. It builds the parts for all the conditions a row can be
 * in, and FamilyTrialBossItem switches them on and off as its data changes.
 */
import { column, group, image, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import {
  caption,
  heading,
  highlightPlate,
  ONE_LINE,
  outlinedText,
  redDot,
  rowPlate,
  smallButton,
  smallPrimaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";

const HEAD = 84;

export const trialBossSkin = skin("FamilyTrialBossItem", () => {
  const headImg = image("", { width: 72, height: 72, horizontalCenter: 0, verticalCenter: 0 });
  const qualityImg = image("", { left: 0, top: 0 });
  const ownMark = image("familytrail_json.ftrail_own_png", { horizontalCenter: 0, bottom: 0 });
  // With touchChildren off, a tap on the pictures counts for the group itself, which is what the
  // preview handler listens to.
  const previewBtn = group({ width: HEAD, height: HEAD, touchChildren: false }, headImg, qualityImg, ownMark);

  const nameTxt = heading({ ...ONE_LINE, textAlign: "left", maxWidth: 230 });
  const timeTxt = countdown("familybattle17", { endedKey: "southrelic13", ...ONE_LINE, textAlign: "left" });
  const noteTxt = caption({ ...ONE_LINE, textAlign: "left" });
  const bar = percentBar({ tone: "red", left: 0, right: 0, height: 20 });
  const hpTxt = outlinedText({ ...ONE_LINE, size: 14, horizontalCenter: 0, verticalCenter: 0 });
  const lifeGroup = group({ height: 20 }, bar, hpTxt);
  const rewards = rewardStrip({ size: 48 });
  // The flexible column takes the width that the head and the buttons leave over.
  const info = column({ flex: 1, gap: spacing.xs }, row(nameTxt), timeTxt, noteTxt, lifeGroup, rewards);

  const awakeBtn = smallPrimaryButton("southrelic20");
  const awakeDot = redDot();
  const costIcon = smallIcon();
  const costTxt = valueText(ONE_LINE);
  const challengeBtn = smallPrimaryButton("37");
  const helpBtn = smallButton("guild_trial_help");
  const challengeGroup = column(
    { gap: spacing.xs, align: "center" },
    row({ gap: 4 }, costIcon, costTxt),
    challengeBtn,
    helpBtn,
  );
  const getBtn = smallPrimaryButton("104");
  // The waking button, the challenge group and the claim button stand side by side here, but
  // dataChanged shows just one of them for a given boss.
  const mainGroup = rowPlate(
    { gap: spacing.md, padding: [8, spacing.sm] },
    previewBtn,
    info,
    group({ elastic: false }, awakeBtn, awakeDot),
    challengeGroup,
    getBtn,
  );
  // The state's name has to match the string that the item assigns to currentState; an empty
  // string there means the plain row.
  return {
    root: mainGroup,
    parts: {
      mainGroup,
      headImg,
      qualityImg,
      ownMark,
      previewBtn,
      nameTxt,
      timeTxt,
      noteTxt,
      lifeGroup,
      bar,
      hpTxt,
      rewards,
      awakeBtn,
      awakeDot,
      costIcon,
      costTxt,
      challengeBtn,
      helpBtn,
      challengeGroup,
      getBtn,
    },
    states: { own: [highlightPlate(mainGroup)] },
  };
});
