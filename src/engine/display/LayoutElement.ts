import type { DisplayEvents } from "../events/DisplayEvents";
import { Emitter } from "../events/Emitter";

export type Align = "start" | "center" | "end" | "stretch";

type Wishes = Partial<
  Pick<
    LayoutElement,
    | "left"
    | "right"
    | "top"
    | "bottom"
    | "horizontalCenter"
    | "verticalCenter"
    | "percentWidth"
    | "percentHeight"
    | "minWidth"
    | "maxWidth"
    | "minHeight"
    | "maxHeight"
    | "flex"
    | "alignSelf"
    | "includeInLayout"
    | "keepSpace"
  >
>;

/** What a display object asks of the group that lays it out. A plain container pays no heed to any of it. */
export abstract class LayoutElement extends Emitter<DisplayEvents> {
  /** Whether a layout may freely give it another size, as it may a group or a label but not a picture. */
  elastic = false;

  /** Made on first use: most sprites never sit in a layout. */
  #wishes: Wishes | null = null;

  /** Distance from the group's left edge. With `right` as well, the object is stretched between them. */
  get left(): number | undefined {
    return this.#wishes?.left;
  }

  set left(value: number | undefined) {
    this.#wish("left", value);
  }

  get right(): number | undefined {
    return this.#wishes?.right;
  }

  set right(value: number | undefined) {
    this.#wish("right", value);
  }

  get top(): number | undefined {
    return this.#wishes?.top;
  }

  set top(value: number | undefined) {
    this.#wish("top", value);
  }

  get bottom(): number | undefined {
    return this.#wishes?.bottom;
  }

  set bottom(value: number | undefined) {
    this.#wish("bottom", value);
  }

  /** Distance of the object's middle from the group's. */
  get horizontalCenter(): number | undefined {
    return this.#wishes?.horizontalCenter;
  }

  set horizontalCenter(value: number | undefined) {
    this.#wish("horizontalCenter", value);
  }

  get verticalCenter(): number | undefined {
    return this.#wishes?.verticalCenter;
  }

  set verticalCenter(value: number | undefined) {
    this.#wish("verticalCenter", value);
  }

  /** From 0 to 100, of the group's width. */
  get percentWidth(): number | undefined {
    return this.#wishes?.percentWidth;
  }

  set percentWidth(value: number | undefined) {
    this.#wish("percentWidth", value);
  }

  get percentHeight(): number | undefined {
    return this.#wishes?.percentHeight;
  }

  set percentHeight(value: number | undefined) {
    this.#wish("percentHeight", value);
  }

  get minWidth(): number | undefined {
    return this.#wishes?.minWidth;
  }

  set minWidth(value: number | undefined) {
    this.#wish("minWidth", value);
  }

  get maxWidth(): number | undefined {
    return this.#wishes?.maxWidth;
  }

  set maxWidth(value: number | undefined) {
    this.#wish("maxWidth", value);
  }

  get minHeight(): number | undefined {
    return this.#wishes?.minHeight;
  }

  set minHeight(value: number | undefined) {
    this.#wish("minHeight", value);
  }

  get maxHeight(): number | undefined {
    return this.#wishes?.maxHeight;
  }

  set maxHeight(value: number | undefined) {
    this.#wish("maxHeight", value);
  }

  /** In a row or column: this object's share of the room that the others leave; 0 for none. */
  get flex(): number {
    return this.#wishes?.flex ?? 0;
  }

  set flex(value: number) {
    this.#wish("flex", value);
  }

  /** In a row or column: overrides its `align`. */
  get alignSelf(): Align | undefined {
    return this.#wishes?.alignSelf;
  }

  set alignSelf(value: Align | undefined) {
    this.#wish("alignSelf", value);
  }

  /** When false, the group neither places the object nor makes room for it. */
  get includeInLayout(): boolean {
    return this.#wishes?.includeInLayout ?? true;
  }

  set includeInLayout(value: boolean) {
    this.#wish("includeInLayout", value);
  }

  /** When true, the object keeps its room while it is invisible. */
  get keepSpace(): boolean {
    return this.#wishes?.keepSpace ?? false;
  }

  set keepSpace(value: boolean) {
    this.#wish("keepSpace", value);
  }

  /** Tells the parent that this object may need other room than before. */
  abstract invalidateSize(): void;

  #wish<Key extends keyof Wishes>(key: Key, value: Wishes[Key]): void {
    if (this.#wishes?.[key] === value) return;
    this.#wishes ??= {};
    this.#wishes[key] = value;
    this.invalidateSize();
  }
}
