import { App } from "@/core/App";
import { DispatcherManager } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { SwitchHelps } from "@/core/switches/SwitchHelps";
import { isScreenOpen, isVisitingScreen } from "@/core/ui/isVisitingScreen";
import { ticker } from "@/engine";
import { hasBeenWarned } from "@/widgets/dialogs/ClosingNotice";
import { TaskCondition } from "./protocol";
import { TaskMsgProxy } from "./TaskMsgProxy";
import { isComplete, type TaskRecord } from "./TaskRecord";

const SMELT_WAIT_MS = 300;
/** How many such waits a slow link may take to bring the room that smelting has made. */
const MOST_SMELT_WAITS = 10;

/** Submits the main task when it is complete and, while switched on, calls the bosses that it asks for. */
export class AutoTaskLoop {
  private _on = false;
  private taskId = 0;
  private hasSmelted = false;
  private isSmelting = false;
  /** A boss that was fought and still stands is not called again. */
  private hasFought = false;

  constructor(
    private readonly onSwitch: (on: boolean) => void,
    private readonly onBossLeft: () => void,
  ) {}

  get on(): boolean {
    return this._on;
  }

  set on(on: boolean) {
    this._on = on;
    this.hasFought = false;
    this.onSwitch(on);
    if (on) this.step();
  }

  /** What the player must do before the loop can go on: the main task that it meets, unless that is a hunt or a boss. */
  get lesson(): TaskRecord | undefined {
    const task = App.task.taskVo;
    const isLesson = task?.tem?.jid && task.tem.type !== TaskCondition.MainBoss && !isComplete(task);
    return this._on && isLesson ? task : undefined;
  }

  step(): void {
    const task = App.task.taskVo;
    this.notice(task?.tid ?? 0);
    if (!task?.tem || this.isSmelting) return;

    const isBossTask = task.tem.type === TaskCondition.MainBoss;
    if (isComplete(task)) {
      const needsRoom = () => this._on || isBossTask;
      // A bag that stays full ends the loop, without which a hunt or a lesson needs no room.
      if (!needsRoom() || this.makeRoom() || !needsRoom()) TaskMsgProxy.claim(task);
    } else if (this._on && isBossTask && this.makeRoom()) {
      this.callBoss(task);
    }
  }

  /** A boss cannot be called during another fight, nor while the player uses a screen, so the loop keeps asking. */
  retryBoss(): void {
    const task = App.task.taskVo;
    if (this._on && task && !isComplete(task)) this.step();
  }

  /** A fight that a lost link has ended is no defeat. */
  forgetFight(): void {
    this.hasFought = false;
  }

  private notice(taskId: number): void {
    const previous = this.taskId;
    if (taskId === previous) return;
    this.taskId = taskId;
    this.hasSmelted = false;
    this.hasFought = false;
    if (previous > 0) DispatcherManager.dispatch(GEvent.COMPLETE_TASK, previous);
  }

  private callBoss({ tem }: TaskRecord): void {
    // Without a link, a boss may only seem to be standing.
    if (!tem?.tar || !App.scene.isCanSwitc(false) || App.socket.state !== "online") return;
    // It would begin behind the screen, or before the story that a waiting guide tells first.
    if (isVisitingScreen() || App.guide.hasGuide) return;
    if (this.hasFought) {
      this.onBossLeft();
      return;
    }
    if (isScreenOpen()) {
      if (!hasBeenWarned("task_boss_soon")) return;
      App.layer.dismissPopup();
      App.ui.closeAll();
    }
    this.hasFought = true;
    SwitchHelps.callMainBoss(tem.tar, () => this.isBossAwaited());
  }

  /** A screen that the player has opened while the boss was on its way comes first. The boss is called again after it. */
  private isBossAwaited(): boolean {
    this.hasFought = !App.ui.isInUse;
    return this.hasFought;
  }

  /** Whether the equipment bag has room. If not, it is smelted once for each task; after that the loop says so and gives up. */
  private makeRoom(): boolean {
    if (!App.player.isEquipBagFull()) return true;
    if (this.hasSmelted) {
      App.player.isEquipBagFull(true);
      this.on = false;
      return false;
    }
    this.hasSmelted = true;
    this.isSmelting = true;
    this.awaitRoom(App.goods.onekeySmeltingEquip(false) > 0 ? MOST_SMELT_WAITS : 1);
    return false;
  }

  private awaitRoom(waits: number): void {
    ticker.after(SMELT_WAIT_MS, () => {
      if (App.socket.state !== "online") {
        // The request may be lost with the link.
        this.hasSmelted = false;
        this.awaitRoom(MOST_SMELT_WAITS);
      } else if (waits > 1 && App.player.isEquipBagFull()) {
        this.awaitRoom(waits - 1);
      } else {
        this.isSmelting = false;
        this.step();
      }
    });
  }
}
