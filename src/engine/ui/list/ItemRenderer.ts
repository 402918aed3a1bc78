import type { DisplayObject } from "../../display/DisplayObject";
import type { NoParts } from "../../skin/skin";
import { Component } from "../Component";

/** What a list needs of a row. `ItemRenderer` is the usual one, but any component with these members will do. */
export interface ListRow<T> extends DisplayObject {
  data: T | undefined;
  itemIndex?: number;
  selected?: boolean;
  ensureCreated(): void;
}

/**
 * A row of a list. Lists reuse rows, so `dataChanged` must set everything that depends on the data.
 * Skin state: "selected".
 */
export class ItemRenderer<T, P extends object = NoParts> extends Component<P> implements ListRow<T> {
  override touchThrough = false;
  /** The row's position in its list. It is set before `data`. */
  itemIndex = -1;

  #data: T | undefined;
  #selected = false;
  #ready = false;

  get data(): T | undefined {
    return this.#data;
  }

  /** Redraws also when given the same item again, which may have changed within. */
  set data(data: T | undefined) {
    this.#data = data;
    this.redraw();
  }

  get selected(): boolean {
    return this.#selected;
  }

  set selected(selected: boolean) {
    if (selected === this.#selected) return;
    this.#selected = selected;
    this.invalidateState();
    if (this.#ready) this.selectedChanged();
  }

  /** Draws the same data again. */
  redraw(): void {
    const data = this.#data;
    if (!this.#ready || this.disposed || data === undefined) return;
    this.dataChanged(data);
    // Asking for a size lays out the list, which may have filled this row with another item meanwhile.
    if (this.#data !== data) this.redraw();
  }

  /** Hook: there is data to show. It never runs before `childrenCreated` has finished, nor for `undefined`. */
  protected dataChanged(_data: T): void {}

  /** Hook: `selected` has changed. It never runs before `childrenCreated` has finished. */
  protected selectedChanged(): void {}

  protected override afterCreation(): void {
    this.#ready = true;
    this.redraw();
    if (this.#selected && !this.disposed) this.selectedChanged();
  }

  protected override skinChanged(): void {
    this.redraw();
  }

  protected override activeStates(): string[] {
    return this.#selected ? ["selected", ...super.activeStates()] : super.activeStates();
  }
}
