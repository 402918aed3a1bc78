import type { Container } from "../../display/Container";
import type { DisplayObject } from "../../display/DisplayObject";
import type { ListRow } from "./ItemRenderer";

/** The rows of a list: those that show an item, by its index, and the spare ones. A disposed row is never reused. */
export class RowPool<T, R extends ListRow<T>> {
  private readonly live = new Map<number, R>();
  /** Live rows whose item has changed since they were filled. */
  private readonly stale = new Set<R>();
  /** Still children of the list, so that a row which scrolls out at one end can come in at the other. */
  private readonly loose: R[] = [];
  private readonly spare: R[] = [];

  constructor(
    private readonly list: Container,
    private readonly create: () => R,
    private readonly fill: (row: R, index: number) => void,
  ) {}

  /** The live rows with their indices, in order. */
  entries(): [index: number, row: R][] {
    return [...this.live].filter(([, row]) => !row.disposed).sort(([a], [b]) => a - b);
  }

  find(index: number): R | undefined {
    const row = this.live.get(index);
    return row?.disposed ? undefined : row;
  }

  /** The row that shows the item at `index`, made or refilled if need be. */
  obtain(index: number): R {
    const existing = this.find(index);
    if (existing && !this.stale.delete(existing)) return existing;
    const row = existing ?? takeUsable(this.loose) ?? takeUsable(this.spare) ?? this.create();
    this.live.set(index, row);
    this.fill(row, index);
    if (row.parent !== this.list && !row.disposed) this.list.addChild(row);
    row.ensureCreated();
    return row;
  }

  /** Has the rows from `first` to `last` refilled when they are next obtained. */
  markStale(first: number, last: number): void {
    for (const [index, row] of this.live) {
      if (index >= first && index <= last) this.stale.add(row);
    }
  }

  /** Frees every row outside `first` to `last` for other items. */
  keepOnly(first: number, last: number): void {
    for (const [index, row] of this.live) {
      if (index >= first && index <= last && !row.disposed) continue;
      this.live.delete(index);
      this.stale.delete(row);
      this.loose.push(row);
    }
  }

  /** Takes the freed rows that found no new item out of the list, and puts the others in order. */
  tidy(): void {
    for (const row of this.loose.splice(0)) {
      this.list.removeChild(row);
      if (!row.disposed) this.spare.push(row);
    }
    const indices = new Map<DisplayObject, number>([...this.live].map(([index, row]) => [row, index]));
    const indexOf = (child: DisplayObject) => indices.get(child) ?? Number.MAX_SAFE_INTEGER;
    this.list.sortChildren((a, b) => indexOf(a) - indexOf(b));
  }

  disposeRows(): void {
    const rows = [...this.live.values(), ...this.loose.splice(0), ...this.spare.splice(0)];
    this.live.clear();
    this.stale.clear();
    for (const row of rows) row.dispose();
  }
}

function takeUsable<R extends { disposed: boolean }>(rows: R[]): R | undefined {
  let row = rows.pop();
  while (row?.disposed) row = rows.pop();
  return row;
}
