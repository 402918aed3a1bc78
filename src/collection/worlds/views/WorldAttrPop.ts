/*
 * Shows one set of attributes under a title; preData only stores both, and updateView draws them,
 * so the values have to arrive before the drawing.
 */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** The attributes of anything that grows in a world. */
export class WorldAttrPop extends AttrbutBaseFrame {
  private title = "";
  private attrs: MaybeAttrs;

  override preData(title?: unknown, attrs?: MaybeAttrs): void {
    this.title = String(title);
    this.attrs = attrs;
  }

  protected override updateView(): void {
    this.parts.titleLab.text = this.title;
    this.showAttr([this.attrs]);
  }
}
