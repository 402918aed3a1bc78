/*
 * Shows one sword at a time in a carousel, with its description, tasks and unlock button. `index`
 * is the state everything hangs on: it points into `App.nfs.getSwordList()`, which the carousel
 * indexes in the same way, so both must move together. A turn changes the index first, then
 * animates, then repaints the details. Automatic travel is a queue of durations in `steps`, and
 * each finished turn starts the next one. Unlocking sends a request, and the view repaints when
 * sword events arrive.
 */
import { numbersOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { GEvent } from "@/core/events/GEvent";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, list, type PartsOf, row, skin } from "@/engine";
import { TaskType } from "@/guide/task/protocol";
import { taskEntry } from "@/guide/task/taskEntry";
import { claimList } from "@/widgets/kit/ClaimList";
import {
  caption,
  footer,
  hint,
  nextButton,
  page,
  previousButton,
  primaryButton,
  spacing,
  valueText,
} from "@/widgets/theme";
import { MANUAL_MS, stepTimes } from "../carousel";
import { NINE_SWORD_EVENTS } from "../NineFairySwordManager";
import { NineFairySwordMsgProxy } from "../NineFairySwordMsgProxy";
import { NINE_SWORDS } from "../protocol";
import { NineFSDianItem } from "./NineFSDianItem";
import { swordCarousel } from "./SwordCarousel";

/**
 * Gives the first sword a moment on screen before the automatic travel starts.
 */
const START_DELAY_MS = 200;
/** Between the sword in the middle and its neighbour. */
const BESIDE_CARD = 68;

const showViewSkin = skin("NineFairySwordShowView", () => {
  const carousel = swordCarousel({ horizontalCenter: 0, top: 0 });
  const leftBtn = previousButton({ left: BESIDE_CARD, verticalCenter: 0 });
  const rightBtn = nextButton({ right: BESIDE_CARD, verticalCenter: 0 });
  const dianList = list({ renderer: NineFSDianItem, horizontal: true, gap: spacing.sm, alignSelf: "center" });
  const titleLab = valueText("nfs_1", { wordWrap: false });
  const descLab = caption({ flex: 1 });
  const orderLab = hint({ textAlign: "center" });
  const taskList = claimList();
  const actBtn = primaryButton("rewardhall5");
  return {
    root: page(
      { padding: [12, 20], gap: spacing.sm },
      group({ height: carousel.height }, carousel, leftBtn, rightBtn),
      dianList,
      row({ gap: spacing.sm, align: "start" }, titleLab, descLab),
      orderLab,
      taskList,
      footer({ height: 56 }, actBtn),
    ),
    parts: { carousel, leftBtn, rightBtn, dianList, descLab, orderLab, taskList, actBtn },
  };
});

/** The nine swords side by side, and the tasks that unlock the one in the middle. */
export class NineFairySwordShowView extends BaseUI<PartsOf<typeof showViewSkin>> {
  private index = 0;
  /** The times of the steps that are still to come. */
  private steps: number[] = [];

  constructor() {
    super("NineFairySwordShowView", showViewSkin);
  }

  private get currTemp(): UpgradeTemp | undefined {
    return App.nfs.getSwordList()[this.index];
  }

  /** The sword to unlock next, or else the last one. */
  private get goal(): number {
    const { nfs } = App;
    const swords = nfs.getSwordList();
    const next = swords.findIndex(({ sonType }) => sonType === nfs.getCurActStype());
    // With nine swords and no match this gives 8. An empty list gives 0, not -1.
    return next >= 0 ? next : Math.max(0, swords.length - 1);
  }

  /** A single manual step. */
  selectLeft(): void {
    this.turn(-1, MANUAL_MS);
  }

  selectRight(): void {
    this.turn(1, MANUAL_MS);
  }

