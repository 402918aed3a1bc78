import { clamp } from "../../math";
import { Group } from "../Group";
import { ColumnLayout } from "../layout/ColumnLayout";
import type { Size } from "../layout/Layout";
import { RowLayout } from "../layout/RowLayout";
import { ArrayCollection, type CollectionChange } from "./ArrayCollection";
import type { ListRow } from "./ItemRenderer";
import { LineSizes } from "./LineSizes";
import { type LineFlow, lineFlow } from "./lineFlow";
import { RowPool } from "./RowPool";

export type RowClass<T, R extends ListRow<T> = ListRow<T>> = new () => R & ListRow<T>;

type ScrollAlign = "nearest" | "start";

/** A list this short has all of its rows at once, in sight or not: its size is exact and every row can be reached. */
const MOST_ROWS_AT_ONCE = 12;

/** A row for each item of a collection. In a scroller, a long one has only the rows in sight, and reuses them. */
export class DataGroup<T, R extends ListRow<T> = ListRow<T>> extends Group {
  /** When false, every item has a row however long the list is. */
  useVirtualLayout = true;

  #collection = new ArrayCollection<T>();
  #renderer: RowClass<T, R>;
  #lines: { sizes: LineSizes; flow: LineFlow } | undefined;
  /** Where to scroll once the list is on the stage, as it has no window before. */
  #awaited: [index: number, align: ScrollAlign] | undefined;
  readonly #pool = new RowPool<T, R>(
    this,
    () => new this.#renderer(),
    (row, index) => this.fillRow(row, index),
  );

  constructor(renderer: RowClass<T, R>) {
    super();
    this.#renderer = renderer;
    this.layout = new ColumnLayout();
    this.#collection.on("change", this.collectionChanged, this);
  }

  get dataProvider(): ArrayCollection<T> {
    return this.#collection;
  }

  /** Another collection starts afresh, at the top; to keep the position, set `items`. */
  set dataProvider(collection: ArrayCollection<T>) {
    const isNew = collection !== this.#collection;
    this.#collection.off("change", this.collectionChanged, this);
    this.#collection = collection;
    collection.on("change", this.collectionChanged, this);
    this.collectionChanged({ kind: isNew ? "reset" : "refresh" });
  }

  /** The contents of `dataProvider`. Setting them keeps the scroll position and the selected index. */
  get items(): readonly T[] {
    return this.#collection.source;
  }

  set items(items: readonly T[]) {
    this.#collection.replaceAll(items);
  }

  get itemRenderer(): RowClass<T, R> {
    return this.#renderer;
  }

  set itemRenderer(renderer: RowClass<T, R>) {
    if (renderer === this.#renderer) return;
    this.#renderer = renderer;
    this.#lines = undefined;
    this.#pool.disposeRows();
    this.invalidateLayout();
  }

  get numElements(): number {
    return this.#collection.length;
  }

  /** The rows that exist now, in order. */
  get rows(): R[] {
    this.settleLayout();
    return this.liveRows().map(([, row]) => row);
  }

  /** The row of an item; none while a long list has it out of sight. */
  getElementAt(index: number): R | undefined {
    this.settleLayout();
    return this.#pool.find(index);
  }

  /** Scrolls an item into sight: by the least distance, or as near to the start of the window as the list allows. */
  scrollToIndex(index: number, align: ScrollAlign = "nearest"): void {
    this.#awaited = this.stage ? undefined : [index, align];
    if (this.#awaited) return;
    if (!this.scrollEnabled || index < 0 || index >= this.numElements) return;
    const horizontal = this.layout instanceof RowLayout;
    const position = this.#position;
    const before = this[position];
    if (!this.getElementAt(index) && this.#lines) {
      this[position] = this.#lines.sizes.startOf(Math.floor(index / this.#lines.flow.rowsPerLine));
    }
    // The first move shows rows whose sizes were only guessed; the second is exact.
    for (let move = 0; move < 2; move++) {
      const box = this.getElementAt(index)?.getBoundsInParent();
      if (!box) return;
      const [start, size, window, content] = horizontal
        ? [box.x, box.width, this.width, this.contentWidth]
        : [box.y, box.height, this.height, this.contentHeight];
      const wanted = align === "start" ? start : Math.min(start, Math.max(before, start + size - window));
      this[position] = clamp(wanted, 0, content - window);
    }
  }

  override childChanged(): void {
    // While rows are being filled, they are measured afterwards anyway.
    if (!this.arranging) super.childChanged();
  }

  protected liveRows(): [index: number, row: R][] {
    return this.#pool.entries();
  }

  /** Gives a row all that it shows; `data` comes last, so that the row can rely on the rest when it redraws. */
  protected fillRow(row: R, index: number): void {
    row.itemIndex = index;
    row.data = this.#collection.getItemAt(index);
  }

  protected collectionChanged(change: CollectionChange): void {
    const first = "index" in change ? change.index : 0;
    this.#pool.markStale(first, change.kind === "update" ? first : Number.POSITIVE_INFINITY);
    if (change.kind === "reset") {
      this.#lines = undefined;
      this.#awaited = undefined;
      this.scrollTo(0, 0);
    }
    this.invalidateLayout();
  }

  protected override stageChanged(): void {
    super.stageChanged();
    if (this.stage && this.#awaited) this.scrollToIndex(...this.#awaited);
  }

  protected override scrollTo(x: number, y: number): void {
    if (this.#virtual && !this.arranging && (x !== this.scrollH || y !== this.scrollV)) this.invalidateArrangement();
    super.scrollTo(x, y);
  }

  protected override measureContentWidth(): number {
    return this.whileArranging(() => {
      if (!this.#virtual) return this.layout.measureWidth(this.#allRows());
      if (this.layout instanceof RowLayout) return this.#length({ width: 0, height: 0 });
      return this.layout.measureWidth([this.#sampleRow()]);
    });
  }

  protected override measureContentHeight(width: number): number {
    return this.whileArranging(() => {
      if (!this.#virtual) return this.layout.measureHeight(this.#allRows(), width);
      if (this.layout instanceof RowLayout) return this.layout.measureHeight([this.#sampleRow()], width);
      return this.#length({ width, height: 0 });
    });
  }

  protected override arrangeContent(size: Size): Size {
    if (!this.#virtual) return this.layout.arrange(this.#allRows(), size);
    const lengthBefore = this.#length(size);
    this.#arrangeVisibleLines(size);
    const length = this.#length(size);
    if (length !== lengthBefore) this.forgetNaturalSize();
    return this.layout instanceof RowLayout ? { ...size, width: length } : { ...size, height: length };
  }

  protected override disposeContent(): void {
    this.#collection.off("change", this.collectionChanged, this);
    // With no items, asking a disposed list for its size makes no rows.
    this.#collection = new ArrayCollection();
    this.#pool.disposeRows();
    super.disposeContent();
  }

  get #virtual(): boolean {
    return this.scrollEnabled && this.useVirtualLayout && this.numElements > MOST_ROWS_AT_ONCE;
  }

  get #position(): "scrollH" | "scrollV" {
    return this.layout instanceof RowLayout ? "scrollH" : "scrollV";
  }

  #allRows(): R[] {
    this.#pool.keepOnly(0, this.numElements - 1);
    const rows = this.#rowsFrom(0, this.numElements);
    this.#pool.tidy();
    return rows;
  }

  #rowsFrom(first: number, count: number): R[] {
    const length = Math.min(count, this.numElements - first);
    return Array.from({ length }, (_, offset) => this.#pool.obtain(first + offset));
  }

  /** Any row will do to guess the size of the others, so one that exists is preferred. */
  #sampleRow(): R {
    const [index = 0] = this.#pool.entries()[0] ?? [];
    return this.#pool.obtain(index < this.numElements ? index : 0);
  }

  /** The length of the whole list, as far as it is known. */
  #length(size: Size): number {
    const { sizes, flow } = this.#linesFor(size);
    return flow.before + sizes.total + flow.after;
  }

  #linesFor(size: Size): { sizes: LineSizes; flow: LineFlow } {
    const sample = this.#sampleRow();
    const flow = lineFlow(this.layout, size, sample);
    const count = Math.ceil(this.numElements / flow.rowsPerLine);
    const known = this.#lines;
    const stillHolds = known?.flow.rowsPerLine === flow.rowsPerLine && known.flow.gap === flow.gap;
    const sizes = stillHolds ? known.sizes : new LineSizes(count, Math.max(1, flow.measure([sample])), flow.gap);
    this.#lines = { flow, sizes: sizes.count === count ? sizes : sizes.resized(count) };
    return this.#lines;
  }

  #arrangeVisibleLines(size: Size): void {
    const { sizes, flow } = this.#linesFor(size);
    const { rowsPerLine, before, horizontal } = flow;
    const window = horizontal ? size.width : size.height;
    this.#measureUncoveredLines(sizes, flow, window);
    const from = this[this.#position] - before;
    const to = from + window;
    const first = sizes.lineAt(from);
    const keepUpTo = (line: number) =>
      this.#pool.keepOnly(first * rowsPerLine, Math.min(this.numElements, (line + 1) * rowsPerLine) - 1);

    keepUpTo(sizes.lineAt(to));
    let line = first;
    do {
      const rows = this.#rowsFrom(line * rowsPerLine, rowsPerLine);
      sizes.setSize(line, flow.measure(rows));
      flow.place(rows, before + sizes.startOf(line));
      line++;
    } while (line < sizes.count && sizes.startOf(line) <= to);
    keepUpTo(line - 1);
    this.#pool.tidy();
  }

  /**
   * Scrolling back may uncover lines whose size was guessed wrong. The position moves by the error, so that the rows
   * under the player's finger stay there.
   */
  #measureUncoveredLines(sizes: LineSizes, flow: LineFlow, window: number): void {
    const [firstShown] = this.#pool.entries()[0] ?? [];
    let from = this[this.#position] - flow.before;
    if (firstShown === undefined || from <= 0) return;
    let line = Math.floor(firstShown / flow.rowsPerLine);
    const last = sizes.lineAt(from + window);
    if (line > last) return;
    this.#pool.keepOnly(firstShown, (last + 1) * flow.rowsPerLine - 1);
    while (line > 0 && sizes.startOf(line) > from) {
      line--;
      const size = flow.measure(this.#rowsFrom(line * flow.rowsPerLine, flow.rowsPerLine));
      const error = size - sizes.sizeOf(line);
      sizes.setSize(line, size);
      from += error;
      this[this.#position] += error;
    }
  }
}
