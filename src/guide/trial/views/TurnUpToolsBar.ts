/*
 * Keeps the trial bar in step with the task list and turns a tap into a claim or a way to
 * progress. `updateTask` picks the current trial, stores it, draws it and then lets `updateArrow`
 * set the effects and the automatic claim. `currTaskVo` may hold a task that is no longer open,
 * whereas `App.task.taskTurnVo` is undefined when none is. Tap and timer both end in `claim`,
 * which sends the request; the bar moves on only when a task update arrives.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { StaticData } from "@/core/config/StaticData";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { GuideView } from "@/core/guide/GuideView";
import { TaskHelp } from "@/core/links/TaskHelp";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { MS_PER_SECOND } from "@/core/time/units";
import { FuncOpenAction } from "@/core/ui/actions/FuncOpenAction";
import { BarView } from "@/core/ui/views/BarView";
import { singleton } from "@/core/utils/singleton";
import type { DisplayObject, Group, PartsOf } from "@/engine";
import { BarType } from "@/mainui/BarType";
import { TopToolsBar } from "@/mainui/bars/TopToolsBar";
import { EffectData } from "@/widgets/effects/EffectData";
import { colors, cssColor } from "@/widgets/theme";
import { SceneType } from "@/world/map/rules";
import { TaskCondition, TaskType } from "../../task/protocol";
import { TaskMsgProxy } from "../../task/TaskMsgProxy";
import { isClaimable, type TaskRecord } from "../../task/TaskRecord";
import { currentTrial } from "../currentTrial";
import { TrialEffect } from "../trialArt";
import { turnUpBarSkin } from "./TurnUpToolsBar.skin";

const GUIDE_STEP = 1;
/** The current trial task. A complete one is claimed by a tap, or by itself after the `p1` seconds of its row. */
export class TurnUpToolsBar extends BarView<PartsOf<typeof turnUpBarSkin>> {
  /** The task last shown, which outlives the end of the list. */
  currTaskVo: TaskRecord | undefined;

  protected override _barType = BarType.TurnUp;
  private cancelAutoClick: (() => void) | undefined;

  static get instance(): TurnUpToolsBar {
    return singleton(TurnUpToolsBar);
  }

  constructor() {
    super("TurnUpToolsBar", turnUpBarSkin);
  }

  get infoGroup(): Group {
    return this.parts.infoGroup;
  }

  /** The way to the furnace, which stands in the top bar. */
  get lianYaoBtn(): DisplayObject | undefined {
    return TopToolsBar.instance.getEntranceByType("refining");
  }

  protected override initEvent(): void {
    this.onTap(this.infoGroup, this.pursueTask);
    this.addGevent(GEvent.TASK_TEST_UPDATE, this.updateTask);
    this.addGevent(QVEvent.SCENE_SWITCH, this.updateArrow);
    this.addGevent(GEvent.TASK_OPEN_FRAME, this.updateArrow);
    // The bar gives way during a fight and returns after it.
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (fighting) => (fighting ? this.hide() : this.show()));
  }

  protected override initData(): void {
    this.updateTask();
  }

  private updateTask(): void {
    const previous = this.currTaskVo;
    const task = currentTrial(App.task.getTasksByType(TaskType.TurnUp));
    App.task.taskTurnVo = task;
    // When no trial is open the last one is kept, so a later update can still tell which task was
    // left. The group is hidden in the meantime.
    this.currTaskVo = task ?? previous;
    this.infoGroup.visible = task !== undefined;
    if (task) this.showTask(task);
    this.updateArrow();
    // Runs only when another task takes over: from tid 7 to tid 8 it leaves 7, while mere progress
    // on 7 does nothing here.
    if (previous && task && previous.tid !== task.tid) this.leaveTask(previous);
  }

  private showTask(task: TaskRecord): void {
    if (!task.tem) return;
    const { titleTxt, descTxt, taskBg, completeBg } = this.parts;
    const { tit = "", de = "", mv } = task.tem;
    const complete = isClaimable(task);
    const color = cssColor(complete ? colors.gain : colors.warning);
    const isLast = task.tid === StaticData.LAST_MIAN_TASKID;
    // Other trials get the title with progress, such as 3 of 5, in a color that tells complete
    // from incomplete.
    titleTxt.richText = isLast ? tit : Language.getString("turnup012", tit, color, task.pro, mv);
    descTxt.richText = de;
    taskBg.visible = !complete;
    completeBg.visible = complete;
  }

  /** Invites the claim of a complete task. At most one automatic click is pending, and for the current task. */
  private updateArrow(): void {
    // Must come before the early return, or a click set earlier could still fire after the switch
    // to the `Newbie` scene.
    this.cancelAutoClick?.();
    if (!this.currTaskVo || App.scene.sceneType === SceneType.Newbie) return;
    // Read from the model rather than `currTaskVo`, which may be a finished task; with none open,
    // both effects are cleared.
    const task = App.task.taskTurnVo;
    const complete = task !== undefined && isClaimable(task);
    const autoSeconds = complete && task.tem?.p1;
    this.parts.claimEff.key = complete ? TrialEffect.WANCHENGRENWU : undefined;
    this.parts.arrowEff.key = complete ? EffectData.task_complete : undefined;
    // A missing or zero `p1` sets no timer, so the claim waits for a tap. A `p1` of 5 fires after
    // 5000 ms, with the task of this moment as the argument.
    if (autoSeconds)
      this.cancelAutoClick = ClockManager.setTimeout(this.claim, this, autoSeconds * MS_PER_SECOND, task);
    App.guide.execute(GuideView.TurnUpBar, GUIDE_STEP);
  }

  /** A trial's `p2` names a function to look forward to, unless the player has reached that first. */
  private leaveTask({ tid, tem }: TaskRecord): void {
    if (tem?.p2 && !isopen(tem.p2, false)) App.aqueue.addAction(FuncOpenAction, "FuncPreviewPop", tem.p2);
    // Sent whether or not a preview was queued.
    DispatcherManager.dispatch(GEvent.COMPLETE_TASK, tid);
  }

  private claim(task: TaskRecord): void {
    // A tap may come before the timer, so the pending click is dropped to avoid a second claim.
    this.cancelAutoClick?.();
    // Tested again because the task may have changed during the delay.
    if (isClaimable(task)) TaskMsgProxy.claim(task);
  }

  private pursueTask(): void {
    const task = this.currTaskVo;
    if (!task?.tem) return;
    const { type, tar } = task.tem;
    App.sound.playEff(SoundIds.click_1);
    // Completion is tested first, so that a finished trial is claimed rather than pursued. Next, a
    // paired trial whose `tar` passes `checkMainTask` goes to the main boss, and the rest follow
    // their link.
    if (isClaimable(task)) this.claim(task);
    else if (type === TaskCondition.Paired && tar && App.task.checkMainTask(tar)) SwitchHelps.callMainBoss(tar);
    else this.followLink(task);
  }

  private followLink(task: TaskRecord): void {
    // No screen brings this one further.
    if (task.tem?.type === TaskCondition.Online) showTip("task65");
    // Without a `jid` there is nowhere to lead the player, so a tip stands in.
    if (task.tem?.jid) TaskHelp.taskSkip(task);
    else showTip("task_keep_fighting");
  }
}
