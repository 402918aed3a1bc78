/*
 * Lays out the preview popup: two stage columns, the god power row, the reward panel and a link
 * row. Parts that exclude one another are all built here, and RebirthPrePop settles which of them
 * are visible.
 */
import { CENTER, column, group, image, list, row, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import {
  arrowRight,
  bodyText,
  caption,
  goldPanel,
  heading,
  hint,
  insetPanel,
  linkButton,
  ONE_LINE,
  primaryButton,
  sectionHeading,
  smallButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { RebirthPreDescItem } from "./RebirthPreDescItem";

const ICON = 72;

/**
 * Called once for each column, so that both look alike but own separate parts.
 */
function stagePart() {
  const icon = image({ width: ICON, height: ICON });
  const nameLab = heading(ONE_LINE);
  const features = list({ renderer: RebirthPreDescItem, gap: spacing.xs });
  return { icon, nameLab, features, root: column({ flex: 1, gap: 6, align: "center" }, icon, nameLab, features) };
}

export const rebirthPrePopSkin = skin("RebirthPrePop", () => {
  const [current, next] = [stagePart(), stagePart()];
  // The row is as high as an icon and its parent aligns at the start, so the arrow stays beside
  // the icons however long the feature lists grow.
  const nextArrow = row({ height: ICON }, arrowRight());
  // Stands in for the arrow and the next column when no stage follows, with the same flex share as
  // that column.
  const maxLab = caption("turnup_last_stage", { flex: 1, alignSelf: "center", textAlign: "center" });
  const curGodBtn = smallButton();
  const nextGodBtn = smallButton();
  const maxGodLab = caption("turnup_god_max", ONE_LINE);
  const allGodBtn = linkButton("turnup_god_all");
  const godGroup = row({ gap: spacing.md, justify: "center" }, curGodBtn, nextGodBtn, maxGodLab, allGodBtn);
  const godLockLab = caption({ textAlign: "center" });
  const rewardLab = bodyText({ textAlign: "center" });
  const rewards = rewardStrip({ size: 60 });
  // This button, the locked hint and the taken stamp share one group of fixed height, so changing
  // between them does not move the rows below.
  const getBtn = primaryButton("email8", CENTER);
  const lockedLab = hint("turnup_not_reached", CENTER);
  const takenImg = stamp("turnup_taken", "jade", CENTER);
  const vipBtn = linkButton("vippre1");
  const vipRow = row({ gap: spacing.sm, justify: "center" }, hint("turnup089"), vipBtn);
  const frameGroup = popGroup(
    "turnup086",
    insetPanel(row({ gap: spacing.md, align: "start" }, current.root, nextArrow, next.root, maxLab)),
    sectionHeading("turnup_god"),
    godGroup,
    godLockLab,
    goldPanel(rewardLab, rewards, group({ height: 56 }, getBtn, lockedLab, takenImg)),
    vipRow,
  );
  // The parts of both columns are flattened into one record. Only the next column also hands out
  // its root, since it alone is hidden as a whole.
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      curIcon: current.icon,
      curNameLab: current.nameLab,
      curList: current.features,
      nextArrow,
      nextGroup: next.root,
      nextIcon: next.icon,
      nextNameLab: next.nameLab,
      nextList: next.features,
      maxLab,
      curGodBtn,
      nextGodBtn,
      allGodBtn,
      godGroup,
      maxGodLab,
      godLockLab,
      rewardLab,
      rewards,
      getBtn,
      lockedLab,
      takenImg,
      vipBtn,
      vipRow,
    },
  };
});
