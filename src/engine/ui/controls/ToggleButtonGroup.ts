import { Emitter } from "../../events/Emitter";
import { ChangingEvent } from "../ChangingEvent";
import type { ToggleButton } from "./ToggleButton";

export interface ToggleButtonGroupEvents {
  /** The player chose another button. During this event the group already answers with that one. */
  changing: [event: ChangingEvent];
  /** The selection has changed, by the player or by code. */
  change: [];
}

/** Toggle buttons of which at most one is selected, counted in the order they were added. */
export class ToggleButtonGroup<B extends ToggleButton = ToggleButton> extends Emitter<ToggleButtonGroupEvents> {
  readonly #buttons: B[] = [];
  #current: B | undefined;

  constructor(buttons: readonly B[] = []) {
    super();
    for (const button of buttons) this.addToggleButton(button);
  }

  get buttons(): readonly B[] {
    return this.#buttons;
  }

  get currButtonNum(): number {
    return this.#buttons.length;
  }

  get currSelectedButton(): B | undefined {
    return this.#current;
  }

  /** -1 for none. Setting another index emits `change` at once, and cannot be refused. */
  get selectedIndex(): number {
    return this.getIndexByButton(this.#current);
  }

  set selectedIndex(index: number) {
    const chosen = this.#buttons[index];
    if (chosen === this.#current) return;
    this.#current = chosen;
    for (const button of this.#buttons) button.selected = button === chosen;
    this.emit("change");
  }

  addToggleButton(button: B): void {
    if (this.#buttons.includes(button)) return;
    this.#buttons.push(button);
    button.selected = false;
    button.requestSelection = () => this.select(this.getIndexByButton(button));
  }

  removeToggleButton(button: B): void {
    const index = this.getIndexByButton(button);
    if (index < 0) return;
    this.#buttons.splice(index, 1);
    button.requestSelection = undefined;
    if (button === this.#current) this.#current = undefined;
  }

  getButtonByIndex(index: number): B | undefined {
    return this.#buttons[index];
  }

  getIndexByButton(button: B | undefined): number {
    return button ? this.#buttons.indexOf(button) : -1;
  }

  /** Selects as a tap would: listeners of `changing` may refuse. */
  select(index: number): void {
    const previous = this.#current;
    const candidate = this.#buttons[index];
    if (!candidate || candidate === previous) return;
    const event = new ChangingEvent(index);
    this.#current = candidate;
    try {
      this.emit("changing", event);
    } finally {
      // A listener that selected another button instead has the last word.
      if (this.#current === candidate) this.#current = previous;
      else event.preventDefault();
    }
    if (event.defaultPrevented) return;
    this.selectedIndex = index;
    candidate.emit("change");
  }

  dispose(): void {
    for (const button of [...this.#buttons]) this.removeToggleButton(button);
    this.removeAllListeners();
  }
}
