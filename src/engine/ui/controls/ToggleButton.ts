import { Button, type ButtonParts } from "./Button";

/** A button that a tap switches on and off, after which it emits `change`. Skin state: "selected". */
export class ToggleButton<P extends object = ButtonParts> extends Button<P> {
  /** @internal Set by a group, which then decides what a tap selects. */
  requestSelection: (() => void) | undefined;

  #selected = false;

  /** Setting it emits nothing. */
  get selected(): boolean {
    return this.#selected;
  }

  set selected(selected: boolean) {
    if (selected === this.#selected) return;
    this.#selected = selected;
    this.invalidateState();
  }

  protected override buttonReleased(): void {
    if (this.requestSelection) {
      this.requestSelection();
      return;
    }
    this.selected = !this.selected;
    this.emit("change");
  }

  protected override activeStates(): string[] {
    return this.#selected ? ["selected", ...super.activeStates()] : super.activeStates();
  }
}
