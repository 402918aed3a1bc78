/*
 * Runs the duel page: it shows the couple, the lives, the controls and the boxes, and sends the
 * player's choices to the server through `CpPvpMsgProxy`. The page changes nothing by itself after
 * a request; the state in `App.cp` changes and an event calls `updateView`, which picks the entry
 * or the duel controls by the lives left. A lost life takes its own path through
 * `__hpDelteHandler`, which plays the loss. `checkAuto` keeps at most one timer for the next
 * automatic duel.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { Alert } from "@/core/ui/Alert";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { DateUtil } from "@/core/utils/DateUtil";
import { sequence } from "@/core/utils/lists";
import type { Cancel, PartsOf } from "@/engine";
import { bindRanksDot } from "@/social/ranks/kit/ranksDot";
import { RankType } from "@/social/ranks/RankType";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { RED_DOT } from "@/widgets/theme";
import { FigureUtils, HidePart } from "@/world/avatar/FigureUtils";
import { CpPvpMsgProxy } from "../CpPvpMsgProxy";
import { PvpOp } from "../protocol";
import { canEnterPvp } from "../redPoints";
import { pvpBoxes, pvpConf, waitingBox } from "../rules";
import { CpPvpLightItem } from "./CpPvpLightItem";
import { CpPvpResultPopUI } from "./CpPvpResultPopUI";
import { cpPvpSkin } from "./CpPvpView.skin";

const LEFT_OUT = HidePart.Mount | HidePart.Wing | HidePart.Weapon;
const LIGHT_STEP_MS = 150;
const DARK_AFTER_MS = 500;
const NEXT_DUEL_MS = 1500;

/** Where a couple begins its runs of duels, and goes on with them. */
export class CpPvpView extends BaseUI<PartsOf<typeof cpPvpSkin>> {
  private readonly lights = sequence(pvpConf().lives).map(() => new CpPvpLightItem());
  /**
   * Cancels the waiting automatic duel; `checkAuto` calls it before it sets another.
   */
  private nextDuel: Cancel | undefined;
  /** The box that the row was last turned to. */
  private goal: number | undefined;

  constructor() {
    super("CpPvpView", cpPvpSkin);
  }

  /** The way back from a duel leads here. */
  pageShown(): void {
    if (App.cp.hasLostLife) this.__hpDelteHandler();
    else this.checkAuto();
  }

  protected override initView(): void {
    for (const light of this.lights) this.parts.lightGroup.addChild(light);
  }

  protected override initEvent(): void {
    const { descBtn, rankBtn, enterBtn, addBtn, pvpBtn, autoBtn } = this.parts;
    this.onTap(descBtn, () => Alert.show(Language.getString("cppvp1"), { buttons: Alert.YES }));
    this.onTap(rankBtn, () => SwitchHelps.openWorldRank([RankType.CP_PVP_RANK]));
    bindRanksDot(rankBtn, RankType.CP_PVP_RANK);
    this.onTap(enterBtn, this.__enterHandler);
    this.onTap(addBtn, this.__addHandler);
    this.onTap(pvpBtn, this.__pvpHandler);
    autoBtn.on("change", this.__autoHandler, this);
    this.refreshOn([GEvent.CP_PVP_NOR_INFO, GEvent.GOODS_UPDATE, GEvent.CP_PVP_CHANGE_VIEW], this.updateView);
    this.addGevent(GEvent.CP_PVP_HP_DEL, this.__hpDelteHandler);
    // A run has begun, or the partner has come back from a duel.
    this.addGevent(GEvent.CP_PVP_NOR_INFO, this.checkAuto);
    // The page outlives a marriage, and even serves the next one.
    this.refreshOn([GEvent.CP_CPINFO], this.showPair);
  }

  protected override initData(): void {
    const { ticketItem, autoBtn } = this.parts;
    ticketItem.data = new GoodsInfo(pvpConf().ticket, 1);
    autoBtn.selected = App.cp.isAutoPvp;
    this.showPair();
    this.updateView();
  }

  /**
   * The player's look comes from the live model, which is given the sex separately; the partner's
   * comes from the couple's info, so it is as fresh as the last `CP_CPINFO`.
   */
  private showPair(): void {
    const { ownFigure, ownNameTxt, partnerFigure, partnerNameTxt } = this.parts;
    const { partnerBody: b, partnerSex: sex, sf, mask, partnerName } = App.cp.cpInfo;
    FigureUtils.updateAvatar({ ...App.player.model, sex: App.playerVo.sex }, ownFigure, LEFT_OUT);
    FigureUtils.updateAvatar({ b, sex, sf, mask }, partnerFigure, LEFT_OUT);
    ownNameTxt.text = App.playerVo.name;
    partnerNameTxt.text = partnerName;
  }

  private updateView(): void {
    this.updateBoxView();
    const isRunning = App.cp.cpPvpInfo.life > 0;
    this.parts.pvpGroup.visible = isRunning;
    this.parts.enterGroup.visible = !isRunning;
    if (isRunning) this.updatePvpView();
    else this.updateEnterView();
  }

