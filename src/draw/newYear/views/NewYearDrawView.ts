/*
 * Builds the draw tab of the event as two parts: a page that draws for prizes and a list of tasks.
 * The draw page hands its two draw buttons to a DrawDesk, which also gets the luck type, the
 * result view and the isStillOn test. Neither page keeps counts of its own: each listens for its
 * events and paints again from the App models. The first paint is made in initData, and only then
 * is the desk asked for what it has to show.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { DrawDesk } from "@/draw/shared/DrawDesk";
import { drawButton } from "@/draw/shared/views/DrawButton";
import { HangingPrizes } from "@/draw/shared/views/HangingPrizes";
import { LotterySkgmVipEffView } from "@/draw/shared/views/LotterySkgmEffView";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import { column, FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { EffectData } from "@/widgets/effects/EffectData";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { claimList } from "@/widgets/kit/ClaimList";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { rewardTrack } from "@/widgets/kit/RewardTrack";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { bannerView } from "@/widgets/progress/BannerBaseView";
import { bodyText, caption, glassPanel, helpButton, hint, linkButton, page, spacing } from "@/widgets/theme";
import { isStillOn } from "../isStillOn";
import { NewYearMsgProxy } from "../NewYearMsgProxy";
import { editionPicture } from "../newYearArt";
import { NEW_YEAR_BANNERS } from "../pictures";
import { DrawSubTab, NEW_YEAR_LUCK } from "../protocol";
import { DRAW_EVENTS, newYearChecks } from "../redPoints";
import { drawBar, giftRows, NewYearGifts, needOf } from "../rules";

/**
 * The places mirror each other around x 232: 128 and 336 lie 104 away, 30 and 434 lie 202 away, 62
 * and 402 lie 170 away. Moving one of a pair alone breaks the symmetry.
 */
const LANTERNS = [
  { x: 232, length: 150, isGreat: true },
  { x: 128, length: 196, isGreat: true },
  { x: 336, length: 196, isGreat: true },
  { x: 30, length: 150 },
  { x: 434, length: 150 },
  { x: 62, length: 292 },
  { x: 402, length: 292 },
] as const;
/** From 0. */
const GREAT_BOX = 3;
/** They rise behind the beast. */
const MOTES = { horizontalCenter: 0, top: 300, scaleX: 3.4, scaleY: 3.4 };
const LOOK = { plain: "newyear_json.ny_lantern_png", great: "newyear_json.ny_lantern_great_png", hasRod: true };

const drawSkin = skin("NewYearLanternView", () => {
  const prizes = new HangingPrizes(LANTERNS, LOOK);
  const motesEff = loopingEffect({ ...MOTES, key: EffectData.ty_lizi });
  const beastImg = image({ horizontalCenter: 0, top: 164, width: 200, height: 200 });
  const helpBtn = helpButton({ right: 14, top: 14 });
  const scoreLab = bodyText();
  const timeLab = countdown("time_left", { endedKey: "s4" });
  const track = rewardTrack({ alignSelf: "center" });
  const oneBtn = drawButton("draw_pray_one", { dot: true });
  const tenBtn = drawButton("draw_pray_ten", { main: true });
  const getBtn = linkButton("td_6");
  const foot = column(
    { left: 14, right: 14, bottom: 14, gap: spacing.sm },
    hint("newyear106", { textAlign: "center" }),
    glassPanel({ padding: [spacing.sm, spacing.md], gap: spacing.xs }, row(scoreLab, spacer(), timeLab), track),
    glassPanel(
      { padding: [spacing.sm, spacing.md], gap: spacing.xs },
      row({ justify: "evenly" }, oneBtn, tenBtn),
      row({ justify: "center" }, getBtn),
    ),
  );
  // The order is the stacking order: the motes come before the beast so that they stay behind it,
  // and the foot comes last.
  const root = group(FILL, motesEff, beastImg, prizes, helpBtn, foot);
  return { root, parts: { prizes, beastImg, helpBtn, scoreLab, timeLab, track, oneBtn, tenBtn, getBtn } };
});

/** Prizes in lanterns, and boxes for the number of draws. */
class NewYearLanternView extends BaseUI<PartsOf<typeof drawSkin>> {
  /**
   * Field initialisers run after super() has returned, so the desk is given a view whose base
   * class is already set up.
   */
  private readonly desk = new DrawDesk(this, {
    type: NEW_YEAR_LUCK,
    resultView: LotterySkgmVipEffView,
    allows: isStillOn,
  });

