/*
 * Lays out and runs a draw page with hanging prizes, while the subclass says in its HangingDraw
 * terms what is drawn and which texts go with it. The terms shape the skin in the constructor, set
 * up the desk, and are read again at each updateView. The desk is bound to the buttons for one and
 * ten draws in initEvent. initData paints before it asks the desk for what comes next, and lottery
 * or activity events later repeat the painting.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { parseCosts } from "@/draw/shared/prices";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { type HangingLook, type HangingPlace, HangingPrizes } from "@/draw/shared/views/HangingPrizes";
import { LotterySkgmVipEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { bodyText, glassPanel, helpButton, hint, spacing } from "@/widgets/theme";

/**
 * updateView takes step, lastCount, endSecond and note out of the object and calls them on their
 * own, so an implementation must not rely on this.
 */
export interface HangingDraw {
  type: number;
  places: readonly HangingPlace[];
  look: HangingLook;
  /** Which of the row's previews hangs there, from 1, and where its odds are configured. */
  step(): number;
  odds(step: number): string;
  /** The text with the draws left until a great prize. */
  pityKey: string;
  lastCount(): number;
  endSecond(): number | undefined;
  /** Rich text under the buttons. */
  note(): string;
}

const hangingSkin = (id: string, { places, look }: HangingDraw) =>
  skin(id, () => {
    const prizes = new HangingPrizes(places, look);
    // An empty layer beneath the prizes, exposed as a part so that a page can put its own scenery
    // there.
    const stage = group(FILL);
    const helpBtn = helpButton({ right: 14, top: 8 });
    const pityTxt = bodyText();
    const timeLab = countdown("time_left", { endedKey: "s4" });
    const oneBtn = drawButton("draw_pray_one", { dot: true });
    const tenBtn = drawButton("draw_pray_ten", { main: true });
    const noteTxt = hint({ textAlign: "center" });
    const foot = glassPanel(
      { left: 14, right: 14, bottom: 14, padding: [spacing.sm, spacing.md], gap: spacing.sm },
      row(pityTxt, spacer(), timeLab),
      row({ justify: "evenly" }, oneBtn, tenBtn),
      column({ align: "center" }, noteTxt),
    );
    return {
      root: group(FILL, stage, prizes, helpBtn, foot),
      parts: { prizes, stage, helpBtn, pityTxt, timeLab, oneBtn, tenBtn, noteTxt },
    };
  });

/** A draw whose finest prizes hang from the top of its page. */
export abstract class HangingDrawView extends BaseUI<PartsOf<ReturnType<typeof hangingSkin>>> {
  protected readonly desk: DrawDesk;

  constructor(
    id: string,
    private readonly terms: HangingDraw,
  ) {
    super(id, hangingSkin(id, terms));
    this.desk = new DrawDesk(this, {
      type: terms.type,
      resultView: LotterySkgmVipEffView,
      isOpen: () => this.isOpen,
      // A draw that cannot be paid for is refused, and the player is shown where the missing item
      // comes from.
      allows: ({ affordable }) => {
        if (!affordable) OutputAlert.show(this.drawItem);
        return affordable;
      },
    });
  }

  /**
   * The end second itself no longer counts as open. A missing end time is taken as 0, which is
   * closed as well.
   */
  private get isOpen(): boolean {
    return (this.terms.endSecond() ?? 0) > App.clock.serverSecond;
  }

  /** What the draw is really paid with, whatever else it takes. */
  protected get drawItem(): number {
    const { cost1, cost2 } = TemplateManager.getLuckTemplete(this.terms.type) ?? {};
    // An empty or missing cost2 falls back to cost1. The item is the second of the parsed costs,
    // and 0 if there are fewer than two.
    return parseCosts(cost2 || cost1)[1]?.id ?? 0;
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, helpBtn } = this.parts;
    const events: EventName[] = [GEvent.LOTTERY_SKGM, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE];
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(helpBtn, () => {
      // Step and odds are worked out at the tap, so the popup matches the step reached by then.
      App.ui.popup(null, DrawRewardPreviewPop, null, this.terms.odds(this.terms.step()));
    });
    this.refreshOn(events, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
    this.desk.showNext();
  }

  protected updateView(): void {
    const { step, pityKey, lastCount, endSecond, note } = this.terms;
    const { prizes, pityTxt, timeLab, noteTxt } = this.parts;
    // Steps count from 1 and the split previews from 0: with "a,b,c", step 2 hangs up "b".
    const keys = TemplateManager.getLuckTemplete(this.terms.type)?.preview?.split(",") ?? [];
    prizes.goods = previewGoods(keys[step() - 1]);
    pityTxt.richText = Language.getString(pityKey, lastCount());
    // The page of an activity that is gone stays until the player leaves it.
    timeLab.endSecond = endSecond() ?? 0;
    noteTxt.richText = note();
    // Once the time is over the page may still be on screen, but the promise of a great prize and
    // the note are hidden.
    pityTxt.visible = noteTxt.visible = this.isOpen;
    this.desk.reprice();
  }
}
