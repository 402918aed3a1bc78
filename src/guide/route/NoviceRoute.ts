import { App } from "@/core/App";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GApp } from "@/core/GApp";
import { type GuideReport, type GuideViewId, VIEW_CLOSED } from "@/core/guide/GuideReport";
import { NoviceNodeBase } from "@/core/guide/NoviceNodeBase";
import { isScreenOpen, isVisitingScreen } from "@/core/ui/isVisitingScreen";
import type { DisplayObject } from "@/engine";
import { isComplete, type TaskRecord } from "../task/TaskRecord";
import type { Aim, GuideStep } from "./GuideStep";
import { isUncovered } from "./isUncovered";
import { ReportBook } from "./ReportBook";

/** The task that starts a guide may also bring a card, whose show begins half a second later and comes first. */
const NEWS_MS = 700;
/** By then a tap has led to its screen. */
const LOST_MS = 5000;

/**
 * A guide that is a list of steps. It looks at the current step once a frame, so the order in which screens report
 * does not matter, and the arrow steps aside for whatever comes up over its control.
 */
export abstract class NoviceRoute extends NoviceNodeBase {
  /** The screens whose closing ends the guide, wherever it stands. */
  protected readonly screens: readonly GuideViewId[] = [];
  private readonly reports = new ReportBook();
  private stepsLeft: GuideStep[] = [];
  /** The main task that it teaches, if it belongs to one. */
  private lesson: TaskRecord | undefined;
  private startedAt = 0;
  /** Whether the player has gone any of its way. */
  private isFollowed = false;
  private hasOpened = false;
  /** A detour that was tapped in vain, such as a locked tab, must not hold the player for ever. */
  private triedDetour: DisplayObject | undefined;
  private lastOnCourse = 0;

  override start(): void {
    this.startedAt = GApp.timer;
    if (TemplateManager.getRows("task_guide").includes(this.temp)) this.lesson = App.task.taskVo;
    super.start();
  }

  override execute(...report: GuideReport): boolean {
    const [view, step] = report;
    const isOwnScreen = this.screens.includes(view);
    if (isOwnScreen && step === VIEW_CLOSED) this.breakOff();
    else this.reports.note(...report);
    return isOwnScreen;
  }

  override dispose(): void {
    App.enterFrame.unRegisteEnterFrame2(this.walk, this);
    super.dispose();
  }

  protected abstract route(): GuideStep[];

  /** Hook: the last step is over. After a tap, this comes before the tapped control acts. */
  protected arrive(): void {
    this.dispose();
  }

  /** Hook: one of the guide's screens was closed before the last step. */
  protected breakOff(): void {
    this.dispose();
  }

  /** A task that the player has done by himself needs no teaching. */
  protected override isNeeded(): boolean {
    return !this.lesson || !(this.lesson.fin || isComplete(this.lesson));
  }

  /** Whoever looks around while the hunt goes on by itself is not called away from a screen in use. */
  protected override canDisplay(): boolean {
    return super.canDisplay() && !(isVisitingScreen() && this.temp.ids?.some(isHunt));
  }

  protected override next(): void {
    this.stepsLeft = this.route();
    App.enterFrame.registeEnterFrame2(this.walk, this);
    this.walk();
  }

  private walk(): void {
    if (!this.isFollowed && !this.isNeeded()) {
      this.dispose();
      return;
    }
    const answer = this.stepsLeft[0]?.(this.reports) ?? "giveUp";
    if (this.destory) return;
    if (answer === "giveUp") this.dispose();
    else if (answer === "done" || answer === "opened") {
      this.hasOpened ||= answer === "opened";
      this.finishStep();
    } else if (answer !== "wait" && isWithinReach(answer.target)) this.pointAt(answer);
    else if (App.novice.target) this.hideArrow();
    if (this.hasLostWay()) this.dispose();
  }

  /**
   * Whether the player is back on the map, with nothing to point at: the way in was shut, he has turned back before the
   * guide's own screen, or that could not be loaded. The automatic tasks would rest for as long as it waits.
   */
  private hasLostWay(): boolean {
    const hasSetOut = this.isFollowed || this.hasOpened || this.triedDetour !== undefined;
    const isOnTheWay = App.novice.target || isScreenOpen() || App.ui.isLoading || App.socket.state !== "online";
    if (!hasSetOut || isOnTheWay || !this.canDisplay()) this.lastOnCourse = GApp.timer;
    return GApp.timer - this.lastOnCourse >= LOST_MS;
  }

  private pointAt({ target, tip, detour }: Aim): void {
    if (target === App.novice.target || target === this.triedDetour) return;
    if (this.lesson && GApp.timer - this.startedAt < NEWS_MS) return;
    const request = this.arrowTarget(target, ...tip, App.layer.stageTopLayer);
    if (!request) return;
    request.transparent = true;
    request.setCallBack(() => {
      this.triedDetour = detour ? target : undefined;
      if (detour) return;
      this.isFollowed = true;
      this.finishStep();
    });
  }

  private finishStep(): void {
    this.stepsLeft.shift();
    if (this.stepsLeft.length === 0) this.arrive();
  }
}

/** A task that asks nothing of the player has no link either. */
function isHunt(taskId: number): boolean {
  const task = TemplateManager.getTaskById(taskId);
  return task !== undefined && !task.jid;
}

function isWithinReach(control: DisplayObject | undefined): boolean {
  return control?.visibleOnStage === true && isUncovered(control);
}
