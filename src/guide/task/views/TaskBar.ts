import { App } from "@/core/App";
import { CommonMsgProxy } from "@/core/common/CommonMsgProxy";
import { showTip } from "@/core/common/notices";
import { PrivilegeHelp } from "@/core/conditions/PrivilegeHelp";
import { GEvent } from "@/core/events/GEvent";
import { QVEvent } from "@/core/events/QVEvent";
import { parseGoodsList } from "@/core/goods/goodsList";
import { GuideView } from "@/core/guide/GuideView";
import { TaskHelp } from "@/core/links/TaskHelp";
import { SoundIds } from "@/core/sound/SoundIds";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { Language } from "@/core/text/Language";
import { Alert } from "@/core/ui/Alert";
import { BarView } from "@/core/ui/views/BarView";
import { StringUtil } from "@/core/utils/StringUtil";
import { singleton } from "@/core/utils/singleton";
import type { DisplayObject, Group, PartsOf, ToggleButton } from "@/engine";
import { BarType } from "@/mainui/BarType";
import { actAsButton } from "@/widgets/buttons/actAsButton";
import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { goldFlash } from "@/widgets/effects/MatrixFilterTween";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { chapterRow } from "@/world/map/rules";
import { ArrowEffect } from "../../arrow/arrowArt";
import { AutoTaskLoop } from "../AutoTaskLoop";
import { TaskCondition, TaskType } from "../protocol";
import { AUTO_TASK_SWITCH } from "../rules";
import { TaskMsgProxy } from "../TaskMsgProxy";
import { isComplete, type TaskRecord } from "../TaskRecord";
import { taskReminders, taskScreenSlot } from "../taskSlots";
import { taskBarSkin } from "./TaskBar.skin";

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.AutoTaskAlert]: [step: 1, yesBtn: DisplayObject];
  }
}

/** The toggle's entry among the dots that show once a day. */
const DAY_DOT = 4;
const PRESSED_ZOOM = 0.98;

/** The current main task, with the toggle of the automatic loop. */
export class TaskBar extends BarView<PartsOf<typeof taskBarSkin>> {
  protected override _barType = BarType.Task;
  private readonly loop = new AutoTaskLoop(
    (on) => this.showLoop(on),
    () => this.stopAtBoss(),
  );
  /** A guide, a boss or a reload has switched the loop off, and nothing else has had a say in it since. */
  private resumes = false;
  /** The task whose boss has withstood the player, who now says when to try again. */
  private lostTaskId = 0;

  static get instance(): TaskBar {
    return singleton(TaskBar);
  }

  constructor() {
    super("TaskBar", taskBarSkin);
  }

  get contentGroup(): Group {
    return this.parts.contentGroup;
  }

  get autoTaskBtn(): ToggleButton {
    return this.parts.autoTaskBtn;
  }

  get goBtn(): DisplayObject {
    return this.parts.goBtn;
  }

  /** Whether the automatic loop is on. */
  get autoTaskState(): boolean {
    return this.loop.on;
  }

  set autoTaskState(on: boolean) {
    this.resumes = false;
    this.loop.on = on;
  }

  stopForGuide(): void {
    this.resumes ||= this.loop.on;
    this.loop.on = false;
  }

  /** The loop goes on once that boss has fallen. */
  stopAtBoss(): void {
    this.lostTaskId = App.task.taskVo?.tid ?? 0;
    this.stopForGuide();
  }

  /** From then on the bar leads to the day's tasks. */
  private get isRoadDone(): boolean {
    return !App.task.taskVo && App.common.sendOver;
  }

  private get hasLost(): boolean {
    return App.task.taskVo?.tid === this.lostTaskId;
  }

  protected override initView(): void {
    addBtnEff(this.parts.goBtn);
  }

  protected override initEvent(): void {
    this.onTap(this.contentGroup, () => (taskScreenSlot.get() ?? this.pursueTask)());
    actAsButton(this, { touched: this.contentGroup, zoom: PRESSED_ZOOM, sound: SoundIds.click_1 });
    this.onTap(this.parts.goBtn, this.pursueTask);
    this.addEnginEvent(this.autoTaskBtn, "change", this.onToggle);
    // Of the play time too, since a complete task waits for the day's income to be allowed again.
    this.refreshOn([GEvent.TASK_MAIN_UPDATE, GEvent.INDULGE_UPDATE], () => this.loop.step());
    this.addGevent(QVEvent.HEARTBEAT, this.resume);
    this.addGevent(QVEvent.GAME_RECONNECTION, () => this.loop.forgetFight());
    this.addGevent(GEvent.BATTLE_UI_CHANGE, (fighting) => (fighting ? this.hide() : this.show()));
    this.addGevent(GEvent.COMPLETE_TASK, this.celebrate);
    this.refreshOn([GEvent.TASK_MAIN_UPDATE, GEvent.CHAPTER_CHANGE, GEvent.SEND_OVER], this.updateTask);
    this.refreshOn([GEvent.DAY_HIDE_RED, GEvent.SWITCH_CHANGE, GEvent.CHAPTER_CHANGE], this.updateDot);
    const reminderEvents = taskReminders.values().flatMap(({ events }) => events);
    const ownEvents = [
      GEvent.SEND_OVER,
      QVEvent.UPDATE_HOUR1,
      GEvent.GUIDE_START,
      GEvent.GUIDE_END,
      GEvent.TASK_MAIN_UPDATE,
    ];
    this.refreshOn([...new Set([...ownEvents, ...reminderEvents])], this.updateReminder);
  }

