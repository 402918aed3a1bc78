/*
 * A list row for one prize grade, with its picture, name and goods. The item is the bare grade
 * number, and dataChanged looks up all the rest from it. The first few rows also play an entry
 * tween when the game settings allow it.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { type PartsOf, skin } from "@/engine";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { iconView } from "@/widgets/items/BaseIconView";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, ONE_LINE, rowPlate, spacing } from "@/widgets/theme";
import { gradePicture } from "../bowlArt";
import { prizeGoods } from "../rules";

/** Only these rows rise into place. */
const RISING = 3;

const itemSkin = skin("JBowlTickeyItem", () => {
  const rewardIcon = iconView({ width: 40, height: 40 });
  // The fixed width lets the reward strips of all rows begin at the same place, however long the
  // name.
  const nameLab = bodyText({ ...ONE_LINE, bold: true, width: 80 });
  const rewardList = rewardStrip({ size: 44, justify: "start", flex: 1 });
  const root = rowPlate({ gap: spacing.md, padding: [spacing.xs, spacing.md] }, rewardIcon, nameLab, rewardList);
  return { root, parts: { rewardIcon, nameLab, rewardList } };
});

/** What a prize grade of the tickets gives. */
export class JBowlTickeyItem extends BaseItemRenderer<number, PartsOf<typeof itemSkin>> {
  constructor() {
    super(itemSkin);
  }

  protected override dataChanged(grade: number): void {
    const { rewardIcon, nameLab, rewardList } = this.parts;
    rewardIcon.source = gradePicture(grade);
    nameLab.text = Language.getString(`jewelbowl_grade_${grade}`);
    rewardList.goods = prizeGoods(grade);
    // Indexes 0 to 2 rise. This hangs on the data and not on the first showing, so a row given new
    // data plays it again.
    if (this.itemIndex < RISING && App.gamesetting.tweenPlay) TweenPlugin.showListItemTween(this, this.itemIndex);
  }
}
