/*
 * Builds the layout of a pack row: a title line with a divider, and below it a horizontal reward
 * list in a scroller beside one action area. Two buttons and two stamps share that area, so the
 * row's code chooses between them by setting `visible` on the parts returned here.
 */
import { CENTER, column, group, list, type PartsOf, row, scroller, skin } from "@/engine";
import { GoodsItemRenderer2 } from "@/widgets/items/GoodsItemRenderer";
import { COMPACT_ITEM_SIZE } from "@/widgets/items/goodsCells.skin";
import { priceButton } from "../buttons/SimpleEffectBtn3";
import { caption, colors, divider, heading, ONE_LINE, panel, secondaryButton, spacing, stamp } from "../theme";

/** Leaves room for five rewards in a row across the screen. */
const ACTION = { width: 124, height: 46 } as const;

export const packRowSkin = skin("BasePackOrShopItem", () => {
  const titleLab = heading({ ...ONE_LINE, textAlign: "left", flex: 1 });
  const vipLab = caption({ wordWrap: false, textColor: colors.textGold });
  const limitLab = caption({ wordWrap: false });
  const titleBg = column({ gap: 6 }, row({ gap: spacing.sm }, titleLab, vipLab, limitLab), divider());
  const rewardGroup = list({ renderer: GoodsItemRenderer2, horizontal: true, gap: spacing.xs });
  const rewardScroller = scroller({ flex: 1, height: COMPACT_ITEM_SIZE }, rewardGroup);
  // The group around the buttons has their own 124 by 46, so swapping one for another leaves the
  // scroller its width.
  const buyBtn = priceButton({ ...ACTION, effVisible: false });
  const goBtn = secondaryButton("pack_go", { ...ACTION, visible: false });
  // `showDone` shows at most one of the two stamps, and leaves the buttons as they are.
  const hasBuyImg = stamp("pack_bought", "jade", { ...CENTER, visible: false });
  const hasTakenImg = stamp("claim_taken", "jade", { ...CENTER, visible: false });
  const contentGroup = panel(
    titleBg,
    row({ gap: spacing.sm }, rewardScroller, group(ACTION, buyBtn, goBtn, hasBuyImg, hasTakenImg)),
  );
  return {
    root: group(contentGroup.set({ percentWidth: 100 })),
    parts: {
      contentGroup,
      titleBg,
      titleLab,
      vipLab,
      limitLab,
      rewardScroller,
      rewardGroup,
      buyBtn,
      goBtn,
      hasBuyImg,
      hasTakenImg,
    },
  };
});

export type PackRowParts = PartsOf<typeof packRowSkin>;
