/*
 * Lets the player deposit one of a few fixed amounts, take the interest and withdraw. The buttons
 * are tied to the configured amounts once, in initData; after that updateView redraws the page
 * from ticketInfo and the server clock at each JBOWL_TICKEYINFO. The countdown dispatches that
 * same event when it ends, so the page turns from waiting to due with no message from the server.
 * Choosing an amount and withdrawing exclude each other: the first shows only at a deposit of 0,
 * the second only above it.
 */
import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { Currency } from "@/core/goods/currencies";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, type PartsOf, row, skin } from "@/engine";
import { priceButton } from "@/widgets/buttons/SimpleEffectBtn3";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { howTo } from "@/widgets/kit/howTo";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import {
  bodyText,
  footer,
  goldPanel,
  page,
  primaryButton,
  quietButton,
  sectionHeading,
  spacing,
} from "@/widgets/theme";
import { JBOWL_BANNER } from "../bowlArt";
import { JewelBowlMsgProxy } from "../JewelBowlMsgProxy";
import { JBowlGoods, JBowlOp } from "../protocol";
import { bankTerms, dueInterest, interestOf, interestSecond } from "../rules";

/**
 * The skin builds this many price buttons in advance. A fourth configured amount would get no
 * button, and a button without an amount is hidden.
 */
const MOST_CHOICES = 3;

const bankSkin = skin("JBowlBankView", () => {
  const depositTxt = bodyText({ textAlign: "center", bold: true });
  const timeTxt = countdown("jewelbowl_interest_in", { endedKey: "jewelbowl_interest_due", textAlign: "center" });
  const interest = rewardStrip({ size: 64 });
  const takeBtn = primaryButton("104");
  const withdrawBtn = quietButton("jewelbowl_withdraw");
  const choices = Array.from({ length: MOST_CHOICES }, () => priceButton({ width: 130 }));
  const choiceGroup = column(
    { gap: spacing.sm },
    sectionHeading("jewelbowl_deposit"),
    row({ gap: spacing.md, justify: "center" }, ...choices),
  );
  return {
    root: page(
      bannerView({ alignSelf: "center", type: JBOWL_BANNER.bank }),
      goldPanel({ gap: spacing.sm }, depositTxt, timeTxt, interest, row({ justify: "center" }, takeBtn)),
      choiceGroup,
      howTo("jewelbowl_bank"),
      footer(withdrawBtn),
    ),
    parts: { depositTxt, timeTxt, interest, takeBtn, withdrawBtn, choices, choiceGroup },
  };
});

/** Jade lies here safely, and bears interest in the coins of the bowl. */
export class JBowlBankView extends BaseUI<PartsOf<typeof bankSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("JBowlBankView", bankSkin);
  }

  protected override initData(): void {
    const { takeBtn, withdrawBtn, timeTxt, choices } = this.parts;
    // Read once as the page is set up. Without the config the list is empty and no choice shows.
    const amounts = bankTerms()?.amounts ?? [];
    for (const [index, button] of choices.entries()) {
      const amount = amounts[index];
      button.visible = amount !== undefined;
      if (amount === undefined) continue;
      button.price = { tid: Currency.point, count: amount };
      this.onTap(button, () => this.deposit(amount));
    }
    this.onTap(takeBtn, () => this.guard.accept() && JewelBowlMsgProxy.sendTickey(JBowlOp.TakeInterest));
    this.onTap(withdrawBtn, this.withdraw);
    // Its tab has a dot then too.
    timeTxt.on("complete", () => DispatcherManager.dispatch(GEvent.JBOWL_TICKEYINFO));
    this.refreshOn([GEvent.JBOWL_TICKEYINFO], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { depositTxt, timeTxt, interest, takeBtn, withdrawBtn, choiceGroup } = this.parts;
    const { ticketInfo } = App.jewelbowl;
    const { tcinterest: deposit } = ticketInfo;
    // Interest already credited, plus that of the current deposit once its time has come.
    const due = dueInterest(ticketInfo, App.clock.serverSecond);
    depositTxt.text = Language.getString(deposit ? "jewelbowl_deposited" : "jewelbowl_no_deposit", deposit);
    // Without a deposit there is no moment to count towards, so the end is cleared and the label
    // hidden.
    timeTxt.set({ endSecond: deposit ? interestSecond(ticketInfo) : undefined, visible: deposit > 0 });
    // While nothing is due, the strip previews what the deposit will bear. At a rate of 50 per
    // mille, a deposit of 1000 shows 50 coins from the start, but they can be taken only after the
    // waiting time.
    interest.goods = due || deposit ? [{ tid: JBowlGoods.coin, count: due || interestOf(deposit) }] : [];
    interest.visible = interest.goods.length > 0;
    // Credited interest outlives the deposit: with tcinterest 0 and interest 30, due is 30 and the
    // button still shows and works. During a mere preview it is visible but disabled.
    takeBtn.set({ visible: interest.visible, enabled: due > 0 });
    showRedPoint(takeBtn, due > 0);
    withdrawBtn.visible = deposit > 0;
    choiceGroup.visible = deposit === 0;
  }

  private deposit(amount: number): void {
    // Holding 300 and choosing 500 leaves 200 missing, and the alert opens for those 200. The
    // guard is asked only when the amount is covered, so a failed try does not use it up.
    const missing = amount - App.goods.getCountByTId(Currency.point);
    if (missing > 0) OutputAlert.show(Currency.point, missing);
    else if (this.guard.accept()) JewelBowlMsgProxy.sendTickey(JBowlOp.Deposit, amount);
  }

  /**
   * The request goes out only from the confirm callback and carries no amount.
   */
  private withdraw(): void {
    Alert.show(Language.getString("jewelbowl_withdraw_ask"), {
      confirm: () => JewelBowlMsgProxy.sendTickey(JBowlOp.Withdraw),
    });
  }
}
