/*
 * Runs the rebirth page. A tap sends the request, and REVOLVELIFE_UPDATE brings the result:
 * __showUpStepPop finds the rise, moves curGrade up and tells it through a tip, with a plate first
 * at great moments, and then updateView redraws the page. The closing tip sends XIUXIANGIFT_POP,
 * on which the pack of the new grade may be offered. Task events redraw only the tasks. Much
 * depends on the difference between `grade`, read afresh from the player, and curGrade, which is
 * what the page shows.
 */
import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { GuideView } from "@/core/guide/GuideView";
import { holdGuides } from "@/core/guide/viewReports";
import { rebirthRow, shownRebirth, topRebirth } from "@/core/player/rebirth";
import { bindRedPoint } from "@/core/redpoint/bindRedPoint";
import { IconManager } from "@/core/resources/IconManager";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { isComplete, type TaskRecord } from "@/guide/task/TaskRecord";
import { taskEntry } from "@/guide/task/taskEntry";
import { GIFT_PACKS_SWITCH } from "@/shop/packs/rules";
import { REBIRTH_LINE } from "@/shop/push/pushPacks";
import { BonesData } from "@/widgets/bones/BonesData";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { PlateFrame } from "@/widgets/effects/PlateFrame";
import { sortByClaimState } from "@/widgets/kit/claimState";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { OpenFeaturesView } from "../../../unveiling/OpenFeaturesView";
import { TurnupSwitch } from "../../protocol";
import { rebirthTools } from "../../rebirthTools";
import { canBeReborn, REBIRTH_EVENTS, turnupChecks } from "../../redPoints";
import { godPowerFrom, isPeakGrade, stageOf, taskIdsOf } from "../../rules/rebirth";
import { TurnupMsgProxy } from "../../TurnupMsgProxy";
import { RebirthPlate, stageIcon, TurnupEffect, TurnupFont, turnupPicture } from "../../turnupArt";
import { RebirthPrePop } from "./RebirthPrePop";
import { RebirthStepPrePop } from "./RebirthStepPrePop";
import { RebirthTipB, RebirthTipM, RebirthTipS } from "./RebirthTip";
import { rebirthViewSkin } from "./RebirthView.skin";
import { ShenshiSkillPop } from "./ShenshiSkillPop";
import { StageCircle } from "./StageCircle";

/** Over the middle of the stage circle. */
const SEAL = { x: 250, y: 170 };
const GOD_LIGHT = { x: 36, y: 32, includeInLayout: false };
/** The task with which a newcomer begins. */
const GUIDED_TASK = 250_002;

/** Rebirth: the figure of the present grade, its tasks, and the break-through to the next. */
export class RebirthView extends BaseUI<PartsOf<typeof rebirthViewSkin>> {
  private readonly circle = new StageCircle();
  private readonly guard = new TapGuard();
  /**
   * Made when the first figure is shown and then kept; later grades only change its source.
   */
  private figure: BonesDisplay | undefined;
  /** The grade on show. It lags behind the player's until the rise has been told. */
  private curGrade = 0;
  /** The display quality is to be offered as the page closes. */
  private popGameSet = false;

  constructor() {
    super("RebirthView", rebirthViewSkin);
  }

  /**
   * While this holds, the figure is hidden at opening and the break-through cannot be reached.
   */
  private get isSealed(): boolean {
    return App.openfeatures.getStatus(TurnupSwitch.Main);
  }

  private get grade(): number {
    return shownRebirth(App.player.revolveLifeInfo.grade);
  }

  protected override initView(): void {
    const { points, guestTools, personGroup, stage, shenshiBtn, breakEffects } = this.parts;
    points.addChild(this.circle);
    // Other features register makers here. One may return nothing, and then no tool is added.
    for (const make of rebirthTools.values()) {
      const tool = make();
      if (tool) guestTools.addChild(tool);
    }
    personGroup.visible = !this.isSealed;
    // Added last to the stage, so it lies over the other pieces.
    if (this.isSealed) stage.addChild(new OpenFeaturesView().show(TurnupSwitch.Main, SEAL.x, SEAL.y));
    breakEffects.addChild(App.uiEffFactory.getMovieEffect()).play(TurnupEffect.ui_pojing);
    shenshiBtn.addChild(App.uiEffFactory.getMovieEffect().set(GOD_LIGHT)).play(TurnupEffect.ui_shenshi);
  }

