/*
 * Drives the grade page of a card system: it fills the parts from the card manager, answers taps
 * and redraws on events. Taps open a popup, ask for another page or lead to an upgrade request;
 * the page itself changes no grade and shows a new one when an event brings it. The handler of the
 * grade event compares the remembered grade with the current one, celebrates a rise, redraws and
 * then lets a one-key run go on. Readings of grade and experience go through `track`, so it has to
 * be right before `initData` runs.
 */
import { rankTypeEnterBtn } from "@/activity/races/views/rankTypeEnterBtn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Tween } from "@/engine";
import { UpgradeCritSecUtils } from "@/widgets/crit/UpgradeCritSecUtils";
import { UpgradeCritUtils } from "@/widgets/crit/UpgradeCritUtils";
import { EffectData } from "@/widgets/effects/EffectData";
import { popInSides } from "@/widgets/effects/popInSides";
import { BAR_GLINT } from "../../advanceArt";
import type { CardManager } from "../../CardManager";
import { CardPage } from "../../CardPage";
import { DEFAULT_CARD, MAIN_TRACK } from "../../rules/CardState";
import { capOf, gradeAttrs, trackAttrs, trainedAttrs } from "../../rules/cardAttrs";
import { starWithinStep, stepOf } from "../../rules/curves";
import { costOf, rowsOf } from "../../rules/upgradeRows";
import { offerUpgradeGift } from "../../upgradeGifts";
import { actOn } from "../actOn";
import { OneKeyRun } from "../OneKeyRun";
import { addPageLinks } from "../parts/addPageLinks";
import { popOver } from "../popOver";
import { AdvanceSkillPop, shownSkill } from "../popups/AdvanceSkillPop";
import { BaseAdvanceSkillTip, type Steps } from "../popups/BaseAdvanceSkillTip";
import { CardAttrPop } from "../popups/CardAttrPop";
import { PillPoolPop } from "../popups/PillPoolPop";
import { type AdvancedViewParts, advancedViewSkin } from "./BaseAdvancedView.skin";
import { TalentItem } from "./TalentItem";

const UNVEIL_MS = 600;

/** The grade page of a card system: feeding the track, with its skill, talents and pills around the figure. */
export class BaseAdvancedView extends BaseUI<AdvancedViewParts> {
  /** Which track it shows. A system with a track for each card sets it, and then calls `initData`. */
  protected track = MAIN_TRACK;
  /**
   * The grade the page last took note of, not the live one. The update handler compares the two to
   * tell a rise from mere experience. `initData` resets it, so changing `track` without that call
   * would compare the grades of two different tracks.
   */
  protected curGrade = 0;
  /**
   * The callbacks read `track` when they are called, not when the run is built, so a later change
   * of track applies to the verdicts and requests that follow.
   */
  private readonly oneKeyRun = new OneKeyRun(this, this.parts.onekeyBtn, {
    verdict: () => this.cards.rules.grade(this.track, true),
    send: () => this.cards.requests.sendGrade(true, this.track),
    switched: (on) => this.updateOnekeyBtnState(on),
  });

  constructor(
    protected readonly cards: CardManager,
    id = "BaseAdvancedView",
  ) {
    super(id, advancedViewSkin);
  }

  protected get curUgTemplate(): UpgradeTemp | undefined {
    return this.cards.trackRow(this.track);
  }

  protected override initView(): void {
    const { cards, parts } = this;
    const { types, poolPill, gradeArt, races } = cards.system;
    if (gradeArt) parts.starView.pictures = gradeArt.stars;
    parts.bgImg.source = gradeArt?.backdrop ?? null;
    parts.fetterBtn.visible = types.fetter !== undefined;
    parts.pillBtn.visible = poolPill !== undefined;
    this.initTalent();
    addPageLinks(parts.linkGroup, "grade", cards);
    // Added after the talents, so it stands below them in the column.
    if (races) parts.talentGroup.addChild(rankTypeEnterBtn(races));
  }

  protected initTalent(): void {
    const { cards, parts } = this;
    for (const talent of rowsOf(cards.system.types.talent)) parts.talentGroup.addChild(new TalentItem(cards, talent));
  }

