/*
 * Draws one emoticon in a small or a big cell, dimmed and with a lock while the player cannot send
 * it. New data passes through `dataChanged`; the rise is a separate step, which EmoticonPanel
 * starts for the cells it shows and which a big cell also starts by itself, once.
 */
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { IconManager } from "@/core/resources/IconManager";
import { CENTER, Ease, group, type PartsOf, skin, Tween } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { lock } from "@/widgets/theme";
import { canSendEmoticon } from "../emoticons";

const MARGIN = 6;
const LOCKED_ALPHA = 0.45;
const RISE = { height: 100, ms: 200 };
/** The first cells of a collected set come two at a time. */
const PAIRS = { cells: 6, together: 2, staggerMs: 100 };

/**
 * Both sizes give the same parts, which lets the big cell run on the code typed for the small one.
 */
const cellSkin = (name: string, side: number) =>
  skin(name, () => {
    const picture = { width: side - MARGIN, height: side - MARGIN };
    const icon = iconView({ ...CENTER, ...picture });
    const lockImg = lock({ right: 4, bottom: 4, width: 22, height: 22 });
    const mainGroup = group({ width: side, height: side }, icon, lockImg);
    // The rise moves `mainGroup` inside this root, so the place of the cell in its grid stays
    // fixed.
    const root = group({ width: side, height: side, touchThrough: false }, mainGroup);
    return { root, parts: { icon, lockImg, mainGroup } };
  });

const smallSkin = cellSkin("EmoticonItemView", 78);
const bigSkin = cellSkin("BigEmotionItemView", 118);

/** An emoticon to send, or to unlock. */
export class EmoticonItemView extends BaseItemRenderer<UpgradeTemp, PartsOf<typeof smallSkin>> {
  constructor(cell = smallSkin) {
    super(cell);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    const { icon, lockImg } = this.parts;
    const isOwned = canSendEmoticon(row);
    // The dimming sits on the icon and the fade of the rise on `mainGroup`, so a rise that ends at
    // alpha 1 leaves a locked icon dim.
    icon.set({ icon: IconManager.getEmotionIcon(row.sonType), alpha: isOwned ? 1 : LOCKED_ALPHA });
    lockImg.visible = !isOwned;
  }

  /** The cell rises into place. */
  playTween(delay = 0): void {
    const { mainGroup } = this.parts;
    // An earlier rise still running would go on writing `shiftY` and `alpha` over the new start.
    Tween.removeTweens(mainGroup);
    Tween.get(mainGroup.set({ shiftY: RISE.height, alpha: 0 }))
      .wait(delay)
      .to({ shiftY: 0, alpha: 1 }, RISE.ms, Ease.quadOut);
  }
}

/** A cell of the collected sets. */
export class BigEmotionItemView extends EmoticonItemView {
  private hasRisen = false;

  constructor() {
    super(bigSkin);
  }

  protected override dataChanged(row: UpgradeTemp): void {
    super.dataChanged(row);
    // Without `hasRisen`, each redraw of the cell would play the rise again.
    if (this.hasRisen || this.itemIndex >= PAIRS.cells || !App.gamesetting.tweenPlay) return;
    this.hasRisen = true;
    // Cells 0 and 1 start at once, 2 and 3 after 100 ms, 4 and 5 after 200 ms.
    this.playTween(PAIRS.staggerMs * Math.floor(this.itemIndex / PAIRS.together));
  }
}
