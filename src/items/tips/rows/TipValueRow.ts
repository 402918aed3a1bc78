import type { PartsOf } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { valueRowSkin } from "./rows.skin";

export interface NamedValue {
  name: string;
  /** Rich text. */
  value: string;
}

/** A name on the left and its value on the right. */
export class TipValueRow extends BaseItemRenderer<NamedValue, PartsOf<typeof valueRowSkin>> {
  constructor() {
    super(valueRowSkin);
  }

  protected override dataChanged({ name, value }: NamedValue): void {
    this.parts.attrNameTxt.text = name;
    this.parts.valueTxt.richText = value;
  }
}
