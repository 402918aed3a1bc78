/*
 * Runs the page on which Athena is won. Opening it builds the trial buttons, picks the trial to
 * show first and draws everything. After that, a change of selection redraws only the chosen trial
 * through updateTask, while news from the server goes through updateView, which ends in
 * updateTask. No task is kept in the view: both methods read the records anew, and the only state
 * held is which button is selected.
 */
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { GoodsInfo } from "@/core/goods/GoodsInfo";
import { TaskHelp } from "@/core/links/TaskHelp";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { SoundIds } from "@/core/sound/SoundIds";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { Color } from "@/core/utils/Color";
import { GlobalUtils } from "@/core/utils/GlobalUtils";
import { StringUtil } from "@/core/utils/StringUtil";
import { ToggleButtonGroup } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { TaskMsgProxy } from "@/guide/task/TaskMsgProxy";
import { isClaimable, type TaskRecord } from "@/guide/task/TaskRecord";
import { AvatarConsts } from "@/world/avatar/AvatarConsts";
import { ATHENA, PlaneSwitch } from "../../godsPlane/protocol";
import { goddessRow, goddessTasks } from "../../godsPlane/rules/activation";
import { favourRow } from "../../godsPlane/rules/favour";
import { AthenaMsgProxy } from "../AthenaMsgProxy";
import { AthenaEffect, athenaArt, goddessModel } from "../athenaArt";
import { type AthenaActParts, athenaActSkin } from "./AthenaActView.skin";
import { GoddessTrialButton } from "./GoddessTrialButton";

/** How Athena is won: by three trials, and then a call. */
export class AthenaActView extends BaseUI<AthenaActParts> {
  /**
   * Holds the selection for the whole view; selectedTask is derived from its index.
   */
  private readonly buttons = new ToggleButtonGroup<GoddessTrialButton>();

  constructor() {
    super("AthenaActView", athenaActSkin);
  }

  /**
   * Read afresh on every access, so callers that need it more than once take it into a local
   * first. A trial without a record adds nothing to the array.
   */
  private get tasks(): TaskRecord[] {
    return goddessTasks().flatMap((tid) => App.task.getTaskByIdAndType(tid, TaskType.Athena) ?? []);
  }

  /**
   * Undefined when the index points at no record, which is why the taps and updateTask test it
   * first.
   */
  private get selectedTask(): TaskRecord | undefined {
    return this.tasks[this.buttons.selectedIndex];
  }

  protected override initView(): void {
    const { nameGrp, figure, rewardItem, taskBtns } = this.parts;
    const row = favourRow(ATHENA);
    nameGrp.setNameLab(row?.name ?? "");
    nameGrp.setQuality(row?.qua);
    figure.updatePart(goddessModel(ATHENA), AvatarConsts.PART_BODY);
    rewardItem.data = GoodsInfo.getGoodsInfoByString(String(goddessRow()?.p3 ?? ""))[0];
    goddessTasks().forEach((_, index) => {
      const button = taskBtns.addChild(new GoddessTrialButton());
      // The pictures of the trials are numbered from 1.
      button.parts.picture.source = athenaArt.trial(index + 1);
      this.buttons.addToggleButton(button);
    });
  }

  protected override initEvent(): void {
    const { goBtn, getBtn, callGroup } = this.parts;
    this.buttons.on("change", this.updateTask, this);
    // The group is not a part of the skin, so its disposal is handed to the view here.
    this.own(() => this.buttons.dispose());
    this.onTap(goBtn, () => this.selectedTask && TaskHelp.taskSkip(this.selectedTask));
    this.onTap(getBtn, () => this.selectedTask && TaskMsgProxy.claim(this.selectedTask));
    // The group is visible only while isCanActAthena holds, so the tap asks for nothing more
    // before it sends the call.
    this.onTap(callGroup, () => {
      App.sound.playEff(SoundIds.click_2);
      AthenaMsgProxy.activate(PlaneSwitch.Athena);
    });
    this.refreshOn([GEvent.TASK_GODSPLANE_ACT, GEvent.GODSPLANE_ACT_INFO], this.updateView);
  }

  protected override initData(): void {
    // The first that can be handed in or, failing that, the first that is not done.
    const { tasks } = this;
    // findIndex gives -1 for no match, and the closing 0 catches the case where both fail. With
    // nothing to claim and the second trial the first undone, [-1, 1, 0] gives 1; with all done,
    // [-1, -1, 0] gives 0.
    const first = [tasks.findIndex(isClaimable), tasks.findIndex(({ fin }) => !fin), 0].find((index) => index >= 0);
    // Must come before updateView, which draws the details of the selected trial.
    this.buttons.selectedIndex = first ?? 0;
    this.updateView();
  }

  private updateView(): void {
    const { taskGroup, callGroup, callEffect, summaryTxt } = this.parts;
    const { tasks } = this;
    const done = tasks.filter(({ fin }) => fin).length;
    const isReady = App.godsplane.isCanActAthena();
    taskGroup.visible = !isReady;
    callGroup.visible = isReady;
    callEffect.key = isReady ? AthenaEffect.call : undefined;
    summaryTxt.set({ text: `(${done}/${tasks.length})`, textColor: done >= tasks.length ? Color.C : Color.D });
    for (const [index, button] of this.buttons.buttons.entries()) {
      const task = tasks[index];
      // The picture is bright only for a finished trial; one without a record stays dark like an
      // unfinished one.
      if (task?.fin) GlobalUtils.deleteMask(button.parts.picture);
      else GlobalUtils.setDarkMask(button.parts.picture);
      showRedPoint(button.parts.dot, task !== undefined && isClaimable(task));
    }
    this.updateTask();
  }

  private updateTask(): void {
    const { titleTxt, taskReward, proBar, goBtn, getBtn, gotImg } = this.parts;
    const task = this.selectedTask;
    // Without a record or its template the details stay as they were.
    if (!task?.tem) return;
    const { de, mv, jid, reward } = task.tem;
    const canClaim = isClaimable(task);
    const most = StringUtil.formatNumber(mv);
    titleTxt.text = de ?? "";
    taskReward.data = GoodsInfo.getGoodsInfoByString(reward)[0];
    gotImg.visible = task.fin;
    getBtn.visible = canClaim;
    // Shown just when neither the claim button nor the stamp is. Its label depends on whether the
    // trial has a jid.
    goBtn.set({ visible: !task.fin && !canClaim, label: Language.getString(jid ? "nfs_15" : "nfs_16") });
    // Progress can exceed the goal, so the bar is capped: 7 towards 5 fills it at 5. A finished
    // trial shows a full bar whatever its progress says.
    proBar.set({
      maximum: mv,
      value: task.fin ? mv : Math.min(task.pro, mv),
      // No words once finished, the goal on both sides while claimable, and otherwise the raw
      // progress against the goal.
      labelFunction: () => (task.fin ? "" : canClaim ? `${most}/${most}` : `${task.pro}/${mv}`),
    });
    showRedPoint(getBtn, canClaim);
  }
}
