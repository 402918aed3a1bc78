/*
 * Shows a titled paragraph of a goods tip with an optional icon and reward tiles. `dataChanged`
 * sets all the parts on every call, also those that the row leaves out, so a reused renderer keeps
 * nothing from its previous row.
 */
import { App } from "@/core/App";
import type { Param } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors } from "@/widgets/theme";
import { attributeRowSkin } from "./rows.skin";

export interface DescriptionRow {
  title: string;
  /** Rich text. */
  content: string;
  /** An emotion icon. */
  img?: number;
  color?: number;
  /** A preview key, whose goods show under the text. */
  reward?: Param;
}

/** One titled paragraph of a goods tip. */
export class GoodsAttributeRenderer extends BaseItemRenderer<DescriptionRow, PartsOf<typeof attributeRowSkin>> {
  constructor() {
    super(attributeRowSkin);
  }

  protected override dataChanged({ title, content, img, color = colors.text, reward }: DescriptionRow): void {
    const { titleTxt, contentTxt, emotionIcon, rewardGroup } = this.parts;
    // No key gives an empty list, which also hides the group below.
    const goods = reward ? App.goods.getGoodsListByPreId(reward) : [];
    titleTxt.text = title;
    contentTxt.set({ richText: content, textColor: color, visible: content !== "" });
    // An `img` of 0 counts as no icon, just like a missing one.
    emotionIcon.set({ icon: img ? IconManager.getEmotionIcon(img) : undefined, visible: Boolean(img) });
    rewardGroup.set({ items: goods, visible: goods.length > 0 });
  }
}
