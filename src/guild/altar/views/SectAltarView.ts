/*
 * Runs the altar's draws. A tap opens a session and sends the request; the altar info that answers
 * it names the won slots, and the light runs to the first of them. When it stops, the won slots
 * play, the prizes are shown and the session ends. The session and the runing flag together block
 * a second draw meanwhile. The prizes themselves arrive separately and wait in App.lottery until
 * showAwards takes them.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { MarqueePlugin } from "@/core/ui/plugins/MarqueePlugin";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { boxPrizes } from "@/draw/shared/boxPrizes";
import { DrawSession } from "@/draw/shared/DrawSession";
import { DrawRewardPreviewPop } from "@/draw/shared/views/LotterySkgmHelpPop";
import type { PartsOf } from "@/engine";
import { OutputAlert } from "@/widgets/buy/OutputAlert";
import { popInSides } from "@/widgets/effects/popInSides";
import { TweenPlugin } from "@/widgets/effects/TweenPlugin";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { GUILD_COIN } from "../../model/rules";
import { ALTAR_DRAW, ALTAR_SOURCE, AltarRequest } from "../protocol";
import { altarChecks } from "../redPoints";
import { ALTAR_SLOTS, altarPrice, isBigAward, oddsName, openSteps, STEP_LEVELS } from "../rules";
import { sectAltarSkin } from "./SectAltarView.skin";

/** Light that goes out from the altar as the page opens. */
const WAVES = 3;
const IDLE_MS = 500;
const RUN_MS = 3000;
/** The won slots are admired before the prizes cover them. */
const ADMIRE_MS = 500;
/** The won slots are told right after the prizes, or never if the link was lost between them. */
const SLOTS_MS = 500;

/** The guild's draw: a light runs round eight prizes, and stops on a won one. */
export class SectAltarView extends BaseUI<PartsOf<typeof sectAltarSkin>> {
  private readonly marquee = new MarqueePlugin();
  private readonly session: DrawSession;
  /** The light runs, or its prizes are about to be shown. */
  private runing = false;

  constructor() {
    super("SectAltarView", sectAltarSkin);
    this.session = new DrawSession(this, ALTAR_SOURCE);
    this.own(() => this.marquee.dispose());
    // Whoever leaves while the light runs finds the prizes in the box.
    this.own(() => this.showAwards());
  }

  protected override initView(): void {
    this.marquee.maxIndex = ALTAR_SLOTS;
    this.marquee.on("change", this.light, this);
    this.marquee.on("complete", this.admire, this);
    this.marquee.standby(IDLE_MS);
    // The choice is kept in the model, so it survives closing the page.
    this.parts.skipBox.selected = App.sectAltar.checkSkipEff;
    popInSides(this.parts.itemArr);
    if (App.gamesetting.tweenPlay) TweenPlugin.showLogoTweenWithDiffusion(this.parts.altarImg, 0, 0, WAVES);
  }

  protected override initEvent(): void {
    const { oneBtn, tenBtn, stepBtn, coinsBtn, descBtn, skipBox } = this.parts;
    this.onTap(oneBtn, () => this.draw(1));
    // Counted at the tap: with 4 draws left today, the larger button draws 4.
    this.onTap(tenBtn, () => this.draw(App.sectAltar.manyDraws));
    this.onTap(stepBtn, this.turn);
    this.onTap(coinsBtn, () => OutputAlert.showSources(GUILD_COIN));
    this.onTap(descBtn, () => App.ui.popup(null, DrawRewardPreviewPop, null, oddsName(App.sectAltar.step)));
    this.addEnginEvent(skipBox, "change", () => {
      App.sectAltar.checkSkipEff = skipBox.selected;
    });
    this.addGevent(GEvent.SECT_ALTAR_INFO, this.onInfo);
    // The wait gives the won slots time to arrive. If they do, the light is running and showCutOff
    // does nothing; if not, it shows the prizes without the light.
    this.addGevent(GEvent.LOTTERY_SKGM_GOODS, () => ClockManager.setTimeout(this.showCutOff, this, SLOTS_MS));
    // A change in coins touches only prices and buttons, so the slots are not redrawn.
    this.refreshOn([GEvent.FAMILY_COST], this.updateCost);
  }

  protected override initData(): void {
    this.updateView();
    this.showAwards();
  }

  /**
   * Both are needed: the session covers the wait for an answer, and runing covers the light and
   * the pause after it.
   */
  private get isFree(): boolean {
    return !this.session.busy && !this.runing;
  }

