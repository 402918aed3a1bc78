/*
 * Lays out the pop-up for swallowing a pill: the pill with its name and counts on top, a panel
 * with the attributes gained, a panel about room, and the button in the footer. It holds no data;
 * the pop-up's class writes to the parts that are returned here.
 */
import { column, list, type PartsOf, row, scroller, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { bodyText, caption, footer, heading, insetPanel, primaryButton, spacing, textSizes } from "@/widgets/theme";
import { BaseSwallowTipsItem } from "../parts/growthRows";

export const swallowTipsSkin = skin("BaseSwallowTipsPop", () => {
  const itemView = goodsItem();
  const nameLab = qualityLabel({ size: textSizes.heading });
  const [haveLab, hasLab] = [caption(), caption()];
  const currAttrLab = bodyText();
  const itemGroup = list({ renderer: BaseSwallowTipsItem, gap: 6 });
  const tierScroller = scroller({ maxHeight: 180 }, itemGroup);
  // Exposed as a part so that a subclass can add rows below the tiers, as PillPoolPop does with a
  // label and a list of cards.
  const roomGroup = column({ gap: spacing.sm }, tierScroller);
  const onekeyBtn = primaryButton("pinion31");
  const frameGroup = popGroup(
    "advance_pills",
    row({ gap: 16 }, itemView, column({ flex: 1, gap: spacing.xs }, nameLab, haveLab, hasLab)),
    insetPanel(heading("pinion30"), currAttrLab),
    insetPanel(heading("advance_pill_room"), roomGroup),
    footer(onekeyBtn),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      itemView,
      nameLab,
      haveLab,
      hasLab,
      currAttrLab,
      roomGroup,
      tierScroller,
      itemGroup,
      onekeyBtn,
    },
  };
});

export type SwallowTipsParts = PartsOf<typeof swallowTipsSkin>;