  protected override initEvent(): void {
    const { cards, parts } = this;
    const { useEvent, offersUpgradeGift, types } = cards.system;
    this.onTap(parts.upgradeBtn, this.__upgradeBtnHandler);
    this.onTap(parts.onekeyBtn, this.__onekeyBtnHandler);
    this.onTap(parts.attrBtn, this.__attrBtnHandler);
    this.onTap(parts.godSkillBtn, this.__skillBtnHandler);
    this.onTap(parts.pillBtn, () => popOver(PillPoolPop, cards));
    this.onTap(parts.wearBtn, this.__wearBtnHandler);
    this.onTap(parts.fetterBtn, this.__fetterBtnHandler);

    const gradeEvent = cards.system.channels.grade?.event;
    if (gradeEvent) this.addGevent(gradeEvent, this.__infoUpdateHandler);
    // The grade event has its own handler, which ends up redrawing as well. Leaving it in this
    // list would redraw the page twice for one piece of news.
    const others = [...cards.events, ...(useEvent ? [useEvent] : [])].filter((event) => event !== gradeEvent);
    this.refreshOn(others, this.updateView);
    this.addGevent(GEvent.AVATAR_SHOW, this.__avatarShow);
    if (offersUpgradeGift) this.addGevent(GEvent.UPGRADEGIFT_POP, () => offerUpgradeGift(types.grade ?? 0));
    this.addGevent(GEvent.UPGRADE_CRIT_INFO, ({ masType, crits }) => {
      // The event also carries news of other upgrade types, and their crits must not play on this
      // bar.
      if (masType !== types.grade) return;
      for (const crit of crits) UpgradeCritSecUtils.do(parts.proBar, crit);
    });
  }

  protected override initData(): void {
    // Set before anything is drawn, so opening the page celebrates nothing: the first update
    // compares against the grade the player already had.
    this.curGrade = this.getCurGrade();
    this.updateView();
    if (App.gamesetting.tweenPlay) this.playUpTween();
    if (App.openfeatures.getStatus(this.cards.system.switchId)) this.unveil();
  }

  protected getCurGrade(): number {
    return this.cards.getGrade(this.track);
  }

  protected getCurExp(): number {
    return this.cards.getGradeExp(this.track);
  }

  /** For a player who has come in before the system was announced, the figure makes an entrance. */
  private unveil(): void {
    // The figure stays hidden until `AVATAR_SHOW` arrives, which the timer sends after 600 ms.
    // Without that event `__avatarShow` would not run and the figure would stay out of sight.
    this.parts.figure.figureView.visible = false;
    App.openfeatures.unveil(this.cards.system.switchId);
    ClockManager.setTimeout(() => DispatcherManager.dispatch(GEvent.AVATAR_SHOW), this, UNVEIL_MS);
  }

  protected __avatarShow(): void {
    const { figureView } = this.parts.figure;
    // An `AVATAR_SHOW` that finds the figure already visible is ignored, so the burst accompanies
    // a real entrance only.
    if (figureView.visible) return;
    figureView.visible = true;
    this.showLevelEffect();
  }

  private playUpTween(): void {
    const { attrBtn, wearBtn, fetterBtn, pillBtn, godSkillBtn, talentGroup, specialAttr } = this.parts;
    // The talent column is read at this moment, so the children that `initView` put there, the
    // ranking button included, pop in with the skill button.
    popInSides([attrBtn, wearBtn, fetterBtn, pillBtn], [godSkillBtn, ...talentGroup.children]);
    specialAttr.mpTween();
    this.playScaleTween();
  }

  /** The way to other screens flashes up. */
  private playScaleTween(): void {
    for (const button of this.parts.linkGroup.children) {
      Tween.get(button.set({ alpha: 0.5, zoom: 0.8 }))
        .to({ alpha: 0.83, zoom: 1 }, 20)
        .to({ alpha: 1, zoom: 1.2 }, 10)
        .to({ zoom: 1 }, 10);
    }
  }