  private updateBoxView(): void {
    const { boxList, winTxt, timeTxt } = this.parts;
    boxList.items = pvpBoxes();
    winTxt.text = String(App.cp.cpPvpInfo.max);
    // The countdown wants a moment, not a duration, so the seconds left in the week are added to
    // the server's clock.
    timeTxt.endSecond = App.clock.serverSecond + DateUtil.getEndWeekSec();
    // `waitingBox` gives -1 when nothing can be claimed; the row then turns to the first box.
    this.showGoal(Math.max(0, waitingBox(App.cp.cpPvpInfo)));
  }

  /** Turns the row to the first box that waits, but only when that is another, as the player may have scrolled on. */
  private showGoal(box: number): void {
    if (box === this.goal) return;
    this.goal = box;
    this.parts.boxList.scrollToIndex(box, "start");
  }

  private updateEnterView(): void {
    const { costTxt, enterBtn } = this.parts;
    const isEnough = canEnterPvp();
    const { needed } = pvpConf();
    costTxt.text = `${App.cp.getCpPvpTicket()}/${needed}`;
    costTxt.textColor = isEnough ? Color.x4eff28 : Color.xff2d2d;
    enterBtn.icon = isEnough ? RED_DOT : undefined;
    for (const light of this.lights) light.setLit(false);
  }

  private updatePvpView(): void {
    const { life, round } = App.cp.cpPvpInfo;
    this.parts.roundTxt.richText = Language.getString("cppvp2", round);
    this.parts.pvpBtn.icon = RED_DOT;
    // The lanterns light up one after another: with 3 lives the delays are 0, 150 and 300 ms.
    // Those already lit ignore the call, so a refresh in the middle of a run does not replay the
    // show.
    for (const [index, light] of this.lights.entries()) if (index < life) light.playToLight(index * LIGHT_STEP_MS);
  }

  /** The lantern of the lost life goes out before the player's eyes, and the last one ends the run. */
  private __hpDelteHandler(): void {
    // `life` is already the number after the loss, so the lost lantern has that very index. With 2
    // lives left, lanterns 0 to 2 are lit and number 2 goes out after half a second.
    const { cp } = App;
    const { life } = cp.cpPvpInfo;
    // Cleared first, so that the next `pageShown` does not play the same loss again.
    cp.hasLostLife = false;
    this.checkAuto();
    this.updateView();
    // Must follow `updateView`, which darkens all lanterns when no life is left or may start
    // lighting some; `setLit` overrides both and drops the tweens.
    for (const [index, light] of this.lights.entries()) light.setLit(index <= life);
    this.lights[life]?.playToDark(DARK_AFTER_MS);
    if (life === 0) App.ui.popup(null, CpPvpResultPopUI, null);
  }

  /**
   * Three cases: enough tickets ask for a confirmation to enter; too few lead to buying while
   * today's limit allows it, and otherwise to the `OutputAlert` for the ticket.
   */
  private __enterHandler(): void {
    const { purchases, ticket, needed } = pvpConf();
    if (canEnterPvp()) {
      const words = Language.getString("cppvp13", needed, new GoodsInfo(ticket, 1).name);
      Alert.show(words, { confirm: () => CpPvpMsgProxy.sendPvp(PvpOp.Enter) });
    } else if (App.cp.cpPvpInfo.buy >= purchases) OutputAlert.show(ticket);
    else this.__addHandler();
  }

  private __addHandler(): void {
    const { purchases, price, ticket } = pvpConf();
    // With 5 purchases a day and 2 made, 3 are left; at 0 a tip replaces the offer.
    const left = purchases - App.cp.cpPvpInfo.buy;
    if (left <= 0) {
      showTip("co30");
      return;
    }
    const words = Language.getString("cppvp7", price, new GoodsInfo(ticket, 1).name, left, purchases);
    Alert.show(words, { confirm: () => CpPvpMsgProxy.sendPvp(PvpOp.Buy) });
  }

  private __pvpHandler(): void {
    if (App.scene.isCanSwitc()) CpPvpMsgProxy.sendPvp(PvpOp.Fight);
  }

  private __autoHandler(): void {
    App.cp.isAutoPvp = this.parts.autoBtn.selected;
    this.checkAuto();
  }

  /**
   * Several events may call this in a row. Each call cancels the earlier timer, so the wait starts
   * anew instead of two duels being requested; with the box unticked or no lives left, it merely
   * cancels.
   */
  private checkAuto(): void {
    this.nextDuel?.();
    const { isAutoPvp, cpPvpInfo } = App.cp;
    if (isAutoPvp && cpPvpInfo.life > 0) this.nextDuel = ClockManager.setTimeout(this.startNext, this, NEXT_DUEL_MS);
  }

  /**
   * Everything is tested again because 1.5 seconds have passed: the page may be closed or hidden
   * by now, or the box unticked.
   */
  private startNext(): void {
    if (!this.disposed && this.visible && App.cp.isAutoPvp) this.__pvpHandler();
  }
}
