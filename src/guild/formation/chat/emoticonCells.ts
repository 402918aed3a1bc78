/*
 * Draws an emoticon, given by its number, in a square cell of one of three sizes. The cells share
 * their drawing and differ in skin; the largest also answers taps, by adding its number to the
 * line in `App.sectwarchat`.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { EMOTICONS } from "@/social/chat/emoticonCodes";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";

const MARGIN = 4;

/**
 * `side` is the whole cell, and the icon is centred in it: a side of 68 leaves an icon of 64, with
 * 2 free all round.
 */
const cellSkin = (name: string, side: number) =>
  skin(name, () => {
    const iconImg = iconView({ ...CENTER, width: side - MARGIN, height: side - MARGIN });
    return { root: group({ width: side, height: side, touchThrough: false }, iconImg), parts: { iconImg } };
  });

const bigSkin = cellSkin("SectWarEmoticonBItem", 68);
const smallSkin = cellSkin("SectWarEmoticonSItem", 34);
const smallestSkin = cellSkin("SectWarEmoticonSSItem", 26);

/** An emoticon of the line that is being written. */
export class SectWarEmoticonSItem extends BaseItemRenderer<number, PartsOf<typeof smallSkin>> {
  /**
   * The subclasses hand in their own size. The skins come from one factory, so their parts have
   * the same type.
   */
  constructor(cell = smallSkin) {
    super(cell);
  }

  protected override dataChanged(emoticon: number): void {
    const row = UpgradeTempCate.getTempByParams(EMOTICONS, emoticon, 1);
    // A number without a row leaves the icon unchanged.
    if (row) this.parts.iconImg.icon = IconManager.getEmotionIcon(row.sonType);
  }
}

/** An emoticon of a line that was said. */
export class SectWarEmoticonSSItem extends SectWarEmoticonSItem {
  constructor() {
    super(smallestSkin);
  }
}

/** An emoticon to choose. */
export class SectWarEmoticonBItem extends SectWarEmoticonSItem {
  constructor() {
    super(bigSkin);
  }

  protected override initEvent(): void {
    this.onTap(this, () => {
      // `pick` answers false when the line is full, and then the tip shows. A cell without data,
      // or with 0, does nothing.
      if (this.data && !App.sectwarchat.pick(this.data)) showTip("familywar33");
    });
  }
}
