/*
 * Shows one lucky page and plays a draw from the tap to the prize. A tap opens the DrawSession and
 * sends the request; the LUCKYDRAW_UPDATE that names this page then sends the light from its
 * present cell to the won one, and when it stops the prize is shown, the session ended and the
 * ring redrawn. The prize arrives separately and waits in App.lottery until showResult takes it.
 * Until the light stops, updates do not redraw the page, which would give the result away.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { UpgradeTempCate } from "@/core/config/UpgradeTempCate";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { DAY_SECONDS } from "@/core/time/units";
import { RewardBoxAction } from "@/core/ui/actions/RewardBoxAction";
import { ShowAvatarAction } from "@/core/ui/actions/ShowAvatarAction";
import { type SpeedChange, TrundlePlugin } from "@/core/ui/plugins/TrundlePlugin";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { StringUtil } from "@/core/utils/StringUtil";
import { DrawSession } from "@/draw/shared/DrawSession";
import { LotteryMsgProxy } from "@/draw/shared/LotteryMsgProxy";
import { parsePrize } from "@/draw/shared/prizes";
import type { DrawResult } from "@/draw/shared/protocol";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import type { PartsOf } from "@/engine";
import { MainToolBar } from "@/mainui/bars/MainToolBar";
import { cardStarsSlot } from "@/mainui/bars/PieceWatcher";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { LuckyDrawMsgProxy } from "../LuckyDrawMsgProxy";
import { LuckyOp, LuckyPage, luckySource } from "../protocol";
import { hasCard, isDayDrawEarned, LUCKY_EVENTS, luckyChecks } from "../redPoints";
import { CELLS, cardOf, ringName, ringOf, runSpeed } from "../rules";
import { luckyDrawSkin } from "./LuckyDrawView.skin";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** How a ring's highlight sets off: steps, and the ticks that each takes from there on. */
    DAILY_RECHARGE_SPEED: SpeedChange[];
  }
}

const IDLE_MS = 1000;
/** The pause on the won cell, before the prize covers it. */
const ADMIRE_LAPS = 1;
/** The cell at which the light stops is told right after the prize, or never if the link was lost between them. */
const CELL_MS = 500;

/** A ring of twelve prizes, round which a light runs until it stops on the won one. */
export class LuckyDrawView extends BaseUI<PartsOf<typeof luckyDrawSkin>> {
  private readonly marquee = new TrundlePlugin();
  /**
   * Field initialisers run after super, so the parts exist by now.
   */
  private readonly glow = addBtnEff(this.parts.drawBtn);
  private readonly session: DrawSession;
  private isRunning = false;
  /**
   * The lock as last announced, not the live state, which updateButtons works out from the session
   * and isRunning.
   */
  private isLocked = false;

  constructor(readonly page: LuckyPage) {
    super("LuckyDrawView", luckyDrawSkin);
    this.session = new DrawSession(this, luckySource(page), () => this.updateButtons());
    this.own(() => this.marquee.dispose());
    // Whoever leaves while the light runs finds the prize in the box.
    this.own(() => this.showResult());
  }

  protected override initView(): void {
    this.parts.wheelImg.source = `luckydraw_json.ld_wheel_${this.page}_png`;
    this.marquee.maxIndex = CELLS;
    this.marquee.on("change", this.light, this);
    this.marquee.on("complete", this.__revertHandler, this);
    this.marquee.standby(IDLE_MS);
  }

