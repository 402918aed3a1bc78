import { LINE_HEIGHT } from "./layoutText";
import { cssColor, cssFont, type TextStyle } from "./TextStyle";

export interface InputOverlayOptions {
  text: string;
  placeholder: string;
  multiline: boolean;
  password: boolean;
  numeric: boolean;
  style: TextStyle;
  textAlign: string;
  lineSpacing: number;
  /** Given what the player has typed, answers the part that may stay. */
  onInput(text: string): string;
  onSubmit(): void;
  /** The player is at it, also with syllables that are no text yet. */
  onUse(): void;
  onClose(): void;
}

/** A box in design pixels whose top left lies at (`left`, `top`) of the page, enlarged by `scale`. */
export interface PagePlacement {
  left: number;
  top: number;
  width: number;
  height: number;
  scale: number;
}

/** Safari ends a composition before it reports the key that confirmed it, and marks that key with this code. */
const COMPOSING_KEY_CODE = 229;

/** A native field laid over the canvas while the player types: it brings caret, clipboard, keyboard and IME. */
export class InputOverlay {
  private readonly element: HTMLInputElement | HTMLTextAreaElement;
  private readonly listening = new AbortController();
  private composing = false;

  constructor(private readonly options: InputOverlayOptions) {
    this.element = createElement(options);
    this.listen();
  }

  /** Shows another text, keeping the caret's distance from the end. */
  show(value: string): void {
    if (this.composing || this.element.value === value) return;
    const fromEnd = this.element.value.length - (this.element.selectionEnd ?? 0);
    this.element.value = value;
    const caret = Math.max(0, value.length - fromEnd);
    this.element.setSelectionRange(caret, caret);
  }

  open(placement: PagePlacement): void {
    this.place(placement);
    document.body.append(this.element);
    this.element.focus({ preventScroll: true });
    this.element.setSelectionRange(this.element.value.length, this.element.value.length);
  }

  place({ left, top, width, height, scale }: PagePlacement): void {
    Object.assign(this.element.style, {
      left: `${left}px`,
      top: `${top}px`,
      width: `${width}px`,
      height: `${height}px`,
      transform: `scale(${scale})`,
    });
  }

  close(): void {
    if (this.listening.signal.aborted) return;
    this.listening.abort();
    if (this.composing) this.options.onInput(this.element.value);
    this.element.remove();
    this.options.onClose();
  }

  private listen(): void {
    const element: HTMLElement = this.element;
    const { signal } = this.listening;
    // Half-composed syllables are not text yet: limits and filters wait for the end of the composition.
    const setComposing = (composing: boolean) => {
      this.composing = composing;
      this.accept();
    };
    element.addEventListener("compositionstart", () => setComposing(true), { signal });
    element.addEventListener("compositionend", () => setComposing(false), { signal });
    element.addEventListener("input", () => this.accept(), { signal });
    for (const use of ["input", "keydown", "pointerdown"]) {
      element.addEventListener(use, () => this.options.onUse(), { signal });
    }
    element.addEventListener("keydown", (event) => this.onKey(event), { signal });
    element.addEventListener("blur", () => this.close(), { signal });
    document.addEventListener("pointerdown", ({ target }) => target !== element && this.close(), {
      signal,
      capture: true,
    });
  }

  private accept(): void {
    if (!this.composing) this.show(this.options.onInput(this.element.value));
  }

  private onKey(event: KeyboardEvent): void {
    if (event.isComposing || event.keyCode === COMPOSING_KEY_CODE) return;
    const submits = event.key === "Enter" && !this.options.multiline;
    if (submits || event.key === "Escape") this.close();
    if (submits) this.options.onSubmit();
  }
}

function createElement(options: InputOverlayOptions): HTMLInputElement | HTMLTextAreaElement {
  const element = document.createElement(options.multiline ? "textarea" : "input");
  if (options.password) element.setAttribute("type", "password");
  if (options.numeric) element.inputMode = "numeric";
  element.value = options.text;
  element.placeholder = options.placeholder;
  element.autocomplete = "off";
  element.spellcheck = false;
  Object.assign(element.style, {
    position: "fixed",
    transformOrigin: "0 0",
    margin: "0",
    padding: "0",
    border: "none",
    outline: "none",
    resize: "none",
    background: "none",
    font: cssFont(options.style),
    lineHeight: `${Math.round(options.style.size * LINE_HEIGHT) + options.lineSpacing}px`,
    color: cssColor(options.style.textColor),
    textAlign: options.textAlign,
  });
  return element;
}
