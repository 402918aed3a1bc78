/*
 * Shows a title over at most two rewards, and hides itself when there are none.
 */
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Component, type PartsOf, row, skin } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { caption, colors, glassPanel, ONE_LINE, spacing } from "@/widgets/theme";

const worldBossRewardSkin = skin("WorldBossRewardView", () => {
  const titleTxt = caption({ ...ONE_LINE, textAlign: "center", textColor: colors.textGold });
  // Both item views are made once and reused, so a new list changes their data and not the
  // children.
  const itemViews = [goodsItem({ size: 52 }), goodsItem({ size: 52 })];
  const items = row({ gap: spacing.sm, justify: "center" }, ...itemViews);
  return {
    root: glassPanel({ padding: spacing.sm, gap: spacing.xs }, titleTxt, items),
    parts: { titleTxt, itemViews },
  };
});

/** The first two rewards of a boss ahead. Without any it is hidden. */
export class WorldBossRewardView extends Component<PartsOf<typeof worldBossRewardSkin>> {
  constructor() {
    super(worldBossRewardSkin);
  }

  set title(text: string) {
    this.parts.titleTxt.text = text;
  }

  /**
   * The default covers a call without a list, which hides the whole view like an empty one does.
   */
  setGoodsInfo(list: readonly GoodsInfo[] = []): void {
    this.visible = list.length > 0;
    for (const [index, view] of this.parts.itemViews.entries()) {
      // With one reward the second view is hidden and its data becomes undefined. From the third
      // reward on, the list is ignored.
      view.set({ visible: index < list.length, data: list[index] });
    }
  }
}
