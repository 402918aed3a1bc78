/*
 * Opens tickets one or ten at a time, and shows the prize grades, the player's numbers and the
 * records. A tap passes an offer priced in tickets to payDraw, whose callback sends the request;
 * the page redraws at the bowl's events. While App.jewelbowl.isTicking holds, the buttons are
 * disabled and the numbers and records keep their former state, so the outcome is not given away
 * early. A change in the goods held refreshes the buttons alone.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { payDraw } from "@/draw/shared/payDraw";
import type { DrawOffer } from "@/draw/shared/prices";
import { CostKind } from "@/draw/shared/protocol";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, list, type PartsOf, row, scroller, skin, tileList } from "@/engine";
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
  // The buttons stand in the order of TICKET_COUNTS, and later code pairs a button with its count
  // by index alone. The largest count, 10, gets the main look.
  const buttons = TICKET_COUNTS.map((count) =>
    drawButton(`jewelbowl_open_${count}`, { main: count === Math.max(...TICKET_COUNTS), dot: true }),
  );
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
    // The items are the grades themselves, counted from 1, one for each entry in PRIZE_CHANCES.
    grades.items = sequence(PRIZE_CHANCES.length, 1);
    this.onTap(luckyBtn, () => void App.ui.showPopup("JBowlLuckyPop"));
    for (const [index, count] of TICKET_COUNTS.entries()) {
      const button = buttons[index];
      if (button) this.onTap(button.parts.drawBtn, () => this.openTickets(count));
    }
    this.refreshOn(HELD_COUNT_EVENTS, this.updateButtons);
    this.refreshOn([GEvent.JBOWL_TICKEYINFO, GEvent.JBOWL_CLOSE_INFO], this.updateView);
    this.updateView();
  }

  /**
   * The guard is asked inside the callback, so an attempt that payDraw does not carry through
   * leaves it unused.
   */
  private openTickets(count: number): void {
    payDraw(this.offerOf(count), undefined, () => {
      if (this.guard.accept()) JewelBowlMsgProxy.sendTickey(JBowlOp.Open, count);
    });
  }

  /**
   * Each draw costs one ticket, so count is both the number of draws and the price. With 7 tickets
   * held, the offer for 1 is affordable and the one for 10 is not.
   */
  private offerOf(count: number): DrawOffer {
    const affordable = App.goods.getCountByTId(JBowlGoods.ticket) >= count;
    return { draws: count, kind: CostKind.First, cost: { id: JBowlGoods.ticket, count }, affordable };
  }

  private updateButtons(): void {
    for (const [index, count] of TICKET_COUNTS.entries()) {
      const button = this.parts.buttons[index];
      if (!button) continue;
      // The offer is built anew each time, because whether it is affordable depends on the tickets
      // held at this moment.
      button.offer = this.offerOf(count);
      button.parts.drawBtn.enabled = !App.jewelbowl.isTicking;
    }
  }

  /** What the player's tickets hold shows only once their suspense is over. */
  private updateView(): void {
    const { numbersLab, numberList, recordsLab } = this.parts;
    const { jewelbowl } = App;
    // Has to come before the return below: the buttons must be disabled during the suspense, which
    // is just when the rest is skipped.
    this.updateButtons();
    // Nothing here waits for the suspense to end. The numbers and records catch up at the next of
    // the two bowl events that finds isTicking false.
    if (jewelbowl.isTicking) return;
    const { numbers } = jewelbowl.ticketInfo;
    numbersLab.text = Language.getString(numbers.length > 0 ? "jewelbowl_numbers" : "jewelbowl_no_numbers");
    numberList.set({ items: numbers, visible: numbers.length > 0 });
    recordsLab.richText = jewelbowl.getJBowlRecordList().join("<br>");
  }
}