  constructor() {
    super("NewYearLanternView", drawSkin);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, getBtn, helpBtn } = this.parts;
    this.desk.bind(oneBtn, 1);
    this.desk.bind(tenBtn, 10);
    // The item is looked up on each tap, so the sources shown belong to the offer of that moment,
    // not to the one at opening.
    this.onTap(getBtn, () => OutputAlert.showSources(this.costTid));
    this.onTap(helpBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, "NEW_YEAR_DRAW_PREVIEW"));
    this.refreshOn([GEvent.NEW_YEAR_DRAW, GEvent.NEW_YEAR], this.updateView);
  }

  protected override initData(): void {
    const { beastImg, getBtn, prizes } = this.parts;
    beastImg.source = editionPicture("beast");
    // The skin sets this label from the bare key; the name of the cost item can only be filled in
    // here, where the offer is read.
    getBtn.label = Language.getString("td_6", new GoodsInfo(this.costTid).name);
    prizes.goods = previewGoods(TemplateManager.getLuckTemplete(NEW_YEAR_LUCK)?.preview);
    this.updateView();
    this.desk.showNext();
  }

  /**
   * The item that pays for a draw, taken from the offer for a single one. Without an offer it is
   * 0, and the label and the list of sources are then asked for id 0.
   */
  private get costTid(): number {
    return App.lottery.offer(NEW_YEAR_LUCK, 1)?.cost.id ?? 0;
  }

  /**
   * Paints the count, the end time and the whole reward track anew. The needs are worked out once
   * and shared with percentOf, so the bar is measured against the same thresholds as the boxes.
   */
  private updateView(): void {
    const { scoreLab, timeLab, track } = this.parts;
    const count = App.newyear.getDrawCount();
    const boxes = giftRows(NewYearGifts.Draws);
    const needs = boxes.map(needOf);
    scoreLab.richText = Language.getString("newyear104", count);
    timeLab.endSecond = App.newyear.getEndTime();
    // Positions count from 0 here, but getDrawStatus counts from 1: the great box at index 3 is
    // asked for as 4. A claim names the box by its tid instead, so the order of the rows matters
    // for the status and not for the claim.
    track.show({
      count,
      percentOf: (draws) => drawBar(draws, needs),
      rewards: boxes.map((box, index) => ({
        need: needOf(box),
        goods: previewGoods(box.preview),
        isClaimed: App.newyear.getDrawStatus(index + 1),
        isGreat: index === GREAT_BOX,
        claim: () => NewYearMsgProxy.requestDrawBox(box.tid),
      })),
    });
  }
}

const taskSkin = skin("NewYearDrawTaskView", () => {
  const taskList = claimList();
  const banner = bannerView({ alignSelf: "center", type: NEW_YEAR_BANNERS.tasks });
  const root = page(banner, caption("newyear_tasks_hint", { textAlign: "center" }), taskList);
  return { root, parts: { taskList } };
});

/** What earns the draw's tickets, afresh every day. */
class NewYearDrawTaskView extends BaseUI<PartsOf<typeof taskSkin>> {
  constructor() {
    super("NewYearDrawTaskView", taskSkin);
  }

  protected override initData(): void {
    this.refreshOn([GEvent.NEW_YEAR_DRAW_TASK], this.updateView);
    this.updateView();
  }

  private updateView(): void {
    // Object.values makes a new array, so sorting it in place leaves the collection of the task
    // manager as it was.
    const tasks = Object.values(App.task.getTasksByType(TaskType.NewYearDraw)).sort(App.task.taskCompareFun3);
    this.parts.taskList.entries = tasks.map((task) => taskEntry(task));
  }
}

/** The draw of the event, and the tasks that pay for it. */
export class NewYearDrawView extends SubTabView {
  /**
   * The title of a part is also read by NewYearMainFrame, which puts it in its own heading while
   * that part is shown. Both dots are checked again on the same DRAW_EVENTS.
   */
  constructor() {
    super("NewYearDrawView", [
      {
        key: DrawSubTab.Draw,
        label: "newyear102",
        title: "newyear_tab_1",
        page: () => new NewYearLanternView(),
        redDot: { check: newYearChecks.checkNewYearDrawTogRp, events: DRAW_EVENTS },
      },
      {
        key: DrawSubTab.Tasks,
        label: "flg_93",
        title: "newyear_tasks",
        page: () => new NewYearDrawTaskView(),
        redDot: { check: newYearChecks.checkNewYearDrawTaskRp, events: DRAW_EVENTS },
      },
    ]);
  }
}
