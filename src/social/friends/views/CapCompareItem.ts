/*
 * Draws one row of the power comparison, with a title between two mirrored bars. New data sets the
 * texts at once, while the bars wait until the row has faded in, or are filled straight away when
 * animations are off. Both paths end in the same method, which works out the shares from the row's
 * current data.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, Ease, type PartsOf, row, skin, Tween } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, ONE_LINE, progressBar, progressBarSkin, spacing, valueText } from "@/widgets/theme";
import { type Bar, comparedBars } from "../comparison";

export interface PowerPair {
  /** The part of the game that gives it. */
  key: string;
  left: number;
  right: number;
}

const PRO_DURATION = 500;
const TWEEN_DELAY = 100;
/**
 * Each row starts 45 ms after the one above it: row 0 waits 300 ms, row 2 waits 390.
 */
const ENTRANCE = { waitMs: 300, staggerMs: 45, scale: 1.1 };
const BAR = { width: 146, height: 14 };

const leadingSkin = progressBarSkin("gold", false);
const trailingSkin = progressBarSkin("blue", false);

const capCompareSkin = skin("CapCompareItem", () => {
  const titleTxt = caption({ ...ONE_LINE, width: 84, alignSelf: "center" });
  const side = (mirrored: boolean) => {
    const txt = valueText({ ...ONE_LINE, width: BAR.width });
    // The negative scale flips the left bar, so the two sides mirror each other around the title.
    const bar = progressBar({ ...BAR, labelled: false, slideDuration: PRO_DURATION, scaleX: mirrored ? -1 : 1 });
    return { txt, bar, group: column({ gap: 2 }, txt, bar) };
  };
  const [left, right] = [side(true), side(false)];
  const mainGroup = row({ gap: spacing.sm, justify: "center" }, left.group, titleTxt, right.group);
  return {
    root: mainGroup,
    parts: { mainGroup, titleTxt, leftTxt: left.txt, leftBar: left.bar, rightTxt: right.txt, rightBar: right.bar },
  };
});

/** One part of the power of two players, side by side. */
export class CapCompareItem extends BaseItemRenderer<PowerPair, PartsOf<typeof capCompareSkin>> {
  constructor() {
    super(capCompareSkin);
  }

  protected override dataChanged({ key, left, right }: PowerPair): void {
    const { mainGroup, titleTxt, leftTxt, rightTxt } = this.parts;
    titleTxt.text = Language.getString(`friend26_${key}`);
    leftTxt.text = StringUtil.formatNumber_4(left);
    rightTxt.text = StringUtil.formatNumber_4(right);
    // A row can get new data in mid-entrance. Without this the old tween would go on changing the
    // group beside the new one.
    Tween.removeTweens(mainGroup);
    if (!App.gamesetting.tweenPlay) {
      this.showBars();
      return;
    }
    Tween.get(mainGroup.set({ alpha: 0, zoom: ENTRANCE.scale }))
      .wait(ENTRANCE.waitMs + ENTRANCE.staggerMs * this.itemIndex)
      .to({ alpha: 1, zoom: 1 }, TWEEN_DELAY, Ease.cubicOut)
      .call(this.showBars, this);
  }

  protected override removeEvent(): void {
    // Stops a waiting entrance, so that it does not call showBars() on a row that has been taken
    // down.
    Tween.removeTweens(this.parts.mainGroup);
  }

  private showBars(): void {
    // The call may come from the end of a tween, when the row may no longer hold data.
    if (!this.data) return;
    const [left, right] = comparedBars(this.data.left, this.data.right);
    const { leftBar, rightBar } = this.parts;
    const show = (bar: typeof leftBar, { value, leads }: Bar) => {
      // The skin follows the comparison and not the value, so of two equal, full bars just the
      // left is gold.
      bar.skin = leads ? leadingSkin : trailingSkin;
      bar.value = value;
    };
    show(leftBar, left);
    show(rightBar, right);
  }
}
