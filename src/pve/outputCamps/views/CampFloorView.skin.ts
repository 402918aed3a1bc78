/*
 * Lays out the floor screen: the foe in the middle with the treasure and output panels over it,
 * then the prize, the attempts left and the entry button below.
 */
import { column, FILL, group, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { percentBar } from "@/widgets/progress/BaseProgressBar";
import { caption, colors, glassPanel, linkButton, ONE_LINE, spacing, title } from "@/widgets/theme";
import { campFoot } from "../../modes/floors/campFoot";
import { foeStage } from "../../modes/floors/FoeStage";

export const campFloorSkin = skin("CampFloorView", () => {
  // Comes first in its group, so the title and both panels lie over it.
  const stage = foeStage(FILL);
  const chapterLab = title({ horizontalCenter: 0, top: 0, wordWrap: false });
  const showcaseItem = goodsItem();
  const proBar = percentBar({ width: 96, height: 14 });
  const proLab = caption(ONE_LINE);
  const showcaseGroup = glassPanel(
    { right: 0, top: 0, width: 132, padding: spacing.sm, align: "center" },
    caption("output_camp_treasure", ONE_LINE),
    showcaseItem,
    proBar,
    proLab,
  );
  const outputList = rewardStrip({ size: 34 });
  const outputGroup = glassPanel(
    { left: 0, top: 0, width: 136, padding: spacing.sm, align: "center" },
    caption("timeplay20", ONE_LINE),
    outputList,
  );

  // `goBtn`, `capView`, `goodsList` and `doneImg`, which the view uses, are not made here but come
  // with these `parts`.
  const { prize, entry, parts } = campFoot("challenge55");
  // Added to the foot's own group, so it stands beside the power shown there.
  const growBtn = parts.capGroup.addChild(linkButton("challenge_grow"));
  const countTxt = caption(ONE_LINE);
  const timeTxt = countdown("output_camp_again", { textColor: colors.warning });
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    group({ flex: 1, alignSelf: "stretch" }, stage, chapterLab, showcaseGroup, outputGroup),
    prize,
    row({ justify: "center", gap: spacing.sm }, countTxt, timeTxt),
    entry,
  );
  // The foot's parts are spread first, so a name listed after them would win over one of theirs.
  return {
    root,
    parts: {
      ...parts,
      prize,
      stage,
      chapterLab,
      showcaseItem,
      proBar,
      proLab,
      outputGroup,
      outputList,
      growBtn,
      countTxt,
      timeTxt,
    },
  };
});
