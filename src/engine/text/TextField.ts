import { DisplayObject } from "../display/DisplayObject";
import { Rectangle } from "../display/Rectangle";
import type { PointerTouch } from "../touch/PointerTouch";
import { layoutText, type TextLayout, type TextOverflow } from "./layoutText";
import { escapeMarkup, parseMarkup, plainText, type TextRun } from "./markup";
import { TextCanvas } from "./TextCanvas";
import { DEFAULT_TEXT_STYLE, type TextGradient, type TextStyle } from "./TextStyle";
import { textPainter } from "./textPainter";

declare module "../events/DisplayEvents" {
  interface DisplayEvents {
    /** A link in a text was tapped; carries what follows "event:" in its `href`. */
    link: [link: string];
  }
}

const ALIGNMENT = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;
/** A finger may miss a link by this much. */
const LINK_SLOP = 4;

export type TextAlign = "left" | "center" | "right";
export type VerticalAlign = "top" | "middle" | "bottom";

interface Format {
  textAlign: TextAlign;
  verticalAlign: VerticalAlign;
  lineSpacing: number;
  wordWrap: boolean;
  overflow: TextOverflow;
}

/** Plain or rich text. Its measures are right at once after any change; it is painted only when it is next drawn. */
export class TextField extends DisplayObject {
  readonly #canvas: TextCanvas;
  readonly #style: TextStyle = { ...DEFAULT_TEXT_STYLE };
  readonly #format: Format = {
    textAlign: "left",
    verticalAlign: "top",
    lineSpacing: 0,
    wordWrap: true,
    overflow: "visible",
  };
  #runs: readonly TextRun[] = [];
  #markup: string | null = null;
  #boxWidth = Number.NaN;
  #boxHeight = Number.NaN;
  #layout: TextLayout | null = null;
  /** The layout with no limits: parents ask for its size again and again. */
  #freeLayout: TextLayout | null = null;

  constructor() {
    const canvas = new TextCanvas();
    super(canvas.sprite);
    this.#canvas = canvas;
  }

  /** The text without markup. What is set here shows as it stands. */
  get text(): string {
    return plainText(this.#runs);
  }

  set text(text: string) {
    this.textFlow = text ? [{ text, style: {} }] : [];
  }

  /** The text as markup (see `parseMarkup`). Escape whatever players wrote. */
  get richText(): string {
    return this.#markup ?? escapeMarkup(this.text);
  }

  set richText(markup: string) {
    if (markup === this.#markup) return;
    this.textFlow = parseMarkup(markup);
    this.#markup = markup;
  }

  get textFlow(): readonly TextRun[] {
    return this.#runs;
  }

  set textFlow(runs: readonly TextRun[]) {
    this.#markup = null;
    if (sameRuns(runs, this.#runs)) return;
    this.#runs = runs;
    // Without links, a text leaves its touches to what lies behind it.
    if (runs.some((run) => run.style.link !== undefined)) this.on("tap", this.#followLink, this);
    else this.off("tap", this.#followLink, this);
    this.textChanged();
  }

  get fontFamily(): string {
    return this.#style.fontFamily;
  }

  set fontFamily(value: string) {
    this.#setStyle("fontFamily", value);
  }

  get size(): number {
    return this.#style.size;
  }

  set size(value: number) {
    this.#setStyle("size", value);
  }

  get textColor(): number {
    return this.#style.textColor;
  }

  set textColor(value: number) {
    this.#setStyle("textColor", value);
  }

  /** Top-to-bottom stops that fill each line in place of `textColor`; runs with their own colour keep it. */
  get gradient(): TextGradient | undefined {
    return this.#style.gradient;
  }

  set gradient(value: TextGradient | undefined) {
    this.#setStyle("gradient", value);
  }

  get bold(): boolean {
    return this.#style.bold;
  }

  set bold(value: boolean) {
    this.#setStyle("bold", value);
  }

  get italic(): boolean {
    return this.#style.italic;
  }

  set italic(value: boolean) {
    this.#setStyle("italic", value);
  }

  get underline(): boolean {
    return this.#style.underline;
  }

  set underline(value: boolean) {
    this.#setStyle("underline", value);
  }

  /** How far the outline reaches beyond the glyphs. */
  get stroke(): number {
    return this.#style.stroke;
  }

  set stroke(value: number) {
    this.#setStyle("stroke", value);
  }

  get strokeColor(): number {
    return this.#style.strokeColor;
  }

  set strokeColor(value: number) {
    this.#setStyle("strokeColor", value);
  }

  get textAlign(): TextAlign {
    return this.#format.textAlign;
  }

  set textAlign(value: TextAlign) {
    this.#setFormat("textAlign", value);
  }

  get verticalAlign(): VerticalAlign {
    return this.#format.verticalAlign;
  }

  set verticalAlign(value: VerticalAlign) {
    this.#setFormat("verticalAlign", value);
  }

  get lineSpacing(): number {
    return this.#format.lineSpacing;
  }

  set lineSpacing(value: number) {
    this.#setFormat("lineSpacing", value);
  }

  /** Whether lines break at the field's width, if it has one. */
  get wordWrap(): boolean {
    return this.#format.wordWrap;
  }

  set wordWrap(value: boolean) {
    this.#setFormat("wordWrap", value);
  }

  get overflow(): TextOverflow {
    return this.#format.overflow;
  }

  set overflow(value: TextOverflow) {
    this.#setFormat("overflow", value);
  }

  get textWidth(): number {
    return Math.ceil(this.#currentLayout.width);
  }

  get textHeight(): number {
    return this.#currentLayout.height;
  }

  get numLines(): number {
    return this.#currentLayout.lines.length;
  }

  /** The size that the text takes when given `width`, or all the width it wants. */
  measureText(width = Number.NaN): { width: number; height: number } {
    const layout = this.#layOut(width, Number.NaN);
    return { width: Math.ceil(layout.width), height: layout.height };
  }

  /** The local area that the lines cover, which may be less or more than the field's own. */
  getTextBounds(): Rectangle {
    const { width, height } = this.#currentLayout;
    const box = this.contentBounds();
    const { textAlign, verticalAlign } = this.#format;
    return new Rectangle(
      (box.width - width) * ALIGNMENT[textAlign],
      (box.height - height) * ALIGNMENT[verticalAlign],
      width,
      height,
    );
  }

  /** Every link with its local area; a link that wraps has one entry to a line. */
  getLinks(): { link: string; area: Rectangle }[] {
    const bounds = this.getTextBounds();
    return this.#currentLayout.lines.flatMap((line) => {
      const left = bounds.x + (bounds.width - line.width) * ALIGNMENT[this.#format.textAlign];
      return line.fragments.flatMap(({ style: { link }, x, width }) =>
        link === undefined ? [] : [{ link, area: new Rectangle(left + x, bounds.y + line.y, width, line.height) }],
      );
    });
  }

  /** @internal */
  paint(resolution: number): void {
    const { x, y } = this.getTextBounds();
    this.#canvas.paint(this.#currentLayout, ALIGNMENT[this.#format.textAlign], x, y, resolution);
  }

  /** @internal */
  fontsChanged(): void {
    this.textChanged();
  }

  protected override stageChanged(): void {
    const surface = this.stage?.surface;
    if (surface) textPainter.add(this, surface);
    else textPainter.remove(this);
  }

  protected override sightChanged(): void {
    if (this.visibleOnStage) textPainter.review(this);
  }

  protected get style(): Readonly<TextStyle> {
    return this.#style;
  }

  /** What is laid out and painted. */
  protected shownRuns(): readonly TextRun[] {
    return this.#runs;
  }

  /** Every change of text or style passes through here. */
  protected textChanged(): void {
    const before = this.#freeLayout;
    const hadRoom = before && !(before.width > this.#boxWidth || before.height > this.#boxHeight);
    this.#freeLayout = null;
    this.#invalidate();
    // A counter or a clock mostly keeps its size, and then the layouts around it can stay as they are.
    if (!hadRoom || !this.visibleOnStage || !sameSize(before, this.#unlimitedLayout)) this.invalidateSize();
  }

  /** Lays the text out in this box; NaN on an axis follows the text. Follows `width` and `height`. */
  protected setBoxSize(width: number, height: number): void {
    if (Object.is(width, this.#boxWidth) && Object.is(height, this.#boxHeight)) return;
    this.#boxWidth = width;
    this.#boxHeight = height;
    this.#invalidate();
  }

  protected override explicitSizeChanged(): void {
    this.setBoxSize(this.assignedWidth, this.assignedHeight);
  }

  protected override measureWidth(): number {
    return this.measureText().width;
  }

  protected override measureHeight(width: number): number {
    return this.measureText(width).height;
  }

  protected override contentBounds(): Rectangle {
    const width = Number.isNaN(this.#boxWidth) ? this.textWidth : this.#boxWidth;
    const height = Number.isNaN(this.#boxHeight) ? this.textHeight : this.#boxHeight;
    return new Rectangle(0, 0, width, height);
  }

  protected override disposeContent(): void {
    this.#canvas.free();
    this.#canvas.sprite.unload();
  }

  get #currentLayout(): TextLayout {
    this.#layout ??= this.#layOut(this.#boxWidth, this.#boxHeight);
    return this.#layout;
  }

  get #unlimitedLayout(): TextLayout {
    this.#freeLayout ??= this.#layOutWithin(Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY);
    return this.#freeLayout;
  }

  #layOut(width: number, height: number): TextLayout {
    const free = this.#unlimitedLayout;
    const maxWidth = Number.isNaN(width) ? Number.POSITIVE_INFINITY : width;
    const maxHeight = Number.isNaN(height) ? Number.POSITIVE_INFINITY : height;
    return free.width <= maxWidth && free.height <= maxHeight ? free : this.#layOutWithin(maxWidth, maxHeight);
  }

  #layOutWithin(width: number, height: number): TextLayout {
    const runs = this.shownRuns().map(({ text, style }) => {
      const gradient = style.textColor === undefined ? this.#style.gradient : undefined;
      return { text, style: { ...this.#style, gradient, ...style } };
    });
    return layoutText(runs, { ...this.#format, width, height, baseSize: this.#style.size });
  }

  #invalidate(): void {
    this.#layout = null;
    textPainter.invalidate(this);
  }

  #setStyle<Key extends keyof TextStyle>(key: Key, value: TextStyle[Key]): void {
    if (this.#style[key] === value) return;
    this.#style[key] = value;
    this.textChanged();
  }

  #setFormat<Key extends keyof Format>(key: Key, value: Format[Key]): void {
    if (this.#format[key] === value) return;
    this.#format[key] = value;
    this.textChanged();
  }

  #followLink({ stageX, stageY }: PointerTouch): void {
    const { x, y } = this.globalToLocal(stageX, stageY);
    const links = this.getLinks();
    const within = (slop: number) =>
      links.find(
        ({ area }) => x >= area.x - slop && x <= area.right + slop && y >= area.y - slop && y <= area.bottom + slop,
      );
    const tapped = within(0) ?? within(LINK_SLOP);
    if (tapped) this.emit("link", tapped.link);
  }
}

function sameSize(first: TextLayout, second: TextLayout): boolean {
  return first.width === second.width && first.height === second.height;
}

function sameRuns(first: readonly TextRun[], second: readonly TextRun[]): boolean {
  if (first.length !== second.length || first.some((run, index) => run.text !== second[index]?.text)) return false;
  return JSON.stringify(first) === JSON.stringify(second);
}
