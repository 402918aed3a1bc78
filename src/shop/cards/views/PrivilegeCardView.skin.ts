/*
 * Lays out the page of the privilege cards in three layers from top to bottom: the row to choose
 * from, a stage with the figure, and a gold panel with rewards, tip and button. It holds no card
 * state. The view fills the returned `parts` by name and decides what is visible, so a renamed
 * part has to be renamed there too.
 */
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { CENTER, column, group, image, list, row, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { nameGroup } from "@/widgets/names/nameGroups";
import {
  caption,
  glassPanel,
  goldPanel,
  heading,
  ONE_LINE,
  page,
  sectionHeading,
  spacing,
  stamp,
} from "@/widgets/theme";
import { PrivilegeTopItem } from "./PrivilegeTopItem";

const FIGURE_TOP = 6;

export const privilegeCardSkin = skin("PrivilegeCardView", () => {
  const topList = list({
    renderer: PrivilegeTopItem,
    horizontal: true,
    requireSelection: true,
    gap: spacing.sm,
    alignSelf: "center",
  });
  const figure = cardFigure({ horizontalCenter: 0, bottom: FIGURE_TOP });
  const namePlate = nameGroup({ right: 18, top: 24 });
  const popTxt = caption({ maxWidth: 150 });
  const popGroup = glassPanel({ left: 0, top: 4 }, popTxt);
  const stage = group({ flex: 1 }, figure, namePlate, popGroup);

  const titleTxt = heading(ONE_LINE);
  const detailImg = image({ alignSelf: "center" });
  const rewardGroup = rewardStrip();
  const tipTxt = caption({ ...ONE_LINE, maxWidth: 440 });
  // Hidden from the start, since it has an end to count to only during the free days of card 1.
  const timeTxt = countdown("pc_free_left", { ...ONE_LINE, visible: false });
  const buyBtn = priceButton(CENTER);
  const getImg = stamp("claim_taken", "jade", CENTER);
  // The button and the stamp share one box of 220 by 58, because the view never shows both: the
  // stamp belongs to the step `Done`, which hides the button. The minimum height of 22 keeps the
  // panel from shrinking when the tip is empty.
  const bottom = goldPanel(
    { gap: spacing.sm },
    sectionHeading(titleTxt),
    detailImg,
    rewardGroup,
    column({ gap: 2, minHeight: 22 }, tipTxt, timeTxt),
    row({ justify: "center" }, group({ width: 220, height: 58 }, buyBtn, getImg)),
  );
  return {
    root: page({ gap: spacing.sm }, topList, stage, bottom),
    parts: {
      topList,
      figure,
      namePlate,
      popGroup,
      popTxt,
      titleTxt,
      detailImg,
      rewardGroup,
      tipTxt,
      timeTxt,
      buyBtn,
      getImg,
    },
  };
});
