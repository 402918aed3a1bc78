/*
 * Lays out the achievement page from top to bottom: a gold panel with the realm and its rewards, a
 * condition line, the task list, and a footer with two buttons. It settles the arrangement and the
 * starting visibility; AchievementView fills the returned parts and switches them on and off.
 */
import { column, FILL, group, image, row, skin } from "@/engine";
import { plainItem } from "@/widgets/items/BaseItemView";
import { claimList } from "@/widgets/kit/ClaimList";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { emptyListTip } from "@/widgets/rows/EmptyListTipView";
import {
  caption,
  footer,
  goldPanel,
  heading,
  hint,
  linkButton,
  page,
  primaryButton,
  RED_DOT,
  redDot,
  secondaryButton,
  spacing,
  warningText,
} from "@/widgets/theme";

export const achievementSkin = skin("AchievementView", () => {
  const realmImg = image("daily_json.realm_seal_png", { width: 88, height: 88 });
  const gradeLab = heading();
  const degreeBar = percentBar({ tone: "gold", width: 240, height: 14 });
  const degreeLab = caption();
  const bigRewardItem = plainItem({ size: 72 });
  const rewardDot = redDot();
  const rewardsBtn = linkButton("turnup081");
  const packsBtn = linkButton("achievement_packs", { visible: false });
  const descLab = hint();
  const condLab = warningText({ textAlign: "center" });
  const taskList = claimList(FILL);
  // It shares a group with taskList, so it appears in the list's own area. It stays hidden until
  // the view finds no task left.
  const doneTip = emptyListTip("achievement_all_done", { visible: false });
  const oneKeyBtn = secondaryButton("elim5");
  const upgradeBtn = primaryButton("public155", { icon: RED_DOT });
  // The footer is a part of its own so that the view can hide the whole bar when neither button is
  // shown.
  const actions = footer(oneKeyBtn, upgradeBtn);
  const realm = row(
    { gap: spacing.xl },
    group({ elastic: false }, realmImg),
    column({ flex: 1, gap: 6, align: "start" }, gradeLab, degreeBar, degreeLab),
    column(group({ elastic: false }, bigRewardItem, rewardDot), rewardsBtn, packsBtn),
  );
  return {
    root: page(goldPanel(realm, descLab), condLab, group({ flex: 1 }, taskList, doneTip), actions),
    parts: {
      realmImg,
      gradeLab,
      degreeBar,
      degreeLab,
      bigRewardItem,
      rewardDot,
      rewardsBtn,
      packsBtn,
      descLab,
      condLab,
      taskList,
      doneTip,
      oneKeyBtn,
      upgradeBtn,
      actions,
    },
  };
});