  protected override initEvent(): void {
    const { drawBtn, roundBtn, nextBtn, oddsBtn } = this.parts;
    this.onTap(drawBtn, this.__drawHandler);
    // A disabled button still answers a tap, with the reason: no more draws at all, or today's is
    // done.
    this.addEnginEvent(drawBtn, "refused", () =>
      showTip(App.luckyDraw.isDrawOver(this.page) ? "revelry09" : "ld_done"),
    );
    this.onTap(roundBtn, () => LuckyDrawMsgProxy.requestLuckyDraw(LuckyOp.NextRound, this.page));
    this.onTap(nextBtn, this.earnDraw);
    this.onTap(oddsBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, ringName(this.page)));
    // Both can share one check, as updateView shows just one of them.
    for (const button of [drawBtn, roundBtn]) {
      bindRedPoint(button, () => luckyChecks.checkLuckyDrawRed(this.page), LUCKY_EVENTS);
    }
    this.addGevent(GEvent.LUCKYDRAW_UPDATE, (drawn) => {
      // An answer starts the light if this view has a draw open. Other updates redraw at once, or
      // are left to __revertHandler while the light runs.
      if (drawn === this.page && this.session.busy) this.__treasureInfoHandler(App.luckyDraw.getLastRewardIndex(drawn));
      else if (!this.isRunning) this.updateView();
    });
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, () => ClockManager.setTimeout(this.showCutOff, this, CELL_MS));
  }

  /**
   * A prize left over from an earlier visit is shown as soon as the page opens.
   */
  protected override initData(): void {
    this.updateView();
    this.showResult();
  }

  private updateView(): void {
    const { cells, titleTxt, stateTxt, roundTxt, timeLab, drawBtn, roundBtn, fullMark, nextBtn } = this.parts;
    const { won = [] } = App.luckyDraw.getPage(this.page);
    const isFull = won.length === CELLS;
    fullMark.visible = isFull;
    // With twelve cells won and draws to come, the next round is offered. If the draws are over,
    // drawBtn comes back instead, disabled.
    roundBtn.visible = isFull && !App.luckyDraw.isDrawOver(this.page);
    drawBtn.visible = !roundBtn.visible;
    // Pools and cells share their order, so pool 0 fills the top left cell and won holds the same
    // indexes.
    for (const [index, { preId }] of ringOf(this.page).entries()) {
      cells[index]?.show(previewGoods(preId)[0], won.includes(index));
    }
    titleTxt.text = Language.getString(`ld_title_${this.page}`);
    roundTxt.text = this.page === LuckyPage.Power ? Language.getString("ld_round", won.length, CELLS) : "";
    stateTxt.richText = this.stateText();
    const isDoneToday = App.luckyDraw.isHaveDayDraw(this.page);
    // Whether the draw is earned plays no part here: the button stays enabled so that a tap can
    // lead to what is lacking.
    drawBtn.enabled = !isDoneToday && !App.luckyDraw.isDrawOver(this.page);
    this.glow.visible = drawBtn.enabled;
    nextBtn.visible = this.page !== LuckyPage.Power && !isDoneToday && !isDayDrawEarned(this.page);
    nextBtn.label = Language.getString(hasCard(this.page) ? "sevencharge1" : "ld_get_card");
    timeLab.visible = isDoneToday;
    timeLab.endSecond = App.clock.midnightTime + DAY_SECONDS;
    this.updateButtons();
  }

  private stateText(): string {
    const { luckyDraw } = App;
    // An absent target is written as 0 here, unlike in getTargetCharge, since this is text and
    // decides nothing.
    const { nextPower = 0, charged = 0, target = 0 } = luckyDraw.getPage(this.page);
    if (luckyDraw.isDrawOver(this.page)) return Language.getString("ld_over");
    if (this.page === LuckyPage.Power) {
      const left = luckyDraw.getRemainCapDrawCount();
      // Without a next threshold there is no power to name, so the text gives just the draws that
      // are left.
      if (!nextPower) return Language.getString("ld_power_last", left);
      return Language.getString("ld_power", left, StringUtil.formatNumber_4(nextPower));
    }
    if (luckyDraw.isHaveDayDraw(this.page)) return Language.getString("ld_done");
    if (!hasCard(this.page)) return Language.getString("ld_card");
    return Language.getString("ld_charge", charged, target);
  }

  private updateButtons(): void {
    const isLocked = this.session.busy || this.isRunning;
    // The event goes out on a change alone. LuckyFrame answers it by blocking or freeing its tabs.
    if (isLocked === this.isLocked) return;
    this.isLocked = isLocked;
    this.parts.drawBtn.touchEnabled = this.parts.nextBtn.touchEnabled = !isLocked;
    DispatcherManager.dispatch(GEvent.LUCKY_DRAWING, isLocked);
  }

  private __drawHandler(): void {
    // The session is begun last: if mayDraw leads the player elsewhere, no session may stay open
    // without a request.
    if (!this.isRunning && this.mayDraw() && this.session.begin()) {
      LuckyDrawMsgProxy.requestLuckyDraw(LuckyOp.Draw, this.page);
    }
  }

  /** Leads to the card that the page asks for, and after that to the recharge. */
  private earnDraw(): void {
    // Pages 3 and 4 ask for cards 2 and 3 and pass 1 and 2 on. The recharge page asks for no card,
    // so it goes to the recharge and cannot pass -1.
    if (hasCard(this.page)) SwitchHelps.openRecharge();
    else void App.ui.open(UIConst.PRIVILEGE_CARD, cardOf(this.page) - 1);
  }

  /** Leads to what is missing. */
  private mayDraw(): boolean {
    const { luckyDraw } = App;
    const isPower = this.page === LuckyPage.Power;
    if (isPower ? luckyDraw.getRemainCapDrawCount() > 0 : isDayDrawEarned(this.page)) return true;
    if (isPower) SwitchHelps.openRecharge();
    else this.earnDraw();
    return false;
  }

  private __treasureInfoHandler(target: number): void {
    // Set before the session hears of the answer, so an updateButtons that this sets off still
    // finds the page locked.
    this.isRunning = true;
    this.session.answered(true);
    // Counted from the cell that the light is on now. From 5 to 2 the run takes 21 steps and slows
    // down from step 6. The speed has to be in place before the run begins.
    this.marquee.speed = runSpeed(StaticData.DAILY_RECHARGE_SPEED, this.marquee.currIndex, target);
    this.marquee.run(target, ADMIRE_LAPS);
  }

  private __revertHandler(): void {
    // Cleared first, or updateButtons would keep the page locked after the session has ended.
    this.isRunning = false;
    // The won cell is read before standby takes the light over again.
    this.parts.cells[this.marquee.currIndex]?.playWin();
    this.showResult();
    this.marquee.standby(IDLE_MS);
    this.session.end();
    // Brings in what was held back during the run, such as the tick on the won cell.
    this.updateView();
  }

  private showCutOff(): void {
    // If the cell has come by now, the light is running and will show the prize itself. Otherwise
    // the prize is shown without a run. With no prize waiting for this page, its session is left
    // alone, which matters because the event reaches the views of other pages too.
    if (!this.isRunning && this.showResult()) this.session.end();
  }

  /** Also a prize whose run was cut off by a reload. Answers whether there was one. */
  private showResult(): boolean {
    // Opening, the end of a run, the cut-off and the cleanup all come here, and the first to find
    // a result shows it. This counts on takeResult giving a result out once.
    const result = App.lottery.takeResult(luckySource(this.page));
    if (result) this.reward(result);
    return result !== undefined;
  }

  /** A card that is won for the first time is presented, anything else lies in the reward box. */
  private reward(result: DrawResult): void {
    const goods = result.i.map(parsePrize);
    const [first] = goods;
    const [masType = 0, sonType = 0] = App.goods.getMasTypeAndSubTypeByTid(first?.tid ?? 0);
    const isCard = UpgradeTempCate.getTempByParams(masType, sonType, 1) !== undefined;
    // The first goods alone decide. An empty cardStarsSlot gives undefined, which is not 0, so the
    // card then goes to the reward box.
    if (isCard && first?.isNew && cardStarsSlot.get()?.getGoodsUpStarGrade(first.tid) === 0) {
      MainToolBar.instance.pieces.hasPlayList.push(first.tid);
      App.aqueue.addAction(ShowAvatarAction, masType, sonType, 1, masType);
    } else App.aqueue.addAction(RewardBoxAction, goods);
    // Reported once the prize is queued, whichever way it is presented.
    LotteryMsgProxy.reportShown(result);
  }

  private light(): void {
    // Goes through the whole ring, so that the cell the light has left goes dark as the new one is
    // lit.
    for (const [index, cell] of this.parts.cells.entries()) cell.lit = index === this.marquee.currIndex;
  }
}
