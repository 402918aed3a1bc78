import { App } from "@/core/App";
import { QVEvent } from "@/core/events/QVEvent";
import { ClockManager } from "@/core/time/ClockManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { GMath } from "@/core/utils/GMath";
import { type DisplayObject, group, type PartsOf, Rectangle, skin } from "@/engine";
import { clamp } from "@/engine/math";

const GAP = 250;
/** Between labels of neighbouring lanes. */
const ROOM = 20;
const PIXELS_PER_FRAME = 1.2;
const REFILL_MS = 1000;
const TOP = 10;
const LABEL_HEIGHT = 34;
/** A lane has as many heights at which a label may run, and the last is the first of the next lane. */
const HEIGHTS = 3;

export type MovingLabel = DisplayObject & { row?: number };

const barrageSkin = skin("BarrageView", () => {
  const group1 = group();
  return { root: group1, parts: { group: group1 } };
});

/**
 * Lines that drift across a screen in lanes, from right to left. A member says how large it is, where its lines come
 * from and which label shows one.
 */
export abstract class BarrageView<Line> extends BaseUI<PartsOf<typeof barrageSkin>> {
  protected maxRow = 3;
  /** By lane, the x at which its next label may start. */
  protected rowPosition: number[] = [];
  /** The labels on the move. */
  protected barrageArr: MovingLabel[] = [];
  protected datas: Line[] = [];

  constructor(id: string) {
    super(id, barrageSkin);
    this.set({ touchEnabled: false, touchChildren: false });
  }

  protected get group() {
    return this.parts.group;
  }

  /** The step between the heights at which labels run. */
  protected get hightSpace(): number {
    return (this.height - TOP - LABEL_HEIGHT) / (HEIGHTS * this.maxRow);
  }

  protected override initView(): void {
    this.setMaxRow();
    this.fit();
  }

  protected override initEvent(): void {
    this.addGevent(QVEvent.RESIZE, this.fit);
    App.enterFrame.registeEnterFrame(this.move, this);
    ClockManager.setInterval(this.createBarragePool, this, REFILL_MS);
  }

  protected override initData(): void {
    this.askPerLink(() => this.request());
    this.createBarragePool();
  }

  protected override removeEvent(): void {
    this.delectAction();
  }

  /** Hook: sets the size. */
  protected abstract setWH(): void;
  /** Hook: the list that the view takes its lines from, filled anew if it never runs dry. */
  protected abstract source(): Line[];
  /** Hook: a label that shows the line. */
  protected abstract createLabel(line: Line): MovingLabel;
  /** Hook: sets `maxRow`, the number of lanes. */
  protected setMaxRow(): void {}
  /** Hook: the view has opened, and may ask for comments. */
  protected request(): void {}
  /** Hook: the view closes. */
  protected delectAction(): void {}

  /** Places as many of the waiting lines as may still move. */
  protected createBarragePool(): void {
    const free = App.barrage.maxBarrage - this.barrageArr.length;
    if (free <= 0) return;
    this.datas = this.source();
    if (this.datas.length === 0) return;
    this.correctRowDatas();
    for (const line of this.datas.splice(0, free)) {
      const label = this.createLabel(line);
      this.initBarrage(label);
      this.barrageArr.push(label);
      this.group.addChild(label);
    }
  }

  protected correctRowDatas(): void {
    this.rowPosition = Array.from({ length: this.maxRow }, (_, row) => this.rowPosition[row] ?? 0);
  }

  /**
   * Puts a label into the lane that is free first, just outside the right edge or behind the one before. As lanes
   * touch, it also keeps behind the labels of the next lane that run at its height.
   */
  protected initBarrage(label: MovingLabel): void {
    const row = this.rowPosition.indexOf(Math.min(...this.rowPosition));
    const y = (HEIGHTS * row + GMath.randomInt(0, HEIGHTS)) * this.hightSpace + TOP;
    const ahead = this.barrageArr.filter((other) => Math.abs(other.y - y) < LABEL_HEIGHT);
    const x = Math.max(this.rowPosition[row] ?? 0, this.width, ...ahead.map((other) => other.x + other.width + ROOM));
    label.set({ x, y });
    label.row = row;
    this.rowPosition[row] = x + label.width + GAP;
  }

  private fit(): void {
    this.setWH();
    this.group.scrollRect = new Rectangle(0, 0, this.width, this.height);
  }

  private move(): void {
    this.rowPosition = this.rowPosition.map((x) => clamp(x - PIXELS_PER_FRAME, 0, Infinity));
    for (const label of this.barrageArr) label.x -= PIXELS_PER_FRAME;
    const gone = this.barrageArr.filter(({ x, width }) => x + width < 0);
    if (gone.length === 0) return;
    this.barrageArr = this.barrageArr.filter((label) => !gone.includes(label));
    for (const label of gone) label.dispose();
  }
}
