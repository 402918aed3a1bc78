/*
 * Shows a list of attribute records under a title given as a text key. Both arrive through
 * preData, and updateView draws whatever was stored last.
 */
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** The sum of what one page of a suit gives. */
export class SuitAttrPop extends AttrbutBaseFrame {
  private records: readonly MaybeAttrs[] = [];

  override preData(titleKey?: unknown, records: readonly MaybeAttrs[] = []): void {
    this.parts.titleLab.text = Language.getString(String(titleKey));
    // Stored before the base call, so that a redraw started from there would already use the new
    // records.
    this.records = records;
    super.preData();
  }

  protected override updateView(): void {
    this.showAttr(this.records);
  }
}