  protected override initEvent(): void {
    const { breakBtn, breakEffects, previewBtn, fucBtn, lvBtn, shenshiBtn, giftBtn } = this.parts;
    const grade = () => App.turnup.getCurShenShiGrade();
    // The button and the light do the same and share one guard, so that quick taps on both are
    // judged together.
    for (const call of [breakBtn, breakEffects]) {
      this.onTap(call, () => {
        if (this.guard.accept()) TurnupMsgProxy.sendRebirth();
      });
    }
    this.onTap(previewBtn, () => App.ui.popup(UIConst.TURNUP, RebirthPrePop));
    this.onTap(lvBtn, () => App.ui.popup(UIConst.TURNUP, RebirthStepPrePop));
    this.onTap(shenshiBtn, () => App.ui.popup(UIConst.TURNUP, ShenshiSkillPop, null, grade(), true));
    this.onTap(fucBtn, () => SwitchHelps.openTurnupFuc());
    // The pack is looked up at the tap, since the offer may have changed since the button was
    // shown.
    this.onTap(giftBtn, () => SwitchHelps.openPushPack(this.offeredPack));
    bindRedPoint(previewBtn, turnupChecks.checkTurnupFucRP, REBIRTH_EVENTS);
    bindRedPoint(fucBtn, turnupChecks.checkTurnupFucRP, REBIRTH_EVENTS);
    this.addGevent(GEvent.REVOLVELIFE_UPDATE, this.__infoUpdateHandler);
    this.addGevent(GEvent.TASK_REBIRTH_UPDATE, this.__updataTaskHandler);
    this.addGevent(GEvent.AVATAR_SHOW, this.__showRevoleNum);
    this.addGevent(GEvent.XIUXIANGIFT_POP, this.__giftPopHandler);
    // Runs as the page closes and reads the flag only then, as it may be set at any time while the
    // page is open.
    this.own(() => this.popGameSet && void App.ui.showPopup("GameQuaSetPopUI"));
    // With its own handler, a change of packs or switches touches only the tools and leaves figure
    // and tasks alone.
    this.refreshOn([GEvent.GOODPACKAGE_UPDATE, GEvent.SWITCH_CHANGE], this.updateTools);
  }

  protected override initData(): void {
    // Must come before updateView, which draws from curGrade. A rise that happened while the page
    // was closed is taken over silently; only one that arrives while it is open is told.
    this.curGrade = this.grade;
    this.updateView();
    App.guide.execute(GuideView.Turnup, 2, this.parts.previewBtn);
  }

  /**
   * Undefined when the list of open packs for this line is empty.
   */
  private get offeredPack() {
    return App.directBuy.getOpenPushPackList(REBIRTH_LINE)[0];
  }

  private updateView(): void {
    this.showGradeLab();
    this.showAvatar();
    this.updateTools();
    this.__updataTaskHandler();
  }

  private __infoUpdateHandler(): void {
    // Kept because the next call may move curGrade. An update that brings no rise leaves both
    // equal, and the page is not redrawn.
    const before = this.curGrade;
    this.__showUpStepPop();
    if (this.curGrade !== before) this.updateView();
  }

  /** The function has been unveiled over this page. */
  private __showRevoleNum(): void {
    // Undoes the hiding in initView. The tasks follow, because the break-through depends on the
    // seal too.
    this.parts.personGroup.visible = true;
    this.__updataTaskHandler();
  }

  private showGradeLab(): void {
    const { nameTxt, stepGroup, stepIcon, stepNum, circleBg, topAttrs, topGroup, tasks } = this.parts;
    const row = rebirthRow(this.curGrade);
    if (!row) return;
    const isPeak = isPeakGrade(this.curGrade);
    nameTxt.text = row.name ?? "";
    // Grade 0 has no stage number, so the group is hidden here and not filled further down.
    stepGroup.visible = this.curGrade > 0;
    circleBg.source = turnupPicture(isPeak ? "circle5" : "circle3");
    topAttrs.compare(TemplateManager.getAttriTempsById(row.attrid));
    // At the top grade the attribute summary takes the place of the task list.
    topGroup.visible = this.curGrade >= topRebirth();
    tasks.visible = !topGroup.visible;
    if (this.curGrade > 0) {
      stepIcon.source = stageIcon(stageOf(row));
      const font = isPeak ? TurnupFont.Peak : TurnupFont.Stage;
      App.bitmapNum.getView(font, App.turnup.getRebirthStr(this.curGrade), 0, stepNum);
    }
    this.circle.show(this.curGrade);
  }

  private showAvatar(): void {
    const name = rebirthRow(this.curGrade)?.modulstr;
    // Without a model name the figure shown before stays.
    if (!name) return;
    this.figure ??= this.parts.personGroup.addChild(new BonesDisplay());
    // The name of the bones is the model name followed by the sex: `role` and 1 would give
    // `role1`.
    this.figure.source = IconManager.getBonesFigure(`${name}${App.playerVo.sex}`);
  }

