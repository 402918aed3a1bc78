/*
 * Draws one calendar day and answers its tap. The cell's data is the day's number, and its look
 * follows from comparing that with the days signed in the cycle.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import type { PartsOf } from "@/engine";
import { TipsManager } from "@/widgets/items/TipsManager";
import { slideIn } from "@/widgets/lists/slideIn";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { colors } from "@/widgets/theme";
import { SIGN_TODAY } from "../protocol";
import { RewardHallMsgProxy } from "../RewardHallMsgProxy";
import { CYCLE_DAYS, dayPreviewKey } from "../rules";
import { signItemSkin } from "./SignItem.skin";

const ENTRANCE = { cells: CYCLE_DAYS, drop: 60 };

/** One day of the cycle. A tap on today's signs in; on any other it shows the goods. */
export class SignItem extends BaseItemRenderer<number, PartsOf<typeof signItemSkin>> {
  constructor() {
    super(signItemSkin);
  }

  /**
   * Only the day after the last signed one can be due, and only until today is signed. With 4 days
   * signed, day 5 is due.
   */
  private get isDue(): boolean {
    return !App.fawel.todaySign && this.data === App.fawel.signCount + 1;
  }

  protected override initEvent(): void {
    // Asked at the tap, so the same cell signs in while it is due and shows its goods afterwards.
    this.onTap(this, () => {
      if (this.isDue) RewardHallMsgProxy.sendDaySign(SIGN_TODAY);
      else TipsManager.instance.show(this.parts.item.data);
    });
    // The calendar does not redraw its cells after a sign-in, so each one listens for itself.
    this.refreshOn([GEvent.DAY_SIGN_UPDATE]);
  }

  protected override dataChanged(day: number): void {
    const { item, signedMark, todayDot, dayLab } = this.parts;
    const [goods] = previewGoods(dayPreviewKey(day));
    // Days signed are counted, not dated: a count of 4 ticks days 1 to 4 even if the player
    // skipped a date.
    const signed = day <= App.fawel.signCount;
    item.set({ data: goods && GoodsInfo.of(goods), gray: signed });
    signedMark.visible = signed;
    todayDot.visible = this.isDue;
    dayLab.set({ text: Language.getString("sign_day", day), textColor: this.isDue ? colors.gain : colors.textSoft });
    slideIn(this, this.itemIndex, ENTRANCE);
  }
}
