import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** The attributes of anything that grows in a world. */
export class WorldAttrPop extends AttrbutBaseFrame {
  private titleKey = "";
  private attrs: MaybeAttrs;

  override preData(titleKey?: unknown, attrs?: MaybeAttrs): void {
    this.titleKey = String(titleKey);
    this.attrs = attrs;
  }

  protected override updateView(): void {
    this.parts.titleLab.text = Language.getString(this.titleKey);
    this.showAttr([this.attrs]);
  }
}