  private updateTools(): void {
    const { giftBtn, shenshiBtn } = this.parts;
    giftBtn.visible = isopen(GIFT_PACKS_SWITCH, false) && this.offeredPack !== undefined;
    // Needs the switch as well as the grade; the grade that godPowerFrom() gives is already
    // enough.
    shenshiBtn.visible = isopen(TurnupSwitch.GodPower, false) && this.grade >= godPowerFrom();
  }

  private __updataTaskHandler(): void {
    const { taskList, breakBtn, breakEffects } = this.parts;
    // Goes by the player's own grade and not by curGrade, since a task event may arrive before the
    // page has caught up. Ids without a task record are left out below.
    const tasks = taskIdsOf(rebirthRow(this.grade))
      .map((tid) => App.task.getTaskByIdAndType(tid, TaskType.Rebirth))
      .filter((task): task is TaskRecord => task !== undefined);
    taskList.items = sortByClaimState(
      tasks.map((task) => taskEntry(task)),
      ({ state }) => state,
    );
    // The rewards of rebirth wait for the seal to break, and so does rebirth itself.
    breakBtn.visible = breakEffects.visible = canBeReborn() && !this.isSealed;
    // The guide is called only when the button is there to be pointed at.
    if (breakBtn.visible) App.guide.execute(GuideView.Rebirth, 1, breakBtn);
    this.showGuide();
  }

  /** Points a newcomer at the tasks, until he has done the one to begin with. */
  private showGuide(): void {
    const listed = taskIdsOf(rebirthRow(this.curGrade));
    const task = App.task.getTaskByIdAndType(GUIDED_TASK, TaskType.Rebirth);
    // A grade that lists no tasks passes the first test as well, so the arrow then depends only on
    // the guided task having a record and not being complete.
    const isDue = (listed.length === 0 || listed.includes(GUIDED_TASK)) && task !== undefined && !isComplete(task);
    this.parts.guideArrow.source = isDue ? IconManager.getBonesByName(BonesData.GUIDE_ARROW) : "";
  }

  /** A new stage is told larger than a step within one. */
  private __showUpStepPop(): void {
    const { curGrade, grade } = this;
    // An equal or lower grade is no rise and leaves curGrade alone.
    if (grade <= curGrade) return;
    const [before, after] = [rebirthRow(curGrade), rebirthRow(grade)];
    // Moved up before anything is told, so that another update during a plate or tip finds no rise
    // and does not tell it twice.
    this.curGrade = grade;
    // From here on the effects grow richer, for a device that may not keep up.
    if (curGrade === 0 && !App.gamesetting.info.qua) this.popGameSet = true;
    // The new grade is already taken over, so without one of the rows the page is still redrawn,
    // only without a tip.
    if (!before || !after) return;
    const isNewStage = stageOf(after) > stageOf(before);
    const hasGodPower = isopen(TurnupSwitch.GodPower, false) && grade >= godPowerFrom();
    // If god power began at grade 20, a new stage at 10 would get RebirthTipB and one at 20
    // RebirthTipM. A step within a stage gets RebirthTipS, even at 21.
    const Tip = isNewStage ? (hasGodPower ? RebirthTipM : RebirthTipB) : RebirthTipS;
    // `curGrade` is the local copy from before the rise, not the field, which has moved on. The
    // tip works out the old god power from it.
    const tell = () => App.ui.popup(UIConst.TURNUP, Tip, null, before, after, curGrade);
    // The first rebirth is tested first, so a jump from 0 straight to a peak grade would play only
    // this plate. The second plate marks the crossing into the peaks and does not return for later
    // peak grades.
    if (curGrade === 0) this.playPlate(RebirthPlate.Reborn, tell);
    else if (isPeakGrade(grade) && !isPeakGrade(curGrade)) this.playPlate(RebirthPlate.Ascended, tell);
    else tell();
  }

  /** A great moment has a picture and a verse before its gains are told. */
  private playPlate(name: string, done: () => void): void {
    const plate = new PlateFrame();
    // Ties the plate to the page, so that it does not outlive it.
    this.own(() => plate.dispose());
    holdGuides(plate);
    // Bound before the plate is shown, so that its completion cannot be missed. The tip opens only
    // then.
    plate.on("complete", done);
    plate.show(name);
  }

  /** Offers the pack of the stage that has just begun. */
  private __giftPopHandler(): void {
    const pack = this.offeredPack;
    // The match must be exact: at grade 5 a pack for 5 opens by itself, while one for 4 does not
    // and is left to the gift button.
    if (isopen(GIFT_PACKS_SWITCH, false) && pack?.value1 === this.grade) SwitchHelps.openPushPack(pack);
  }
}
