import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { Ease, Tween } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { blessStep, blessStepCount, STEP_PLACES, STEPS_PER_PAGE } from "../../blessing";
import { PhantomGodMsgProxy } from "../../PhantomGodMsgProxy";
import { BLESS_EVENTS } from "../../phantomEvents";
import { type BlessParts, BOARD, blessSkin } from "./PhantomBlessPop.skin";

const PAGE_START = { x: 406, y: 358 } as const;
/** From a step's corner to where feet stand on it. */
const FEET = { x: 37, y: 44 } as const;
const STRIDE_MS = 260;
const CLOUD = { width: 620, time: 520, pause: 200 } as const;

/** The path of the blessing: tasks earn a score, and with it the hero walks from reward to reward. */
export class PhantomBlessPop extends BasePopFrame<BlessParts> {
  /** The steps that the figure has passed, which may lag behind the model while it walks. */
  private rolePos = 0;
  private isWalking = false;
  private readonly maxIdx = blessStepCount();

  constructor() {
    super("PhantomBlessPop", blessSkin);
  }

  /** The first step of the page that the figure stands on. */
  private get pageStart(): number {
    const last = Math.min(this.rolePos, this.maxIdx - 1);
    return last - (last % STEPS_PER_PAGE);
  }

  protected override initEvent(): void {
    for (const box of this.parts.boxes) this.onTap(box, () => this.choose(box.index));
    this.refreshOn(BLESS_EVENTS, this.onNews);
  }

  protected override initData(): void {
    this.rolePos = App.phd.god.getBlessIndex();
    const { morph } = App.player.playerBattleVo;
    if (morph) this.parts.roleImg.updatePart(morph);
    this.updateView();
    this.showTasks();
    PhantomGodMsgProxy.reqBlessInfo();
  }

  private onNews(): void {
    this.showTasks();
    this.updateRew();
    if (!this.isWalking && App.phd.god.getBlessIndex() > this.rolePos) this.walk();
  }

  private showTasks(): void {
    const tasks = Object.values(App.task.getTasksByType(TaskType.PhantomBless));
    this.parts.taskList.entries = tasks.map((task) => taskEntry(task));
  }

  /** Lays out the page, with the figure on the last step that it has passed. */
  private updateView(): void {
    for (const [index, box] of this.parts.boxes.entries()) box.index = this.pageStart + index;
    this.choose(Math.min(this.rolePos, this.maxIdx - 1));
    this.parts.roleImg.set(this.placeAfter(this.rolePos));
    this.updateLine(this.rolePos);
  }

  /** The way behind the figure is lit. */
  private updateLine(passed: number): void {
    for (const [step, line] of this.parts.lines.entries()) line.visible = step < passed - this.pageStart;
  }

  private placeAfter(passed: number) {
    const [x, y] = STEP_PLACES[passed - this.pageStart - 1] ?? [];
    return x === undefined || y === undefined ? PAGE_START : { x: x + FEET.x, y: y + FEET.y };
  }

  private choose(step: number): void {
    const { boxes, selItem } = this.parts;
    for (const box of boxes) box.selected = box.index === step;
    selItem.index = step;
    this.updateRew();
  }

  private updateRew(): void {
    const { selItem, rewardGroup, takenImg, lab0, lab1 } = this.parts;
    const step = blessStep(selItem.index);
    if (!step) return;
    const missing = Math.max(0, step.threshold - App.phd.god.getBlessScore());
    lab0.text = Language.getString("phantom025", missing);
    takenImg.visible = selItem.index < App.phd.god.getBlessIndex();
    lab1.visible = !takenImg.visible;
    rewardGroup.goods = step.reward;
  }

  /** Walks to the step that the model has reached, or as far as this page goes. */
  private walk(): void {
    const goal = Math.min(App.phd.god.getBlessIndex(), this.pageStart + STEPS_PER_PAGE);
    const strides = Tween.get(this.parts.roleImg);
    for (let passed = this.rolePos + 1; passed <= goal; passed++) {
      strides.to(this.placeAfter(passed), STRIDE_MS, Ease.sineInOut).call(() => this.updateLine(passed));
    }
    this.isWalking = true;
    strides.call(() => this.__roleOver(goal));
  }

  private __roleOver(goal: number): void {
    const turnsPage = goal === this.pageStart + STEPS_PER_PAGE && goal < this.maxIdx;
    if (turnsPage) {
      for (const box of this.parts.boxes) box.refresh();
      this.turnPage(() => this.arrive(goal));
    } else {
      this.arrive(goal);
    }
  }

  private arrive(goal: number): void {
    this.rolePos = goal;
    this.isWalking = false;
    this.updateView();
    // More may have come in on the way, or lie on the next page.
    if (App.phd.god.getBlessIndex() > goal) this.walk();
  }

  /** Clouds drift over the board, and have changed it when they are gone. */
  private turnPage(change: () => void): void {
    const { cloudImg } = this.parts;
    cloudImg.x = BOARD.width;
    Tween.get(cloudImg)
      .wait(CLOUD.pause)
      .to({ x: (BOARD.width - CLOUD.width) / 2 }, CLOUD.time, Ease.sineOut)
      .call(change)
      .to({ x: -CLOUD.width }, CLOUD.time, Ease.sineIn);
  }
}