  protected updateView(): void {
    const row = this.curUgTemplate;
    // Without a row for the track nothing is cleared: the page keeps what it showed before.
    if (!row) return;
    this.showAvatar();
    this.showProgress(row);
    this.showSkillInfo();
    this.showRedPoints();
    this.updateCap();
  }

  protected updateCap(): void {
    this.parts.power.update(this.shownPower());
  }

  protected shownPower(): number {
    // No track is passed on, so changing `track` by itself does not change this number.
    return capOf(...trainedAttrs(this.cards));
  }

  /** The card whose look the page shows. */
  protected pictured(): UpgradeTemp | undefined {
    const { cards, track } = this;
    // Where each card has its own track, the track number doubles as the card number. Otherwise
    // the page shows the current card, and `||` turns a 0 from `getCurrIll` into the default one.
    return cards.cardRow(cards.system.gradePerCard ? track : cards.getCurrIll() || DEFAULT_CARD);
  }

  protected showAvatar(): void {
    const { cards, parts } = this;
    const card = this.pictured();
    parts.figure.show(cards.system, card);
    // A missing card empties the name rather than leaving the last one standing. The special
    // attribute panel hides in the same case, since it turns undefined into an empty text.
    parts.nameLab.set({ text: card?.name ?? "", quality: card?.qua ?? 0 });
    this.__showSpecialAttr(card);
  }

  protected __showSpecialAttr(card: UpgradeTemp | undefined): void {
    this.parts.specialAttr.upgradeTemp = card;
  }

  protected __upgradeBtnHandler(): void {
    const { cards, track } = this;
    // `false` marks a single upgrade, where the one-key run sends `true`. Nothing is redrawn here;
    // the result shows once the grade event comes back.
    actOn(cards.rules.grade(track), () => cards.requests.sendGrade(false, track));
  }

  protected __onekeyBtnHandler(): void {
    this.oneKeyRun.toggle();
  }

  protected __attrBtnHandler(): void {
    popOver(CardAttrPop, 0, this.cards);
  }

  protected __skillBtnHandler(): void {
    popOver(AdvanceSkillPop, this.cards);
  }

  protected __wearBtnHandler(): void {
    DispatcherManager.dispatch(GEvent.TOG_CHANGE, CardPage.Cards);
  }

  protected __fetterBtnHandler(): void {
    DispatcherManager.dispatch(GEvent.TOG_CHANGE, CardPage.Fetters);
  }

  protected __infoUpdateHandler(): void {
    const row = this.curUgTemplate;
    // The old grade has to be read before `curGrade` is overwritten, since `celebrate` needs both.
    // The run goes on last, when the page already shows the outcome of the previous request.
    const [before, grade] = [this.curGrade, this.getCurGrade()];
    this.curGrade = grade;
    if (row) this.celebrate(row, before);
    // Comes before the redraw, so the bar has not yet been given the new values by this handler.
    if (this.oneKeyRun.on) UpgradeCritUtils.doOneKey(this.parts.proBar);
    this.updateView();
    this.oneKeyRun.goOn();
  }

  /** Runs on any news of the track, before the page is redrawn. */
  protected celebrate(row: UpgradeTemp, gradeBefore: number): void {
    // Going from step 1 to step 2 opens the popup and plays no burst here. A higher grade within
    // the same step plays the burst alone, and news that leaves the grade as it was, such as added
    // experience, does neither.
    const steps = { before: stepOf(row, gradeBefore), after: stepOf(row, this.curGrade) };
    if (steps.after > steps.before) this.showAdvancePop(row, gradeBefore, steps);
    else if (this.curGrade > gradeBefore) this.showLevelEffect();
  }

  /** Announces a new step, the first included. */
  protected showAdvancePop(row: UpgradeTemp, gradeBefore: number, steps: Steps): void {
    popOver(BaseAdvanceSkillTip, this.cards, row, gradeBefore, steps);
  }

  protected updateOnekeyBtnState(on: boolean): void {
    this.parts.onekeyBtn.label = Language.getString(on ? "6" : "store088");
    this.showRedPoints();
  }