  protected override initData(): void {
    this.resumes = App.gamesetting.autoTask;
    this.showLoop(this.loop.on);
    this.updateTask();
  }

  private updateTask(): void {
    const { chapterTxt, descTxt, progressGroup, taskProgress, rewardIcon, rewardTxt, goBtn, idleTxt } = this.parts;
    const { chapter } = App.playerVo;
    const task = App.task.taskVo;
    const action = task ? actionLabelOf(task) : this.isRoadDone ? "task_go" : undefined;
    chapterTxt.text = Language.getString("task_chapter", chapterRow(chapter).name);
    goBtn.set({ visible: action !== undefined, label: action ? Language.getString(action) : "" });
    idleTxt.visible = task !== undefined && action === undefined;
    progressGroup.visible = task !== undefined;
    this.autoTaskBtn.visible = task !== undefined;
    this.updateDot();
    if (!task?.tem) {
      descTxt.richText = Language.getString("task_all_done");
      return;
    }

    const { type, mv, de = "", reward } = task.tem;
    const [prize] = parseGoodsList(reward);
    descTxt.richText = `${de} ${TaskHelp.formatPro(type, task.pro, mv)}`;
    taskProgress.set({ maximum: mv, value: task.pro });
    rewardIcon.set({ visible: prize !== undefined, goodsTid: prize?.tid ?? 0 });
    rewardTxt.text = prize ? StringUtil.formatNumber_3(prize.count) : "";
  }

  private updateDot(): void {
    const { visible, selected } = this.autoTaskBtn;
    const isOpen = visible && PrivilegeHelp.isOpenBySubtype(AUTO_TASK_SWITCH, false);
    this.parts.autoDot.visible = isOpen && !selected && !App.common.checkDayRPClickStatus(DAY_DOT);
  }

  /** Before the end of the login no feature knows whether it has something to remind of. */
  private updateReminder(): void {
    if (!App.common.sendOver) return;
    const { chapterTxt, reminderTxt, reminderGroup, goMark } = this.parts;
    const { lesson } = this.loop;
    const texts = taskReminders.values().map((reminder) => reminder.text());
    const text = lesson ? Language.getString("task_auto_waits", stepsLeft(lesson)) : (texts.find(Boolean) ?? "");
    reminderTxt.richText = text;
    reminderGroup.visible = text !== "";
    chapterTxt.visible = !reminderGroup.visible;
    if (!lesson) goMark.disposeChildren();
    else if (goMark.numChildren === 0) goMark.addChild(new MovieEffect()).play(ArrowEffect.Mark);
  }

  /** While a guide has the loop rest, the toggle still shows what the player has chosen. */
  private showLoop(on: boolean): void {
    this.autoTaskBtn.selected = on || (this.resumes && !this.hasLost);
    this.updateDot();
    this.updateReminder();
    this.remember(on || this.resumes);
  }

  private remember(on: boolean): void {
    const { gamesetting } = App;
    if (gamesetting.autoTask === on) return;
    gamesetting.autoTask = on;
    gamesetting.saveData();
  }

  /** Not at the guide's end itself, as that may hand over to another, nor before all that a login brings. */
  private resume(): void {
    const isHeldUp = App.guide.hasGuide || this.hasLost;
    if (this.resumes && App.common.sendOver && !isHeldUp) this.autoTaskState = true;
    else this.loop.retryBoss();
  }

  /** The trials announce their ends likewise. */
  private celebrate(taskId: number): void {
    if (!App.task.getTaskByIdAndType(taskId, TaskType.Main)) return;
    App.sound.playEff(SoundIds.main_mission);
    goldFlash(this.contentGroup);
  }

  private readonly pursueTask = (): void => {
    if (this.isRoadDone) SwitchHelps.openDailyFrame();
    const task = App.task.taskVo;
    if (!task?.tem) return;
    const { type, tar, jid } = task.tem;
    if (isComplete(task)) TaskMsgProxy.claim(task);
    else if (type === TaskCondition.MainBoss && tar) SwitchHelps.callMainBoss(tar);
    else if (jid) TaskHelp.taskSkip(task);
    else showTip("task_keep_fighting");
  };

  /** The tap has flipped the toggle, but it is the loop that decides what the toggle shows. */
  private onToggle(): void {
    const wasOn = !this.autoTaskBtn.selected;
    this.autoTaskState = false;
    if (!wasOn && PrivilegeHelp.isOpenBySubtype(AUTO_TASK_SWITCH)) {
      if (App.player.isEquipBagFull(true)) return;
      Alert.show(Language.getString("423"), {
        confirm: () => this.set({ autoTaskState: true }),
        shown: (yesBtn) => App.guide.execute(GuideView.AutoTaskAlert, 1, yesBtn),
      });
    }
    if (this.parts.autoDot.visible) CommonMsgProxy.dayLoginRpClick(DAY_DOT);
  }
}

const stepsLeft = ({ pro, tem }: TaskRecord) => (tem?.mv ?? 0) - pro;

function actionLabelOf(task: TaskRecord): string | undefined {
  if (isComplete(task)) return "task_claim";
  if (task.tem?.type === TaskCondition.MainBoss) return "task_challenge";
  return task.tem?.jid ? "task_go" : undefined;
}
