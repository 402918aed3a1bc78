/*
 * Draws one day of the preview as a plate with a picture and a label, with a highlight bound to
 * the selected state. Its data is just the number of the day, and both parts are written anew from
 * it whenever it changes, so nothing of an earlier day remains.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { column, type PartsOf, skin } from "@/engine";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, highlightPlate, ONE_LINE, rowPlate } from "@/widgets/theme";
import { dayPicture } from "../combinedArt";

const CELL = { width: 68, height: 82, padding: 4, justify: "center" } as const;

const daySkin = skin("CombFPrePageItem", () => {
  const dayImg = iconView({ width: 48, height: 48 });
  const dayLab = caption(ONE_LINE);
  const plate = rowPlate(CELL, column({ align: "center", gap: 2 }, dayImg, dayLab));
  // The highlight is listed under `selected`, so the class has no code of its own to switch it.
  return { root: plate, parts: { dayImg, dayLab }, states: { selected: [highlightPlate(plate)] } };
});

/** A day of the combined activity, with what it is about. */
export class CombFPrePageItem extends BaseItemRenderer<number, PartsOf<typeof daySkin>> {
  constructor() {
    super(daySkin);
    actAsButton(this);
  }

  protected override initData(): void {
    // The item's index goes along, so the effect can tell the items of the row apart. With
    // `tweenPlay` off the item simply appears.
    if (App.gamesetting.tweenPlay) TweenPlugin.showRewardTween(this, this.itemIndex);
  }

  protected override dataChanged(day: number): void {
    const { dayImg, dayLab } = this.parts;
    dayImg.source = dayPicture(day);
    dayLab.text = Language.getString("red_envelopes14", StringUtil.getNumString(day));
  }
}
