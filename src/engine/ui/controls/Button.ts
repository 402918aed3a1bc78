import { ColorMatrixFilter } from "../../display/ColorMatrixFilter";
import type { Skin } from "../../skin/skin";
import { Component } from "../Component";
import type { ImageSource } from "../Image";

export interface ButtonParts {
  labelDisplay?: { text: string };
  iconDisplay?: { source: ImageSource };
}

const PRESSED_SCALE = 0.94;
const GREY_ROW = [0.3, 0.59, 0.11, 0, 0];
/** The button's own response to a tap comes before that of the view's listeners, so they see its new state. */
const BEFORE_LISTENERS = { priority: 1000 };

let grey: ColorMatrixFilter | undefined;

/**
 * Something to tap: listen for `tap`. It shrinks while it is pressed, and turns grey while it is disabled.
 * Skin states: "down", "disabled".
 */
export class Button<P extends object = ButtonParts> extends Component<P & ButtonParts> {
  /** Called for every tap on an enabled button that is not `silent`, or on a row to choose; the game clicks here. */
  static clickSound: (() => void) | undefined;

  override elastic = false;
  override touchThrough = false;
  override touchChildren = false;
  /** 1 for a button that keeps its size when pressed. */
  pressScale = PRESSED_SCALE;
  silent = false;

  #label: string | undefined;
  #icon: ImageSource;
  #pressed = false;

  constructor(skin?: Skin<P & ButtonParts>) {
    super(skin);
    this.on("tap", this.#tapped, this, BEFORE_LISTENERS);
    this.on("touchBegin", () => this.#press(this.enabled));
    for (const end of ["touchEnd", "touchCancel", "releaseOutside", "removedFromStage"] as const) {
      this.on(end, () => this.#press(false));
    }
  }

  get label(): string {
    return this.#label ?? this.parts.labelDisplay?.text ?? "";
  }

  set label(text: string) {
    this.#label = text;
    if (this.parts.labelDisplay) this.parts.labelDisplay.text = text;
  }

  /** Reads back what was set, whether or not the skin shows it: many screens keep their red dot here. */
  get icon(): ImageSource {
    return this.#icon;
  }

  set icon(source: ImageSource) {
    this.#icon = source;
    if (this.parts.iconDisplay) this.parts.iconDisplay.source = source;
  }

  get pressed(): boolean {
    return this.#pressed;
  }

  override invalidateState(): void {
    super.invalidateState();
    const root = this.skinRoot;
    if (!root) return;
    // The root is scaled rather than the button, so that neither its neighbours nor its touch area move.
    const scale = this.#pressed ? this.pressScale : 1;
    root.scaleX = root.scaleY = scale;
    root.x = this.#pressed ? (this.width * (1 - scale)) / 2 : 0;
    root.y = this.#pressed ? (this.height * (1 - scale)) / 2 : 0;
    grey ??= new ColorMatrixFilter([...GREY_ROW, ...GREY_ROW, ...GREY_ROW]);
    root.filters = this.enabled ? null : [grey];
  }

  /** Hook: the button was tapped. The view's listeners hear of it next. */
  protected buttonReleased(): void {}

  protected override activeStates(): string[] {
    return this.#pressed ? [...super.activeStates(), "down"] : super.activeStates();
  }

  protected override skinChanged(): void {
    if (this.#label !== undefined) this.label = this.#label;
    if (this.#icon !== undefined) this.icon = this.#icon;
  }

  #press(pressed: boolean): void {
    if (pressed === this.#pressed || this.disposed) return;
    this.#pressed = pressed;
    this.invalidateState();
  }

  #tapped(): void {
    if (!this.silent) Button.clickSound?.();
    this.buttonReleased();
  }
}
