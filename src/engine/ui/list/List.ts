import type { DisplayObject } from "../../display/DisplayObject";
import { pathToRoot } from "../../touch/dispatchTouch";
import type { PointerTouch } from "../../touch/PointerTouch";
import { ChangingEvent } from "../ChangingEvent";
import { Button } from "../controls/Button";
import type { CollectionChange } from "./ArrayCollection";
import { DataGroup, type RowClass } from "./DataGroup";
import type { ListRow } from "./ItemRenderer";

declare module "@/engine/events/DisplayEvents" {
  interface DisplayEvents {
    /** The player chose another row of a list. During this event the list already answers with that one. */
    changing: [event: ChangingEvent];
    /** A row of a list was tapped, selected before or not. */
    itemTap: [index: number];
  }
}

/** Rows of which one can be selected. A tap on another emits `changing`, which may refuse it, and then `change`. */
export class List<T, R extends ListRow<T> = ListRow<T>> extends DataGroup<T, R> {
  #requireSelection = false;
  #selectedIndex = -1;

  constructor(renderer: RowClass<T, R>) {
    super(renderer);
    this.on("tap", this.#tapped, this);
  }

  /** Whether the first row counts as selected while no other is, as in a tab bar. */
  get requireSelection(): boolean {
    return this.#requireSelection;
  }

  set requireSelection(required: boolean) {
    this.#requireSelection = required;
    this.#showSelection();
  }

  /** -1 for none. Setting it emits nothing; `select` does. */
  get selectedIndex(): number {
    const chosen = this.#selectedIndex < this.numElements ? this.#selectedIndex : -1;
    return chosen < 0 && this.#requireSelection && this.numElements > 0 ? 0 : chosen;
  }

  set selectedIndex(index: number) {
    this.#selectedIndex = Math.max(-1, index);
    this.#showSelection();
  }

  get selectedItem(): T | undefined {
    return this.dataProvider.getItemAt(this.selectedIndex);
  }

  set selectedItem(item: T | undefined) {
    this.selectedIndex = item === undefined ? -1 : this.dataProvider.getItemIndex(item);
  }

  /** Every list listens for taps, but many only show their rows. */
  override get answersTap(): boolean {
    return this.hasListener("itemTap") || this.hasListener("change");
  }

  /** Selects as a tap would, with `changing` and `change`. */
  select(index: number): void {
    const previous = this.#selectedIndex;
    if (index === this.selectedIndex || index < 0 || index >= this.numElements) return;
    const event = new ChangingEvent(index);
    this.#selectedIndex = index;
    this.emit("changing", event);
    // A listener that selected another row instead has the last word.
    if (this.#selectedIndex !== index) return;
    this.selectedIndex = event.defaultPrevented ? previous : index;
    if (!event.defaultPrevented) this.emit("change");
  }

  protected override fillRow(row: R, index: number): void {
    row.selected = index === this.selectedIndex;
    super.fillRow(row, index);
  }

  protected override collectionChanged(change: CollectionChange): void {
    this.#selectedIndex = indexAfter(change, this.#selectedIndex);
    super.collectionChanged(change);
    // The rows before a removed one are not refilled, yet the first may inherit the selection.
    if (change.kind === "remove" && this.selectedIndex === 0) this.#showSelection();
  }

  #showSelection(): void {
    const selectedIndex = this.selectedIndex;
    for (const [index, row] of this.liveRows()) row.selected = index === selectedIndex;
  }

  #tapped({ target }: PointerTouch): void {
    const path: DisplayObject[] = pathToRoot(target);
    const [index] = this.liveRows().find(([, row]) => path.includes(row)) ?? [];
    if (index === undefined) return;
    if (this.answersTap) Button.clickSound?.();
    this.select(index);
    this.emit("itemTap", index);
  }
}

/** Where the selected item is after a change; -1 if it has gone. */
function indexAfter(change: CollectionChange, selected: number): number {
  if (change.kind === "reset") return -1;
  if (change.kind === "add" && change.index <= selected) return selected + 1;
  if (change.kind === "remove" && change.index <= selected) return change.index === selected ? -1 : selected - 1;
  return selected;
}
