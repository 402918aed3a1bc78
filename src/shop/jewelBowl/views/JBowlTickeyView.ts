import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { column, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { caption, footer, insetPanel, page, smallPrimaryButton, spacing } from "@/widgets/theme";
import { JBOWL_BANNER } from "../bowlArt";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { JBowlGoods, JBowlOp } from "../protocol";
import { PRIZE_CHANCES, TICKET_COUNTS } from "../rules";
import { JBowlTickeyItem } from "./JBowlTickeyItem";
import { JBowlTickeyNumItem } from "./JBowlTickeyNumItem";

const ticketSkin = skin("JBowlTickeyView", () => {
  const luckyBtn = smallPrimaryButton("jewelbowl16");
  const grades = list({ renderer: JBowlTickeyItem, gap: spacing.xs });
  const numbersLab = caption({ flex: 1 });
  const numberList = tileList({ columns: 6, gap: 6, renderer: JBowlTickeyNumItem });
  const recordsLab = caption();
  const buttons = TICKET_COUNTS.map(() => priceButton({ width: 170 }));
  return {
    root: page(
      bannerView({ alignSelf: "center", type: JBOWL_BANNER.tickets }),
      grades,
      row({ gap: spacing.sm }, numbersLab, luckyBtn),
      numberList,
      insetPanel({ flex: 1 }, scroller({ flex: 1 }, column(recordsLab))),
      footer(row({ gap: spacing.lg }, ...buttons)),
    ),
    parts: { luckyBtn, grades, numbersLab, numberList, recordsLab, buttons },
  };
});

/** Opens tickets. Each holds a prize, and a number that may win at midnight. */
export class JBowlTickeyView extends BaseUI<PartsOf<typeof ticketSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("JBowlTickeyView", ticketSkin);
  }

  protected override initData(): void {
    const { luckyBtn, grades, buttons } = this.parts;
    grades.items = sequence(PRIZE_CHANCES.length, 1);
    this.onTap(luckyBtn, () => void App.ui.showPopup("JBowlLuckyPop"));
    for (const [index, count] of TICKET_COUNTS.entries()) {
      const button = buttons[index];
      if (!button) continue;
      button.price = { tid: JBowlGoods.ticket, count };
      this.onTap(button, () => this.openTickets(count));
      bindRedPoint(button, () => App.goods.getCountByTId(JBowlGoods.ticket) >= count, HELD_COUNT_EVENTS);
    }
    this.refreshOn([GEvent.JBOWL_TICKEYINFO, GEvent.JBOWL_CLOSE_INFO], this.updateView);
    this.updateView();
  }

  private openTickets(count: number): void {
    const missing = count - App.goods.getCountByTId(JBowlGoods.ticket);
    if (missing > 0) OutputAlert.show(JBowlGoods.ticket, missing);
    else if (this.guard.accept()) JewelBowlMsgProxy.sendTickey(JBowlOp.Open, count);
  }

  /** What the player's tickets hold shows only once their suspense is over. */
  private updateView(): void {
    const { numbersLab, numberList, recordsLab, buttons } = this.parts;
    const { jewelbowl } = App;
    for (const button of buttons) button.enabled = !jewelbowl.isTicking;
    if (jewelbowl.isTicking) return;
    const { numbers } = jewelbowl.ticketInfo;
    numbersLab.text = Language.getString(numbers.length > 0 ? "jewelbowl_numbers" : "jewelbowl_no_numbers");
    numberList.items = numbers;
    recordsLab.richText = jewelbowl.getJBowlRecordList().join("<br>");
  }
}