  private updateView(): void {
    const { step } = App.sectAltar;
    const slots = App.sectAltar.getSectAltarList();
    // A step with fewer prizes than cells leaves the remaining cells with undefined.
    for (const [index, cell] of this.parts.itemArr.entries()) cell.show(slots[index], false);
    this.parts.stepTxt.text = Language.getString("family_altar_step", step);
    this.parts.bigAwards.goods = slots.filter((slot) => isBigAward(slot, step));
    this.updateCost();
  }

  private updateCost(): void {
    const { oneCostTxt, tenCostTxt, oneBtn, tenBtn, draws, doneImg } = this.parts;
    const { manyDraws, step } = App.sectAltar;
    draws.visible = manyDraws > 0;
    doneImg.visible = manyDraws === 0;
    const coins = App.family.fShopCion;
    // A step without a configured price shows 0.
    const show = (costTxt: typeof oneCostTxt, price = 0) =>
      costTxt.set({ text: `${coins}/${price}`, textColor: coins >= price ? Color.C : Color.D });
    show(oneCostTxt, altarPrice(step, 1));
    show(tenCostTxt, altarPrice(step, manyDraws));
    oneBtn.label = Language.getString("family293", 1);
    tenBtn.label = Language.getString("family293", manyDraws);
    // The button shares its check with the altar's red dot, so the two agree on whether the draws
    // can be paid.
    showRedPoint(tenBtn, altarChecks.CheckSectAltarTenRP());
  }

  private draw(draws: number): void {
    if (!this.isFree) return;
    // At a price of 100 with 30 coins held, 70 are missing; the player is then shown how to get
    // them and no session begins.
    const missing = (altarPrice(App.sectAltar.step, draws) ?? 0) - App.family.fShopCion;
    if (missing > 0) OutputAlert.show(GUILD_COIN, missing);
    else if (this.session.begin()) FamilyMsgProxy.sendFamily(ALTAR_DRAW, draws);
  }

  /** A young guild has but one step. */
  private turn(): void {
    // At guild level 3 one step is open, and the tip names level 4, where the second begins. At
    // level 0 none is open and it names level 1.
    const steps = openSteps(App.family.familyInfo.g ?? 0);
    if (steps <= 1) showTip("family_altar_young", STEP_LEVELS[steps] ?? 0);
    else if (this.isFree) App.socket.sendArgs(AltarRequest.turn);
  }

  /**
   * Info with won slots during a session answers a draw. Any other info redraws the page, unless
   * the light is running; finish catches up on that afterwards.
   */
  private onInfo(): void {
    const { drawn } = App.sectAltar.sectAltarInfo;
    if (this.session.busy && drawn) this.run(drawn);
    else if (!this.runing) this.updateView();
  }

  /**
   * The light can stop on only one slot, so it takes the first won one; admire plays them all. An
   * empty list falls back to slot 0.
   */
  private run([target = 0]: readonly number[]): void {
    // Set before the session hears of the answer, so that isFree cannot turn true in between.
    this.runing = true;
    this.session.answered();
    // Skipping leaves out only the light: the won slots still play and finish still follows.
    if (App.sectAltar.checkSkipEff) {
      this.admire();
      return;
    }
    // Ends the idle running that initView or finish started, before the real run begins.
    this.marquee.stop();
    this.marquee.start(target, RUN_MS, IDLE_MS);
  }

  private admire(): void {
    // Several draws may win the same slot, and the set plays it once: [3, 3, 5] plays slots 3 and
    // 5.
    for (const index of new Set(App.sectAltar.sectAltarInfo.drawn)) this.parts.itemArr[index]?.playWin();
    this.own(ClockManager.setTimeout(this.finish, this, ADMIRE_MS));
  }

  /**
   * Reached both after the light and when it is skipped. The redraw comes last and picks up any
   * info that onInfo held back, such as the draws now left.
   */
  private finish(): void {
    this.runing = false;
    this.showAwards();
    this.marquee.standby(IDLE_MS);
    this.session.end();
    this.updateView();
  }

  /**
   * The session ends only if there were prizes to show; otherwise it stays as it is.
   */
  private showCutOff(): void {
    if (!this.runing && this.showAwards()) this.session.end();
  }

  /** Also those of a draw that a reload has cut off. Answers whether there were any. */
  private showAwards(): boolean {
    const result = App.lottery.takeResult(ALTAR_SOURCE);
    if (result) boxPrizes(result);
    return result !== undefined;
  }

  /**
   * Sets all the cells at each change, so the one that the light has just left goes dark.
   */
  private light(): void {
    for (const [index, cell] of this.parts.itemArr.entries()) cell.lit = index === this.marquee.currIndex;
  }
}
