/*
 * Runs the draw for one or ten prizes on an arch of cells. `offer` works out what a draw costs at
 * the moment, and the same result feeds the buttons and the payment. A tap passes through `draw`
 * to `payDraw`, and from there into the `PrizeRun`, which sends the request and finds the won
 * cell. `updateView` waits while a run is busy, but prices are also refreshed by themselves when
 * held goods change.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { payDraw } from "@/draw/shared/payDraw";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { skipCheckBox } from "@/draw/shared/views/skipCheckBox";
import { COVER, column, FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { moneyView } from "@/widgets/frame/MoneyGroup";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { glassPanel, goldPill, helpButton, ONE_LINE, page, pill, spacing, valueText } from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { PrizeRun } from "../../prizes/PrizeRun";
import { placeOfPrize, showTiers } from "../../prizes/tierCells";
import { ActivityView } from "../../tiers/views/ActivityView";
import { WEALTH_TICKET, wealthOffer } from "../rules";

/** Under this key the question before ten draws for jade may be silenced. */
const PROMPT_KEY = 11;
const TEN = 10;
/** On an arch round the god, the finest at its top. */
const PLACES = [
  [208, 0],
  [410, 134],
  [410, 248],
  [330, 346],
  [208, 346],
  [86, 346],
  [6, 248],
  [6, 134],
] as const;
const ARCH = { width: 500, height: 440 };
const GOD = 260;
const GREAT_SCALE = 1.2;

const drawSkin = skin("WealthGodDrawView", () => {
  // The index of a place is the index of its prize in `bagList`, going clockwise from the top. The
  // first one is drawn larger, so the list must begin with the finest prize.
  const cells = PLACES.map(([x, y], index) => {
    const scale = index === 0 ? GREAT_SCALE : 1;
    return new LuckyDrawItem().set({ x, y, scaleX: scale, scaleY: scale });
  });
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const skipBox = skipCheckBox();
  const ticketView = moneyView();
  const tipsTxt = valueText(ONE_LINE);
  const oneBtn = drawButton("wealth_one", { dot: true });
  const tenBtn = drawButton("wealth_ten", { main: true, saves: true });
  const god = { width: GOD, height: GOD, horizontalCenter: 0, top: 118 };
  const root = group(
    FILL,
    image({ ...COVER, source: sceneryName("wealth_god") }),
    page(
      row(helpBtn, ticketView, spacer(), pill(timeLab)),
      group(
        { flex: 1 },
        group(
          { ...ARCH, horizontalCenter: 0, verticalCenter: 0 },
          image({ ...god, source: "wealthgod_json.wealth_god_png" }),
          ...cells,
        ),
      ),
      goldPill({ alignSelf: "center" }, tipsTxt),
      glassPanel(
        { gap: spacing.sm },
        row({ justify: "evenly" }, column(oneBtn), column(tenBtn)),
        row({ justify: "center" }, skipBox),
      ),
    ),
  );
  return { root, parts: { cells, timeLab, helpBtn, skipBox, ticketView, tipsTxt, oneBtn, tenBtn } };
});

/** The wealth god's draw, paid with tickets while they suffice. */
export class WealthGodDrawView extends ActivityView<PartsOf<typeof drawSkin>> {
  private run: PrizeRun | undefined;

  constructor() {
    super("WealthGodDrawView", drawSkin);
  }

  protected override initEvent(): void {
    const { helpBtn, ticketView, oneBtn, tenBtn } = this.parts;
    ticketView.follow(WEALTH_TICKET);
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "WEALTH_GOD"));
    this.onTap(oneBtn.parts.drawBtn, () => this.draw(1));
    // Ten draws pass the key for the question, while a single draw passes none.
    this.onTap(tenBtn.parts.drawBtn, () => this.draw(TEN, PROMPT_KEY));
    // Tickets can be gained or spent without a change to the activity, and that may switch a
    // button between tickets and jade.
    this.refreshOn(HELD_COUNT_EVENTS, this.updateCost);
  }

  protected updateView(activity: FunnyVo): void {
    const { cells, timeLab, tipsTxt } = this.parts;
    this.run ??= this.startRun(activity);
    // Leaves cells and texts as they are until the run is over.
    if (this.run.busy) return;
    showTiers(cells, activity.bagList);
    for (const [index, cell] of cells.entries()) cell.rare = index === 0;
    timeLab.endSecond = activity.showEnd;
    tipsTxt.richText = Language.getString("wealth28", activity.actData.p1);
    // Hides the whole pill round the text, as an empty one would remain if the text alone were
    // hidden.
    tipsTxt.parent?.set({ visible: activity.isProcessing });
    this.updateCost();
  }

  private offer(draws: number) {
    // Outside the running time there is no offer, so the buttons lose their price and `draw` stops
    // early.
    if (!this.funnyData?.isProcessing) return undefined;
    // One and ten draws are judged apart. If one draw costs 2 tickets and ten cost 20, a holder of
    // 12 pays tickets for one but jade for ten.
    return wealthOffer(this.funnyData.p4, draws, (tid) => App.goods.getSpendableCount(tid));
  }

  private updateCost(): void {
    this.parts.oneBtn.offer = this.offer(1);
    this.parts.tenBtn.offer = this.offer(TEN);
  }

  private startRun({ type }: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type,
      // Goes by the same list that filled the cells, so the place found is also the index of the
      // cell.
      cellOf: (prize) => placeOfPrize(this.funnyData?.bagList ?? [], prize),
      // Asked through a function, so that a change to the box counts for later draws with the same
      // run.
      skips: () => this.parts.skipBox.selected,
    });
  }

  private draw(draws: number, promptKey?: number): void {
    const [first] = this.funnyData?.bagList ?? [];
    const offer = this.offer(draws);
    if (!first || !offer || this.run?.busy) return;
    // The offer is fixed at the tap. The kind that is sent is therefore the one that `payDraw`
    // dealt with, even if the held goods change before its callback runs.
    payDraw(offer, promptKey, () => this.run?.draw(() => FunnyMsgProxy.sendWealthGodDraw(draws, offer.kind, first.id)));
  }
}
