/*
 * Shows a ring of prizes round a pool of jade, with the pool's size, the latest winners and the
 * buttons for one and ten draws. `updateView` fills the ring from `bagList` and then writes the
 * present worth over the cells that pay a share. A draw takes its price from `offer`, goes through
 * `payDraw` and the `PrizeRun`, and ends in `send`. When the prizes are known, `cellOfGift` finds
 * their cells by the same list. The page holds still while a run is busy.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { Currency } from "@/core/goods/currencies";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { LuckyDrawItem } from "@/draw/lucky/views/LuckyDrawItem";
import { payDraw } from "@/draw/shared/payDraw";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { column, escapeMarkup, group, image, type PartsOf, row, scroller, skin, spacer } from "@/engine";
import { RankType } from "@/social/ranks/RankType";
import { popInSides } from "@/widgets/effects/popInSides";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { scenicPage } from "@/widgets/frame/scenicPage";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { fadeCutRows } from "@/widgets/lists/fadeCutRows";
import { NumberAddUtil } from "@/widgets/numbers/NumberAddUtil";
import { recordView } from "@/widgets/rows/GeneralRecordView";
import {
  caption,
  figure,
  frameMetrics,
  glassPanel,
  helpButton,
  ONE_LINE,
  pill,
  sectionHeading,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";
import { FunnyMsgProxy } from "../../model/FunnyMsgProxy";
import type { FunnyVo } from "../../model/FunnyVo";
import { PrizeRun } from "../../prizes/PrizeRun";
import { showTiers } from "../../prizes/tierCells";
import { ActivityView } from "../../tiers/views/ActivityView";
import { cellOfGift } from "../giftCells";
import { drawsToShare, giftOffer, poolShareOf, poolStage, shareOfPool } from "../rules";
import { getFunny10193Icon } from "../wealthArt";

/** Clockwise from the middle of the top. */
const PLACES = [
  ...[184, 276, 368].map((x) => [x, 0] as const),
  ...[90, 180, 270, 360].map((y) => [368, y] as const),
  ...[276, 184, 92, 0].map((x) => [x, 360] as const),
  ...[270, 180, 90, 0].map((y) => [0, y] as const),
  [92, 0] as const,
];
/**
 * The farthest cells start at 368 and 360, which leaves 84 for a cell in both directions.
 */
const RING = { width: 452, height: 444 };
const POOL = { width: 210, height: 170 };
const TEN = 10;
/** A single draw adds little to the pool. */
const ROLL_FRAMES = 20;
const RECORDS = { width: frameMetrics.width - 4 * frameMetrics.margin, height: 74 };

const giftSkin = skin("WealthgodGiftView", () => {
  // Sixteen cells, in the order of `bagList`. The ring starts at its top middle and closes with
  // the cell just left of it.
  const cells = PLACES.map(([x, y]) => new LuckyDrawItem().set({ x, y }));
  const timeLab = countdown("time_left", { endedKey: "public035" });
  const helpBtn = helpButton();
  const rankBtn = smallPrimaryButton("wealth_gift_rank");
  const poolImg = image(POOL);
  const pointTxt = figure({ ...ONE_LINE, size: 30 });
  const leftTxt = caption({ textAlign: "center" });
  const oneBtn = drawButton("wgg_3");
  const tenBtn = drawButton("wgg_4", { main: true, saves: true });
  const records = recordView(RECORDS.width);
  // Insets of 96 leave 260 of the ring's 452 for the column, clear of the cells and wide enough
  // for the pool's 210.
  const centre = column(
    { left: 96, right: 96, top: 96, gap: spacing.xs, align: "center" },
    caption("wgg_1", ONE_LINE),
    poolImg,
    pointTxt,
    leftTxt,
  );
  const root = scenicPage(
    "wealth_gift",
    { gap: spacing.sm },
    row(helpBtn, rankBtn, spacer(), pill(timeLab)),
    group({ ...RING, alignSelf: "center" }, centre, ...cells),
    row({ justify: "evenly" }, oneBtn, tenBtn),
    glassPanel({ flex: 1 }, sectionHeading("wealth_gift_news"), fadeCutRows(scroller({ flex: 1 }, records))),
  );
  return {
    root,
    parts: { cells, timeLab, helpBtn, rankBtn, poolImg, pointTxt, leftTxt, oneBtn, tenBtn, records },
  };
});

/** A ring of prizes round a pool of jade, which grows with every draw on the server. Some cells pay a share of it. */
export class WealthgodGiftView extends ActivityView<PartsOf<typeof giftSkin>> {
  private run: PrizeRun | undefined;
  private readonly roller = new NumberAddUtil();