  protected showProgress(row: UpgradeTemp): void {
    const { cards, parts } = this;
    const grade = this.getCurGrade();
    const atTop = grade >= row.maxgrade;
    // The top grade has no successor to compare with, so `next` stays undefined. The bar is then
    // filled under a caption, and the stamp replaces the cost and buttons.
    const next = atTop ? undefined : gradeAttrs(cards, row, grade + 1);

    this.updateStepNum(stepOf(row, grade));
    parts.starView.value = starWithinStep(grade);
    parts.attrs.compare(trackAttrs(cards, row), next);
    if (atTop) this.fillBar("public014");
    else this.showExp(row, grade, this.getCurExp());
    parts.haveLab.cost = { tid: costOf(row).tid, count: cards.curve.addStageCost3(row, grade) };
    parts.costGroup.visible = !atTop;
    parts.maxGradeImg.visible = atTop;
  }

  protected updateStepNum(step: number): void {
    this.parts.stepView.updateStep(step);
  }

  protected showExp(row: UpgradeTemp, grade: number, totalExp: number): void {
    const { curve } = this.cards;
    // Experience is a running total, so the bar needs the start of this grade taken off both
    // numbers. If this grade starts at 300 and the next at 500, a total of 350 shows as 50/200.
    const from = curve.needExp(row, grade);
    const maximum = curve.needExp(row, grade + 1) - from;
    // A total below the start of the grade counts as 0: with 280 against a start of 300 the label
    // reads 0, not -20.
    const value = Math.max(0, totalExp - from);
    this.parts.proBar.set({ labelFunction: () => `${value}/${maximum}`, maximum, value });
    this.parts.barGlint.key = value > 0 ? BAR_GLINT : undefined;
  }

  protected fillBar(captionKey: string): void {
    // One out of one draws a full bar whatever the experience is. The label function has to be
    // replaced too, because the one from `showExp` would go on showing its captured fraction.
    this.parts.proBar.set({ labelFunction: () => Language.getString(captionKey), maximum: 1, value: 1 });
    this.parts.barGlint.key = undefined;
  }

  protected showSkillInfo(): void {
    const { cards, parts } = this;
    const skill = shownSkill(cards);
    // Step 0 means locked: the button gets the unlit look and a different caption. From step 1 on
    // the caption carries the skill's grade.
    const unlocked = cards.getStep() > 0;
    const levelKey = cards.system.types.step ? "children45" : "public105";
    const label = unlocked ? Language.getString(levelKey, cards.getSkillGrade()) : Language.getString("trump16", 1);
    parts.godSkillBtn.visible = skill !== undefined;
    if (skill) parts.godSkillBtn.show(IconManager.getSkillIconByIcon(skill.icon ?? 0), label, unlocked);
  }

  /** Whether the one-key button has its red dot. */
  protected clickRp(): boolean {
    return this.cards.rules.reachesNextGrade(this.track);
  }

  /** The name of the pills, until a card's stars have made room to count. */
  private pillLabel(): string {
    const room = this.cards.getMaxPill();
    // With room for 10 and a count of 3 this reads 3/10; with no room it falls back to the plain
    // name.
    return room > 0 ? `${this.cards.getStarSwalllow()}/${room}` : Language.getString("advance_pills");
  }

  protected showRedPoints(): void {
    const { rules, dots } = this.cards;
    const { onekeyBtn, godSkillBtn, pillBtn, wearBtn, fetterBtn } = this.parts;
    // The dot is held back while a run is on. `updateOnekeyBtnState` calls this method at each
    // switch, so the dot can return as soon as the run stops.
    showRedPoint(onekeyBtn, !this.oneKeyRun.on && this.clickRp());
    showRedPoint(godSkillBtn, rules.skill().ok);
    pillBtn.label = this.pillLabel();
    showRedPoint(pillBtn, rules.poolPill().ok);
    showRedPoint(wearBtn, dots.cards());
    showRedPoint(fetterBtn, dots.fetters());
  }

  protected showLevelEffect(): void {
    const { figure } = this.parts;
    const burst = App.uiEffFactory.getBurst(EffectData.QIANGHUA, figure.width / 2, figure.height / 2);
    // The burst is placed by its own coordinates at the middle of the figure, so it is kept out of
    // the group's layout.
    figure.addChild(burst).includeInLayout = false;
  }
}