  protected override initEvent(): void {
    const { leftBtn, rightBtn, actBtn } = this.parts;
    this.onTap(leftBtn, this.selectLeft);
    this.onTap(rightBtn, this.selectRight);
    this.onTap(actBtn, () => {
      // Read at the tap, so the request concerns the sword that `index` points to then.
      const sword = this.currTemp?.sonType ?? 0;
      actOn(App.nfs.raiseVerdict(sword), () => NineFairySwordMsgProxy.sendUpgrade(sword));
    });
    this.refreshOn(NINE_SWORD_EVENTS, this.updateView);
    // Cards take their grade when they are built, and `updateView` does not touch them, so they
    // have to be rebuilt here.
    this.addGevent(GEvent.NINEFAIRYSWORDINFO, this.redrawCards);
    // Travels on from the current sword, whereas the opening run passes no starting point.
    this.addGevent(GEvent.NINEFAIRYSWORD_SELRIGHT, () => this.travel(this.index));
  }

  protected override initData(): void {
    // Must come before `updateView`, because `updateButtons` counts these items to find the last
    // sword.
    this.parts.dianList.items = App.nfs.getSwordList();
    this.parts.carousel.reSetItem(0);
    this.updateView();
    ClockManager.setTimeout(() => this.travel(), this, START_DELAY_MS);
  }

  /** Goes on from one sword to the next until the one that is wanted stands in the middle. */
  private travel(from?: number): void {
    this.steps = stepTimes(from, this.goal);
    this.autoSelectRight();
  }

  private autoSelectRight(): void {
    // Takes the duration off the queue before turning, so the callback of that turn finds the
    // following one. An empty queue ends the chain, which is also why a manual turn normally stops
    // after one step.
    const ms = this.steps.shift();
    if (ms !== undefined) this.turn(1, ms);
  }

  private turn(direction: 1 | -1, ms: number): void {
    const { carousel } = this.parts;
    const index = this.index + direction;
    // Ignores taps during a turn and steps past either end: index -1 or one beyond the last finds
    // no sword. The index must not change here, or it would part from the carousel.
    if (carousel.moving || !App.nfs.getSwordList()[index]) return;
    this.index = index;
    // The carousel clears its moving flag before it calls back, so the next automatic turn is let
    // through.
    carousel.turn(direction, ms, () => {
      this.updateView();
      this.autoSelectRight();
    });
    // The dots and arrows follow at once; the texts and tasks wait for the end of the turn.
    this.updateButtons();
  }

  private redrawCards(): void {
    // `reSetItem` disposes of all the cards, which would pull them away in the middle of a glide.
    if (!this.parts.carousel.moving) this.parts.carousel.reSetItem(this.index);
  }

  private updateButtons(): void {
    const { leftBtn, rightBtn, dianList } = this.parts;
    dianList.selectedIndex = this.index;
    leftBtn.visible = this.index > 0;
    rightBtn.visible = this.index < dianList.items.length - 1;
  }

  private updateView(): void {
    const { parts, currTemp: sword } = this;
    if (!sword) return;
    const { nfs, task } = App;
    const isOwned = nfs.getGrade(sword.sonType) > 0;
    const next = rowOf(NINE_SWORDS, nfs.getCurActStype());
    // Ids for which no task is found drop out of the list.
    const tasks = numbersOf(sword.p5).flatMap((tid) => task.getTaskByIdAndType(tid, TaskType.NineFairySword) ?? []);
    parts.descLab.richText = sword.desc ?? "";
    // Its tasks are offered only when its turn has come.
    parts.orderLab.visible = !isOwned && sword.sonType !== next?.sonType;
    // A locked sword further down the row names the one that has to come first.
    parts.orderLab.text = Language.getString("nfs_in_order", next?.name ?? "");
    parts.taskList.entries = tasks.map((each) => taskEntry(each));
    // Ownership alone disables the button; whether unlocking is possible is judged on the tap.
    parts.actBtn.set({ enabled: !isOwned, label: Language.getString(isOwned ? "nfs_unlocked" : "rewardhall5") });
    showRedPoint(parts.actBtn, nfs.isCanAct(sword.sonType));
    this.updateButtons();
  }
}
