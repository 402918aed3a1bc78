/*
 * Runs the daily draw: the tap only sends a request, and the answer arrives as a change of
 * App.frcharge.info. drawsChanged compares it with the level and count the view last showed and
 * either starts the light or redraws the grid. moveLight then steps along the path frame by frame
 * until stopLight marks the prize, and showReward opens the reward box half a second later.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { CENTER, group, image, type PartsOf, skin, ticker, tileList } from "@/engine";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { EffectData } from "@/widgets/effects/EffectData";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { caption, goldPanel, page, primaryButton, spacing } from "@/widgets/theme";
import { FirstRechargeMsgProxy } from "../FirstRechargeMsgProxy";
import { drawPrizes, FEATURED_CELLS } from "../rules";
import { drawPath, framesOnCell } from "./drawPath";
import { CELL_SIZE, FirstRechargeItem } from "./FirstRechargeItem";

const FIRST_LEVEL = 1;
const SHOW_REWARD_AFTER_MS = 500;
const RESET_AFTER_MS = 2000;

const firstRechargeSkin = skin("FirstRechargeFrame", () => {
  const rewardList = tileList({ renderer: FirstRechargeItem, columns: 4, gap: spacing.sm, alignSelf: "center" });
  const drawBtn = primaryButton("firstRecharge_1", CENTER);
  const timeTxt = countdown("first_draw_next", { ...CENTER, wordWrap: false });
  const frameGroup = fullFrame(
    "first_draw_title",
    page(
      image("firsttreasure_json.first_draw_png", { alignSelf: "center" }),
      caption("first_draw_desc", { textAlign: "center" }),
      goldPanel(rewardList),
      group({ height: 64 }, drawBtn, timeTxt),
    ),
  );
  return { root: frameGroup, parts: { frameGroup, rewardList, drawBtn, timeTxt } };
});

/** The draw that each day after the first recharge brings: a light runs over the grid and stops at the prize. */
export class FirstRechargeFrame extends BaseFrame<PartsOf<typeof firstRechargeSkin>> {
  private readonly guard = new TapGuard();
  private level = 0;
  /**
   * How many draws the view has already shown. A longer list on the same grid means a new draw to
   * play.
   */
  private drawnCount = 0;
  private path: readonly number[] = [];
  private step = 0;
  /**
   * Frames still to pass before the light moves on.
   */
  private wait = 0;

  constructor() {
    super("FirstRechargeFrame", firstRechargeSkin);
  }

  protected override initEvent(): void {
    const { drawBtn, timeTxt } = this.parts;
    this.onTap(drawBtn, () => {
      if (this.guard.accept()) FirstRechargeMsgProxy.sendLotty();
    });
    addBtnEff(drawBtn);
    timeTxt.on("complete", this.checkBtnState, this);
    this.refreshOn([GEvent.FIRST_RECHARGE], this.drawsChanged);
  }

  protected override initData(): void {
    this.resetReward();
  }

  protected override removeEvent(): void {
    // The frame callback is registered outside the view, so it must be taken off here or the light
    // would go on running after the view is gone.
    App.enterFrame.unRegisteEnterFrame(this.moveLight, this);
  }

  private drawsChanged(): void {
    const { its = [], l = FIRST_LEVEL } = App.frcharge.info;
    const drawn = its.at(-1);
    // Only a new draw on the same grid is played. With 3 draws shown and its now [4, 9, 2, 7], the
    // length 4 exceeds 3 and the light runs to the 7; an equal length or another grid is simply
    // redrawn.
    if (l !== this.level || its.length <= this.drawnCount || drawn === undefined) {
      this.resetReward();
      return;
    }
    this.drawnCount = its.length;
    // Draws are numbered from 1 and cells from 0, so number 7 leads to cell 6.
    this.path = drawPath(drawn - 1);
    this.step = this.wait = 0;
    // Hidden while the light runs, so no second draw starts meanwhile; stopLight brings it back
    // through checkBtnState if another is due. The grid isn't updated yet, as the mark on the
    // prize would give the result away.
    this.parts.drawBtn.visible = false;
    App.enterFrame.registeEnterFrame(this.moveLight, this);
  }

  private moveLight(): void {
    // A wait of 2 skips two frames and lets the third one through.
    if (this.wait-- > 0) return;
    const cell = this.path[this.step];
    if (cell === undefined) {
      this.stopLight();
      return;
    }
    this.step++;
    this.parts.rewardList.selectedIndex = cell;
    // The step has already moved on, so this counts the cells still ahead: on a path of 10 it is 9
    // after the first and 0 on the last. The last cell is held for its frames too before the light
    // stops.
    this.wait = framesOnCell(this.path.length - this.step);
  }

  private stopLight(): void {
    const { rewardList } = this.parts;
    const cell = rewardList.getElementAt(rewardList.selectedIndex);
    App.enterFrame.unRegisteEnterFrame(this.moveLight, this);
    // Only now is the prize marked as drawn, once the light rests on it.
    this.updateReward();
    this.checkBtnState();
    if (cell) {
      goldFlash(cell);
      cell.addChild(App.uiEffFactory.getBurst(EffectData.APERTURE_MC, CELL_SIZE / 2, CELL_SIZE / 2));
    }
    this.own(ticker.after(SHOW_REWARD_AFTER_MS, () => this.showReward()));
  }

  private showReward(): void {
    const { items, selectedIndex } = this.parts.rewardList;
    const prize = items[selectedIndex]?.goods;
    if (prize) void App.ui.showPopup("RewardBoxFrame", [{ tid: prize.tid, count: prize.count }]);
    if ((App.frcharge.info.l ?? FIRST_LEVEL) !== this.level) {
      this.own(ticker.after(RESET_AFTER_MS, () => this.resetReward()));
    }
  }

  private resetReward(): void {
    const { its = [], l = FIRST_LEVEL } = App.frcharge.info;
    this.level = l;
    this.drawnCount = its.length;
    // No cell is selected, so the light is off until the next draw.
    this.parts.rewardList.selectedIndex = -1;
    this.updateReward();
    this.checkBtnState();
  }

  private updateReward(): void {
    const { its = [] } = App.frcharge.info;
    // The grid shown is that of this.level, not the one in info. Cell 5 counts as drawn when its
    // holds 6, while FEATURED_CELLS is counted from 0 and is compared directly.
    this.parts.rewardList.items = drawPrizes(this.level).map((goods, cell) => ({
      goods: GoodsInfo.of(goods),
      drawn: its.includes(cell + 1),
      featured: FEATURED_CELLS.includes(cell),
    }));
  }

  private checkBtnState(): void {
    const { drawBtn, timeTxt } = this.parts;
    const { canDraw, info } = App.frcharge;
    drawBtn.visible = canDraw;
    // With as at 0 or absent the countdown is hidden. Above 0 it runs to that second, and canDraw
    // is false, so the text and the button don't share their place.
    timeTxt.set({ visible: Boolean(info.as), endSecond: info.as });
    showRedPoint(drawBtn, canDraw);
  }
}
