import { Container } from "../display/Container";
import type { DisplayObject } from "../display/DisplayObject";
import { Rectangle } from "../display/Rectangle";
import { ConstraintLayout } from "./layout/ConstraintLayout";
import type { Layout, Size } from "./layout/Layout";
import { scheduleLayout } from "./layoutQueue";

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** A group's `scrollH` or `scrollV` has changed. A scroller repeats it for its viewport. */
    scroll: [];
    /** A group's content, or the room that it has for it, is of another size. */
    contentResize: [];
  }
}

let constraints: Layout | undefined;

/**
 * A container that lays out its children, and is as large as they need unless it is given a size.
 * Changes are collected and applied once, at the end of the tick; sizes can be read at any time. A hidden group is
 * laid out only when it shows or somebody asks, so a list in it makes no rows before.
 */
export class Group extends Container {
  override elastic = true;
  /** Whether touches on its empty area go to whatever lies beneath. */
  touchThrough = true;
  /** Set while the children are being placed, which must not count as a reason to place them again. */
  protected arranging = false;

  private chosenLayout: Layout | undefined;
  private needsArranging = true;
  private naturalWidth: number | undefined;
  private readonly naturalHeights = new Map<number, number>();
  private content: Size = { width: 0, height: 0 };
  private box: Size = { width: 0, height: 0 };
  private readonly scroll = { x: 0, y: 0 };
  private clips = false;

  /** By constraints and coordinates unless set. */
  get layout(): Layout {
    constraints ??= new ConstraintLayout();
    return this.chosenLayout ?? constraints;
  }

  set layout(layout: Layout) {
    this.chosenLayout = layout;
    this.invalidateLayout();
  }

  get contentWidth(): number {
    this.settleLayout();
    return this.content.width;
  }

  get contentHeight(): number {
    this.settleLayout();
    return this.content.height;
  }

  /** Whether the content is clipped to the group's size and shifted by `scrollH` and `scrollV`. */
  get scrollEnabled(): boolean {
    return this.clips;
  }

  set scrollEnabled(enabled: boolean) {
    this.clips = enabled;
    if (!enabled) this.scrollRect = null;
    this.invalidateArrangement();
  }

  get scrollH(): number {
    return this.scroll.x;
  }

  set scrollH(position: number) {
    this.scrollTo(position, this.scroll.y);
  }

  get scrollV(): number {
    return this.scroll.y;
  }

  set scrollV(position: number) {
    this.scrollTo(this.scroll.x, position);
  }

  /** Lays out this group and all within it now, for code that needs positions before the tick ends. */
  validateNow(): void {
    settleTree(this);
  }

  /** Notes that the content has changed, so that the group may need another size. */
  invalidateLayout(): void {
    this.invalidateArrangement();
    this.forgetNaturalSize();
  }

  override settleLayout(): void {
    if (this.arranging || this.disposed) return;
    this.parent?.settleLayout();
    if (!this.needsArranging) return;
    this.needsArranging = false;
    const box = { width: this.width, height: this.height };
    const content = this.whileArranging(() => this.arrangeContent(box));
    const resized = differ(box, this.box);
    const contentResized = resized || differ(content, this.content);
    this.box = box;
    this.content = content;
    this.clip();
    if (resized) this.emit("resize");
    if (contentResized) this.emit("contentResize");
  }

  override childChanged(): void {
    this.invalidateLayout();
  }

  override childMoved(child: DisplayObject): void {
    if (!this.arranging && child.includeInLayout && this.layout.usesPositions) this.invalidateLayout();
  }

  protected override measureWidth(): number {
    this.naturalWidth ??= this.measureContentWidth();
    return this.naturalWidth;
  }

  protected override measureHeight(width: number): number {
    const height = this.naturalHeights.get(width) ?? this.measureContentHeight(width);
    this.naturalHeights.set(width, height);
    return height;
  }

  protected measureContentWidth(): number {
    return this.layout.measureWidth(this.children);
  }

  protected measureContentHeight(width: number): number {
    return this.layout.measureHeight(this.children, width);
  }

  protected arrangeContent(size: Size): Size {
    return this.layout.arrange(this.children, size);
  }

  protected override explicitSizeChanged(): void {
    this.invalidateArrangement();
  }

  protected override childListChanged(): void {
    this.childChanged();
  }

  protected override sightChanged(): void {
    super.sightChanged();
    this.scheduleIfNeeded();
  }

  protected override contentBounds(): Rectangle {
    return new Rectangle(0, 0, this.width, this.height);
  }

  protected override containsLocalPoint(x: number, y: number): boolean {
    return !this.touchThrough && this.getBounds().contains(x, y);
  }

  protected invalidateArrangement(): void {
    if (this.needsArranging) return;
    this.needsArranging = true;
    this.scheduleIfNeeded();
  }

  protected forgetNaturalSize(): void {
    // Nobody has asked since the last change, so no layout above depends on the answer.
    if (this.naturalWidth === undefined && this.naturalHeights.size === 0) return;
    this.naturalWidth = undefined;
    this.naturalHeights.clear();
    this.invalidateSize();
  }

  protected whileArranging<Result>(work: () => Result): Result {
    const wasArranging = this.arranging;
    this.arranging = true;
    try {
      return work();
    } finally {
      this.arranging = wasArranging;
    }
  }

  protected scrollTo(x: number, y: number): void {
    if (x === this.scroll.x && y === this.scroll.y) return;
    this.scroll.x = x;
    this.scroll.y = y;
    this.clip();
    this.emit("scroll");
  }

  private clip(): void {
    if (this.clips) this.scrollRect = { ...this.scroll, ...this.box };
  }

  private scheduleIfNeeded(): void {
    if (this.needsArranging && this.visibleOnStage) scheduleLayout(this);
  }
}

function differ(a: Size, b: Size): boolean {
  return a.width !== b.width || a.height !== b.height;
}

function settleTree(container: Container): void {
  container.settleLayout();
  for (const child of [...container.children]) {
    if (child instanceof Container) settleTree(child);
  }
}