  constructor() {
    super("WealthgodGiftView", giftSkin);
  }

  protected override initView(): void {
    const { poolImg, pointTxt, leftTxt } = this.parts;
    // The roller is tied to its label once. Later updates give it a new target, and it writes the
    // number itself.
    this.roller.regiestUtil({ target: pointTxt, displayFunc: StringUtil.formatNumber, speedTime: ROLL_FRAMES });
    popInSides([poolImg, pointTxt, leftTxt]);
  }

  protected override initEvent(): void {
    const { helpBtn, rankBtn, oneBtn, tenBtn } = this.parts;
    this.onTap(helpBtn, () => void App.ui.showPopup("HelpDescFrame", "WEALTH_GIFT"));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.WEALTH_GIFT_RANK]));
    this.onTap(oneBtn.parts.drawBtn, () => this.draw(1));
    this.onTap(tenBtn.parts.drawBtn, () => this.draw(TEN));
    // The held goods can change without the activity, and the buttons must then show anew whether
    // the price can be met.
    this.refreshOn(HELD_COUNT_EVENTS, this.updateCost);
  }

  protected updateView(activity: FunnyVo): void {
    const { cells, timeLab, poolImg, leftTxt, records } = this.parts;
    this.run ??= this.startRun(activity);
    // An update that comes during a run would give away the new pool and its winner before the run
    // has shown them.
    if (this.run.busy) return;
    const { p1: made, p2: total, p5 } = activity.actData;
    showTiers(cells, activity.bagList);
    // Must come after `showTiers`, which fills the cells with the plain tiers and would undo this.
    for (const [index, tier] of activity.bagList.entries()) {
      const cell = cells[index];
      // Skips tiers beyond the sixteen cells, and those that pay goods, whose share is 0.
      if (!cell || !poolShareOf(tier)) continue;
      // The amount is rounded down: a share of 50 per mille in a pool of 123,456 is 6,172.8 and
      // shows as 6,172.
      cell.show({ tid: Currency.point, count: shareOfPool(tier, total) }, false);
      cell.rare = true;
    }
    timeLab.endSecond = activity.showEnd;
    // The picture changes at 500,000 and again at 800,000.
    poolImg.source = getFunny10193Icon(poolStage(total));
    this.roller.targetNum = total;
    // Counts down within a cycle of 300: after 299 draws 1 is left, and after 300 it starts again
    // at 300. Once the activity no longer runs the line is blank.
    leftTxt.richText = activity.isProcessing ? Language.getString("wgg_2", drawsToShare(made)) : "";
    records.setStringRecordData(
      p5.news?.map(({ name, amount }) => Language.getString("wealth_gift_won", escapeMarkup(name), amount)),
    );
    this.updateCost();
  }

  private offer(draws: number) {
    if (!this.funnyData?.isProcessing) return undefined;
    // A single kind of goods pays here, with no second one to fall back on. If it falls short, the
    // offer is still returned but marked as not affordable.
    return giftOffer(this.funnyData.p4, draws, (tid) => App.goods.getSpendableCount(tid));
  }

  private updateCost(): void {
    this.parts.oneBtn.offer = this.offer(1);
    this.parts.tenBtn.offer = this.offer(TEN);
  }

  private startRun({ type }: FunnyVo): PrizeRun {
    return new PrizeRun(this, {
      type,
      // Goods are matched by what they are, a share by its `luck`, which counts the share cells
      // from 1. Luck 2 means the second such cell, wherever it lies in the ring.
      cellOf: (prize) => cellOfGift(this.funnyData?.bagList ?? [], prize),
      won: (prizes) => {
        // A `luck` of 0 marks goods, so the shower of jade is kept for a draw with at least one
        // share in it.
        if (prizes.some(({ luck }) => luck)) App.tool.showManyPoint();
      },
    });
  }

  private draw(draws: number): void {
    const [first] = this.funnyData?.bagList ?? [];
    const offer = this.offer(draws);
    if (!first || !offer) return;
    // A tap during a run gets a notice, and this is checked before payment so that no second
    // purchase can begin.
    if (this.run?.busy) showTip("wgg_7");
    else payDraw(offer, undefined, () => this.run?.draw(() => this.send(first.id, draws)));
  }

  /** The pool takes the jade in. */
  private send(tierId: number, draws: number): void {
    TweenPlugin.showHopTween(this.parts.poolImg);
    // The number of draws travels as the last argument. The tier is just the first of the list and
    // does not choose the prize.
    FunnyMsgProxy.sendReceiveReward(tierId, null, draws);
  }
}
