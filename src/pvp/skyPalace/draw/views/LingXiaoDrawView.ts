/*
 * Lays out the treasury page and keeps it in step with the draws. Taps on the two draw buttons go
 * through the desk, while the other buttons open popups. The prizes are set once in initData; the
 * pity bar, the drifting line of draws and the nine niches are filled by updateView, which runs at
 * the start and again after either draw event. Both the line and the niches read App.lx.treasures,
 * so they show the same draws.
 */
import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { sequence } from "@/core/utils/lists";
import { inPercent } from "@/core/utils/shares";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawPicture } from "@/draw/shared/drawArt";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { column, FILL, group, type PartsOf, row, skin, spacer } from "@/engine";
import { goodsItem } from "@/widgets/items/GoodsItemView";
import { DriftingLine } from "@/widgets/lists/DriftingLine";
import { glassPanel, glow, page, progressBar, roundButton, smallButton, spacing } from "@/widgets/theme";
import { certainAfter, grandPrize, palacePrizes } from "../promise";
import { PALACE_LUCK, PALACE_ODDS, TREASURES_UI_DATA } from "../protocol";
import { DRAW_EVENTS, palaceDrawChecks } from "../redPoints";
import { drawnText } from "./drawnText";
import { LingXiaoDrawRewardItem } from "./LingXiaoDrawRewardItem";
import { LingXiaoStagePop } from "./LingXiaoStagePop";

const ROW = 3;
const SLOTS = 9;
const FULL = 100;

const PRIZES = { width: 500, height: 56 };
/** Two lines. */
const DRAWN = { width: 440, height: 44 };

const drawSkin = skin("LingXiaoDrawView", () => {
  const prizeLine = new DriftingLine("x", PRIZES, spacing.sm).set({ left: 0, verticalCenter: 0, alpha: 0.8 });
  const grandItem = goodsItem({ size: 96, horizontalCenter: 0, verticalCenter: 0 });
  const pityBar = progressBar({ tone: "gold", maximum: FULL, width: 340, labelled: true });
  const claimBtn = smallButton("lx23");
  const drawnLine = new DriftingLine("y", DRAWN, spacing.xs);
  // The index is the niche's place on the page and also the position in App.lx.treasures that
  // updateView gives it.
  const slots = sequence(SLOTS).map((index) => new LingXiaoDrawRewardItem(index));
  const watchBtn = roundButton(drawPicture("rank"), "yc_5");
  const descBtn = roundButton(drawPicture("odds"), "lottery22");
  const oneBtn = drawButton("lx_draw_one", { dot: true });
  const tenBtn = drawButton("lx_draw_ten", { main: true });
  const rows = sequence(SLOTS / ROW).map((line) =>
    row({ gap: spacing.sm, justify: "center" }, ...slots.slice(line * ROW, line * ROW + ROW)),
  );
  return {
    root: page(
      { ...FILL, gap: spacing.sm },
      group(
        { height: 104 },
        prizeLine,
        glow({ horizontalCenter: 0, verticalCenter: 0, width: 260, height: 240 }),
        grandItem,
      ),
      row({ gap: spacing.md, justify: "center" }, pityBar, claimBtn),
      row({ justify: "center" }, drawnLine),
      ...rows,
      spacer(),
      glassPanel(
        row({ justify: "evenly" }, column({ width: 72 }, descBtn), oneBtn, tenBtn, column({ width: 72 }, watchBtn)),
      ),
    ),
    parts: { prizeLine, grandItem, pityBar, claimBtn, drawnLine, slots, watchBtn, descBtn, oneBtn, tenBtn },
  };
});

/** The treasury: two draws, the prize that is certain after many, and what others have taken. */
export class LingXiaoDrawView extends BaseUI<PartsOf<typeof drawSkin>> {
  /**
   * Shared by both draw buttons, which differ only in the number of draws they are bound with.
   */
  private readonly desk = new DrawDesk(this, { type: PALACE_LUCK });

  constructor() {
    super("LingXiaoDrawView", drawSkin);
  }

  /** Others have drawn meanwhile. */
  pageShown(): void {
    CommonMsgProxy.getUiData(TREASURES_UI_DATA);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, descBtn, watchBtn, claimBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, PALACE_ODDS));
    this.onTap(watchBtn, () => void App.ui.showPopup("LingXiaoDrawPopUI"));
    this.onTap(claimBtn, () => App.ui.popup(null, LingXiaoStagePop, null, PALACE_LUCK));
    bindRedPoint(claimBtn, palaceDrawChecks.checkPalaceStages, DRAW_EVENTS);
    // The method is handed over unbound and uses this.parts, so it depends on refreshOn to call it
    // with the view as its this.
    this.refreshOn([GEvent.LOTTERY_SKGM, GEvent.LING_XIAO_DRAW], this.updateView);
  }

  protected override initData(): void {
    const prize = grandPrize();
    // Without a grand prize the item is left as the skin built it, and the rest of the page is
    // still filled.
    if (prize) this.parts.grandItem.data = GoodsInfo.of(prize);
    // The line gets a function that builds the items, one for each prize, at the full height of
    // the strip.
    this.parts.prizeLine.show(() => palacePrizes().map((data) => goodsItem({ size: PRIZES.height, data })));
    this.updateView();
    this.desk.showNext();
  }

  private updateView(): void {
    const { pityBar, drawnLine, slots } = this.parts;
    // The bar fills with the draws already made, total - left, while its label counts those still
    // to go. Flooring keeps it from looking full too early: with 200 in total and 1 left, 199 of
    // 200 is 99.5 and the bar stands at 99.
    const { left, total } = certainAfter();
    pityBar.set({
      value: Math.floor(inPercent(total - left, total)),
      labelFunction: () => Language.getString("lx_draws_left", left),
    });
    drawnLine.show(() => App.lx.treasures.map(drawnText));
    // Walks the niches and not the treasures, so that surplus niches are emptied: with 4
    // treasures, indexes 4 to 8 get undefined. A tenth treasure has no niche, but still appears in
    // the drifting line above.
    for (const [index, slot] of slots.entries()) slot.show(App.lx.treasures[index]);
  }
}
