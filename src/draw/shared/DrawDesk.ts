import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import type { BaseUI } from "@/core/ui/views/BaseUI";
import type { DisplayObject } from "@/engine";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { boxUnlessShown } from "./boxPrizes";
import { DrawSession } from "./DrawSession";
import { drawReductionSlot } from "./drawSlots";
import { LotteryMsgProxy } from "./LotteryMsgProxy";
import { payDraw } from "./payDraw";
import type { DrawOffer } from "./prices";
import type { DrawResult, DrawSource } from "./protocol";
import type { DrawButton } from "./views/DrawButton";
import { LotterySkgmEffView } from "./views/LotterySkgmEffView";

export interface DeskOptions {
  /** The luck type, or the number that stands for a draw without one. */
  type: DrawSource;
  /** Under this key the player may silence the question before jade is spent; without one there is none. */
  promptKey?: number;
  /** The question comes from so many draws on; by default before any. */
  promptsFrom?: number;
  resultView?: new () => LotterySkgmEffView;
  /** Whether draws can be made at all; while they can't, the buttons are grey. */
  isOpen?(): boolean;
  /** Whether nothing else stands in the way. It tells the player itself when it does. */
  allows?(offer: DrawOffer): boolean;
  /** For a draw that has prices of its own. Its cards offer the next draw at them too. */
  offer?(draws: number): DrawOffer | undefined;
  /** For a draw that has a request of its own. Its cards draw again with it too. */
  send?(offer: DrawOffer): void;
  /** Plays something first, and then shows the cards. For a wheel that stops on its prize there is `PrizeRun`. */
  reveal?(showCards: () => void): void;
  /** Shows a result in another way than as cards, if it answers a view. The draw ends with that view. */
  present?(result: DrawResult): BaseUI<object> | undefined;
}

type Offer = () => DrawOffer | undefined;

/** Runs the draws of a page: prices, payment, one draw at a time, and the results in their order. */
export class DrawDesk {
  readonly session: DrawSession;
  private readonly buttons = new Map<DrawButton, Offer>();
  private readonly aids: DisplayObject[] = [];
  private shown: BaseUI<object> | undefined;
  private reduction = 0;

  constructor(
    private readonly page: BaseUI<object>,
    private readonly options: DeskOptions,
  ) {
    this.session = new DrawSession(page, options.type);
    page.addGevent(GEvent.LOTTERY_SKGM_GOODS, this.showNext, this);
    for (const event of HELD_COUNT_EVENTS) page.addGevent(event, this.reprice, this);
    page.addGevent(QVEvent.HEARTBEAT, this.followReduction, this);
    page.own(() => this.shown?.dispose());
  }

  /**
   * Makes a button draw so many times, and shows the price on it. Where that depends on more than the count, give what
   * the button offers. It may be bound anew.
   */
  bind(button: DrawButton, sale: number | Offer): void {
    const terms = typeof sale === "number" ? () => this.offer(sale) : sale;
    const offer = () => (this.isOpen ? terms() : undefined);
    if (!this.buttons.has(button)) button.parts.drawBtn.on("tap", () => this.press(button));
    this.buttons.set(button, offer);
    button.offer = offer();
  }

  /** What only helps to draw, such as the way to the tickets, is there for as long as draws can be made. */
  addAids(...aids: DisplayObject[]): void {
    this.aids.push(...aids);
    this.reprice();
  }

  /** Draws as a tap on a bound button does. */
  press(button: DrawButton): void {
    this.draw(this.buttons.get(button)?.());
  }

  /** The next of the draws that follow by themselves. They rest while the player is on another tab. */
  drawOn(button: DrawButton): void {
    if (this.page.visible) this.press(button);
  }

  reprice(): void {
    for (const [button, offer] of this.buttons) button.offer = offer();
    for (const aid of this.aids) aid.visible = this.isOpen;
  }

  /** Shows the next result that waits, such as one that was cut off by a reload. */
  showNext(): void {
    if (this.shown || this.page.disposed) return;
    const result = App.lottery.takeResult(this.options.type);
    if (!result) return;
    const otherView = this.options.present?.(result);
    this.session.answered(!otherView);
    const view = otherView ?? this.showCards(result);
    this.shown = view;
    view.own(() => this.closed());
  }

  /** What lowers the prices may come or end while the player looks at them. */
  private followReduction(): void {
    const reduction = drawReductionSlot.get()?.(this.options.type) ?? 0;
    if (reduction === this.reduction) return;
    this.reduction = reduction;
    this.reprice();
  }

  private get isOpen(): boolean {
    return this.options.isOpen?.() !== false;
  }

  private offer(draws: number): DrawOffer | undefined {
    const { type, offer } = this.options;
    return offer ? offer(draws) : App.lottery.offer(type, draws);
  }

  private draw(offer: DrawOffer | undefined): void {
    const { promptKey, promptsFrom = 1, allows } = this.options;
    if (!offer || this.session.busy || this.shown || allows?.(offer) === false) return;
    payDraw(offer, offer.draws < promptsFrom ? undefined : promptKey, () => {
      if (this.session.begin()) this.send(offer);
    });
  }

  private send(offer: DrawOffer): void {
    const { type, send } = this.options;
    if (send) send(offer);
    else LotteryMsgProxy.lotterySkgmSend(type, offer.kind, offer.draws);
  }

  private showCards(result: DrawResult): LotterySkgmEffView {
    const { type, resultView: View = LotterySkgmEffView, reveal = (showCards) => showCards() } = this.options;
    const view = new View();
    view.desk = {
      offer: (draws) => (this.isOpen ? this.offer(draws) : undefined),
      send: (offer) => this.send(offer),
    };
    view.on("complete", () => this.session.begin());
    view.preData(result, TemplateManager.getLuckTemplete(type));
    boxUnlessShown(view, result);
    reveal(() => {
      if (!view.disposed) view.show();
    });
    return view;
  }

  /** A draw that the result view has begun goes on. */
  private closed(): void {
    this.shown = undefined;
    if (!this.session.busy) this.session.end();
    this.showNext();
  }
}
