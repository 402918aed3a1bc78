import { drawQueue } from "../render/drawQueue";
import { InputOverlay, type PagePlacement } from "./InputOverlay";
import { splitCharacters } from "./lineBreaking";
import type { TextRun } from "./markup";
import { TextField } from "./TextField";
import { seenText } from "./typedText";

declare module "../events/DisplayEvents" {
  interface DisplayEvents {
    focusIn: [];
    focusOut: [];
    /** Enter was pressed in a single-line input. */
    submit: [];
  }
}

const PASSWORD_MARK = "*";
const DIGITS_ONLY = "0-9";

/** A text that the player edits after tapping it. Emits `change` for the player's edits, not for setting `text`. */
export class TextInput extends TextField {
  /** The one that the player is writing in. */
  static inUse: TextInput | undefined;

  /** 0 for no limit. It counts as a string's length does, and so as the servers do: an emoji takes two or more. */
  maxChars = 0;
  /** The characters that may be typed, as inside a regular expression's brackets: "0-9", "^ ". Empty allows all. */
  restrict = "";
  placeholderColor = 0x7f949c;

  #placeholder = "";
  #password = false;
  #overlay: InputOverlay | null = null;
  #stopFollowing: (() => void) | null = null;

  constructor() {
    super();
    this.touchEnabled = true;
    this.overflow = "shrink";
    this.multiline = false;
    this.on("tap", this.focus, this);
    this.on("removedFromStage", this.blur, this);
    this.own(() => this.blur());
  }

  get placeholder(): string {
    return this.#placeholder;
  }

  set placeholder(text: string) {
    this.#placeholder = text;
    this.textChanged();
  }

  get password(): boolean {
    return this.#password;
  }

  set password(value: boolean) {
    this.#password = value;
    this.textChanged();
  }

  get multiline(): boolean {
    return this.wordWrap;
  }

  set multiline(value: boolean) {
    this.wordWrap = value;
    this.verticalAlign = value ? "top" : "middle";
  }

  get focused(): boolean {
    return this.#overlay !== null;
  }

  /** Replaces the text as if the player had typed it: limits apply, and `change` is emitted. */
  enter(typed: string): void {
    const forbidden = (character: string) =>
      (!this.multiline && /[\r\n]/.test(character)) ||
      (this.restrict && !new RegExp(`[${this.restrict}]`).test(character));
    let text = "";
    for (const character of splitCharacters(seenText(typed))) {
      if (forbidden(character)) continue;
      if (this.maxChars && text.length + character.length > this.maxChars) break;
      text += character;
    }
    if (text === this.text) return;
    this.text = text;
    this.emit("change");
  }

  focus(): void {
    if (this.#overlay || !this.stage?.surface) return;
    const overlay = new InputOverlay({
      text: this.text,
      placeholder: this.#placeholder,
      multiline: this.multiline,
      password: this.#password,
      numeric: this.restrict === DIGITS_ONLY,
      style: this.style,
      textAlign: this.textAlign,
      lineSpacing: this.lineSpacing,
      onInput: (typed) => {
        this.enter(typed);
        return this.text;
      },
      onSubmit: () => this.emit("submit"),
      onUse: () => this.stage?.touches.noteUse(),
      onClose: () => this.#overlayClosed(),
    });
    this.#overlay = overlay;
    TextInput.inUse = this;
    this.#stopFollowing = drawQueue.beforeEveryDraw(() => {
      if (this.visibleOnStage) overlay.place(this.#placement());
      else this.blur();
    });
    this.textChanged();
    overlay.open(this.#placement());
    this.emit("focusIn");
  }

  blur(): void {
    this.#overlay?.close();
  }

  protected override shownRuns(): readonly TextRun[] {
    if (this.#overlay) return [];
    if (!this.text) return [{ text: this.#placeholder, style: { textColor: this.placeholderColor } }];
    if (this.#password) return [{ text: PASSWORD_MARK.repeat(splitCharacters(this.text).length), style: {} }];
    return super.shownRuns();
  }

  /** What is typed may run out of the box, but a hint must be read to its end. */
  protected override textChanged(): void {
    this.overflow = this.text ? "ellipsis" : "shrink";
    super.textChanged();
    this.#overlay?.show(this.text);
  }

  #overlayClosed(): void {
    this.#overlay = null;
    if (TextInput.inUse === this) TextInput.inUse = undefined;
    this.#stopFollowing?.();
    this.textChanged();
    this.emit("focusOut");
  }

  #placement(): PagePlacement {
    const surface = this.stage?.surface;
    const cssScale = surface?.cssScale ?? 1;
    const canvas = surface?.canvas.getBoundingClientRect() ?? { left: 0, top: 0 };
    const bounds = this.getStageBounds();
    return {
      left: canvas.left + bounds.x * cssScale,
      top: canvas.top + bounds.y * cssScale,
      width: this.width,
      height: this.height,
      scale: (bounds.width / this.width) * cssScale,
    };
  }
}
