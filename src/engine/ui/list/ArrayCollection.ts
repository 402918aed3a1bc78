import { Emitter } from "../../events/Emitter";
import { clamp } from "../../math";

export type CollectionChange =
  | { kind: "add" | "remove" | "update"; index: number }
  /** "refresh": the same list with new contents, so position and selection stay. "reset": another list. */
  | { kind: "refresh" | "reset" };

/** An array that tells the lists showing it what has changed. It works on a copy of the items it is given. */
export class ArrayCollection<T> extends Emitter<{ change: [change: CollectionChange] }> {
  private items: T[];

  constructor(source: readonly T[] = []) {
    super();
    this.items = [...source];
  }

  /** Setting it starts afresh: lists go back to the top and drop their selection. */
  get source(): readonly T[] {
    return this.items;
  }

  set source(items: readonly T[]) {
    this.items = [...items];
    this.emit("change", { kind: "reset" });
  }

  get length(): number {
    return this.items.length;
  }

  getItemAt(index: number): T | undefined {
    return this.items[index];
  }

  getItemIndex(item: T): number {
    return this.items.indexOf(item);
  }

  addItem(item: T): void {
    this.addItemAt(item, this.length);
  }

  addItemAt(item: T, position: number): void {
    const index = clamp(position, 0, this.length);
    this.items.splice(index, 0, item);
    this.emit("change", { kind: "add", index });
  }

  removeItemAt(index: number): T | undefined {
    if (!this.has(index)) return undefined;
    const [item] = this.items.splice(index, 1);
    this.emit("change", { kind: "remove", index });
    return item;
  }

  removeAll(): void {
    this.source = [];
  }

  replaceItemAt(item: T, index: number): void {
    if (!this.has(index)) return;
    this.items[index] = item;
    this.emit("change", { kind: "update", index });
  }

  /** Replaces the contents while lists keep their scroll position and selected index. */
  replaceAll(items: readonly T[]): void {
    this.items = [...items];
    this.refresh();
  }

  /** Redraws the row of an item that was changed in place. */
  itemUpdated(item: T): void {
    this.replaceItemAt(item, this.getItemIndex(item));
  }

  /** Redraws every row. */
  refresh(): void {
    this.emit("change", { kind: "refresh" });
  }

  private has(index: number): boolean {
    return index >= 0 && index < this.length;
  }
}
