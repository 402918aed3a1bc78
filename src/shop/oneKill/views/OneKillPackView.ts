/*
 * Lets the player leaf through the single packs, one card at a time, and sells them all together
 * with the button below. The tabs are the one source of movement: arrows change the selected tab,
 * the tab's change event calls turnTo, and that slides in the other card. The field index names
 * the pack on show, and drawCard reads it, so it has to be right before a card is drawn. Each
 * GOODPACKAGE_UPDATE redraws the card, tabs, arrows and the joint offer.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { canOrder } from "@/core/player/charging";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { DisplayQuality } from "@/core/settings/protocol";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { CENTER, column, group, type PartsOf, row, skin, ToggleButtonGroup } from "@/engine";
import { DirectBuyMsgProxy } from "@/shop/packs/DirectBuyMsgProxy";
import { SlidingPair } from "@/shop/showcase/SlidingPair";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { PopBreathPlugin } from "@/widgets/lists/PopBreathPlugin";
import {
  caption,
  goldPill,
  nextButton,
  ONE_LINE,
  page,
  previousButton,
  primaryButton,
  spacing,
  stamp,
  subTabButton,
  valueText,
} from "@/widgets/theme";
import { AllBuyStatus, allBuyPack, singlePacks } from "../rules";
import { OneKillCard } from "./OneKillCard";

const SLIDE = { ms: 400, aside: 167, down: -80 };
/** What the advice names where the pack does not say. */
const DEFAULT_SAVING = 16;

const pageSkin = skin("OneKillPackView", () => {
  // Tab and pack are matched by position. There are three tabs, so a fourth single pack would get
  // none.
  const togs = [1, 2, 3].map((place) => subTabButton(`oneKill_tab_${place}`));
  const cards = new SlidingPair(() => new OneKillCard(), SLIDE);
  const leftBtn = previousButton({ left: 0, verticalCenter: 0 });
  const rightBtn = nextButton({ right: 0, verticalCenter: 0 });
  const bubbleTxt = valueText(ONE_LINE);
  const bubbleGroup = goldPill(bubbleTxt);
  const allBuyBtn = primaryButton(CENTER);
  const allBuyImg = stamp("pack_bought", "jade", CENTER);
  const countLab = caption({ textAlign: "center" });
  const root = page(
    { gap: spacing.lg, justify: "center" },
    row({ gap: spacing.sm, justify: "center" }, ...togs),
    group(cards.set({ horizontalCenter: 0 }), leftBtn, rightBtn),
    column({ gap: spacing.sm }, row({ justify: "center" }, bubbleGroup), group({ height: 60 }, allBuyBtn, allBuyImg)),
    countLab,
    caption("oneKill_4", { textAlign: "center" }),
  );
  return { root, parts: { togs, cards, leftBtn, rightBtn, bubbleTxt, bubbleGroup, allBuyBtn, allBuyImg, countLab } };
});

/**
 * False as well for an index outside the list, such as -1, which lets the arrows ask about their
 * neighbors without a check of the bounds.
 */
function hasCard(index: number): boolean {
  const pack = singlePacks()[index];
  return pack !== undefined && App.directBuy.isListed(pack);
}

/** Shows the single packs one at a time, and sells them together below. */
export class OneKillPackView extends BaseUI<PartsOf<typeof pageSkin>> {
  private readonly tabs = new ToggleButtonGroup(this.parts.togs);
  private readonly guard = new TapGuard();
  private readonly breath = new PopBreathPlugin();
  private readonly allBuyLight = addBtnEff(this.parts.allBuyBtn);
  private index = 0;

  constructor() {
    super("OneKillPackView", pageSkin);
  }

