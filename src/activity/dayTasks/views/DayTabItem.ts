/*
 * Draws one tab in a row of activity days: a heading with the day, a line below it for progress,
 * and a red dot. The owner of the list works out a plain record for the day, and dataChanged turns
 * that record into texts, a colour and the dot's visibility. Nothing is counted here, so a change
 * of progress shows once new data arrives.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { column, type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, colors, heading, highlightPlate, ONE_LINE, redDot, rowPlate } from "@/widgets/theme";

export interface DayTab {
  day: number;
  done: number;
  total: number;
  hasBegun: boolean;
  hasReward: boolean;
}

const tabSkin = skin("DayTabItem", () => {
  const dayTxt = heading(ONE_LINE);
  const proLab = caption(ONE_LINE);
  const redPoint = redDot();
  const plate = rowPlate(
    { padding: [8, 4], width: 80, justify: "center" },
    column({ align: "center" }, dayTxt, proLab),
  );
  plate.addChild(redPoint);
  return { root: plate, parts: { dayTxt, proLab, redPoint }, states: { selected: [highlightPlate(plate)] } };
});

/** A day of an activity: how many of its tasks are done, and whether one waits. */
export class DayTabItem extends BaseItemRenderer<DayTab, PartsOf<typeof tabSkin>> {
  constructor() {
    super(tabSkin);
  }

  protected override initData(): void {
    // The item's index goes to the tween along with the item, and a game setting can turn the
    // effect off.
    if (App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, this.itemIndex);
  }

  protected override dataChanged({ day, done, total, hasBegun, hasReward }: DayTab): void {
    const { dayTxt, proLab, redPoint } = this.parts;
    dayTxt.text = Language.getString("red_envelopes14", day);
    proLab.text = hasBegun ? Language.getString("public022", done, total) : Language.getString("dd_2");
    // The order of the tests matters: a day still to come stays gold even with 0 of 0 tasks, which
    // would otherwise pass as complete. Once begun, 3 of 5 is soft and 5 of 5 takes the gain
    // colour.
    proLab.textColor = !hasBegun ? colors.textGold : done >= total ? colors.gain : colors.textSoft;
    redPoint.visible = hasReward;
  }
}
