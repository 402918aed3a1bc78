import { TextField } from "../text/TextField";

/** Text in a layout: it wraps at whatever width it is given, or at its `maxWidth`. */
export class Label extends TextField {
  override elastic = true;

  constructor(text = "") {
    super();
    // Assigning through `super` keeps a subclass's setter from running before its fields exist.
    if (text) super.text = text;
  }

  override invalidateSize(): void {
    this.explicitSizeChanged();
    super.invalidateSize();
  }

  protected override explicitSizeChanged(): void {
    const limited = Number.isNaN(this.assignedWidth) && (this.minWidth ?? this.maxWidth) !== undefined;
    this.setBoxSize(limited ? this.preferredWidth() : this.assignedWidth, this.assignedHeight);
  }
}