  protected override initEvent(): void {
    const { leftBtn, rightBtn, allBuyBtn, cards } = this.parts;
    // A change during a slide is stopped before it happens. Otherwise the selected tab could run
    // ahead of the card that is moving in.
    this.tabs.on("changing", (event) => {
      if (cards.busy) event.preventDefault();
    });
    this.tabs.on("change", () => this.turnTo(this.tabs.selectedIndex));
    this.own(() => this.tabs.dispose());
    this.onTap(rightBtn, () => this.step(1));
    this.onTap(leftBtn, () => this.step(-1));
    this.onTap(allBuyBtn, this.buyAll);
    // In the TooLate state the button stays visible but disabled, and this tip tells the player
    // why.
    this.addEnginEvent(allBuyBtn, "refused", () => showTip("oneKill_late"));
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE], this.updateView);
  }

  protected override initView(): void {
    const { leftBtn, rightBtn, cards, togs } = this.parts;
    TweenPlugin.showArrowTween(leftBtn, -1);
    TweenPlugin.showArrowTween(rightBtn, 1);
    if (App.gamesetting.tweenPlay) TweenPlugin.showBtmToTopTween(cards);
    // Only the glow on the tabs depends on the display quality. Whatever must happen at lower
    // quality too belongs above this return.
    if (!App.gamesetting.isHigher(DisplayQuality.High)) return;
    for (const tog of togs) addBtnEff(tog);
  }

  protected override initData(): void {
    // Opens at the first pack that is listed and not yet bought: with only the free pack bought,
    // that is index 1. When none is left findIndex gives -1, and the maximum turns it into 0.
    this.index = Math.max(
      0,
      singlePacks().findIndex(({ tid }, index) => !App.okp.getPackStatus(tid) && hasCard(index)),
    );
    // this.index already holds the same value, so a change event raised here ends at the first
    // line of turnTo and the page opens without a slide.
    this.tabs.selectedIndex = this.index;
    this.breath.registerTarget(this.parts.bubbleGroup);
    this.breath.beginTween();
    this.updateView();
  }

  private step(by: number): void {
    // Moves the tab and leaves index to turnTo. Setting index here would make turnTo take the
    // change for no change, and the card would stay.
    if (!this.parts.cards.busy) this.tabs.selectedIndex = this.index + by;
  }

  /** The tabs lead, and the cards follow. */
  private turnTo(index: number): void {
    if (index === this.index) return;
    // Only the direction counts: going from tab 0 to tab 2 gives 1 and slides once, straight to
    // the third card.
    const step = Math.sign(index - this.index);
    // Has to come before turn, since drawCard picks the pack by this field.
    this.index = index;
    this.parts.cards.turn(step, (card) => this.drawCard(card));
    this.updateArrows();
  }

  private updateView(): void {
    // Redraws the card in place, so a purchase shows without a slide.
    this.drawCard(this.parts.cards.current);
    for (const [index, pack] of singlePacks().entries()) {
      const tog = this.parts.togs[index];
      if (!tog) continue;
      // A pack for money disappears from the tabs where ordering is not allowed, unless it is done
      // or can be claimed.
      tog.visible = hasCard(index);
      showRedPoint(tog, App.directBuy.isPackDue(pack));
    }
    this.updateArrows();
    this.updateAllBuy();
  }

  private drawCard(card: OneKillCard): void {
    const pack = singlePacks()[this.index];
    if (pack) card.show(pack, this.index, App.okp.getPreviewByIndex(this.index));
  }

  private updateArrows(): void {
    // At index 0 this asks for -1 and hides the left arrow; at the last pack the right one goes in
    // the same way.
    this.parts.leftBtn.visible = hasCard(this.index - 1);
    this.parts.rightBtn.visible = hasCard(this.index + 1);
  }

  private updateAllBuy(): void {
    const { allBuyBtn, allBuyImg, bubbleGroup, bubbleTxt, countLab } = this.parts;
    // The defaults also cover a missing joint pack, for which the empty object stands in.
    const { price = 0, p1 = 0, p2 = DEFAULT_SAVING } = allBuyPack() ?? {};
    const status = App.okp.getAllBuyStatus();
    // Having bought only the free pack still leaves this true where ordering is allowed; one
    // bought pack with a price makes it false.
    const isForSale = status === AllBuyStatus.Offered && canOrder(price);
    // The states exclude each other: Offered shows a live button, TooLate a disabled one, and
    // AllBought gives way to the stamp. Where the price cannot be ordered, the button is hidden in
    // all of them.
    allBuyBtn.set({
      label: Language.getString("oneKill_1", price),
      visible: status !== AllBuyStatus.AllBought && canOrder(price),
      enabled: isForSale,
    });
    allBuyImg.visible = status === AllBuyStatus.AllBought;
    // The saving and the glow advertise the offer, so both vanish as soon as it can no longer be
    // bought.
    bubbleGroup.visible = this.allBuyLight.visible = isForSale;
    bubbleTxt.text = Language.getString("oneKill_3", p2);
    countLab.set({ text: Language.getString("oneKill_2", p1), visible: allBuyBtn.visible || allBuyImg.visible });
  }

  private buyAll(): void {
    const pack = allBuyPack();
    // The pack is tested first, so the guard is not asked when there is nothing to buy. A tap it
    // does not accept sends no order.
    if (pack && this.guard.accept()) DirectBuyMsgProxy.buyGoodPackageWithTicket(pack.tid);
  }
}
