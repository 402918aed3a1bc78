import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";

/** A record's attributes as rich text, a line each, with the values in green. */
export function attrText(record: MaybeAttrs): string {
  const lines = AttributeUtil.getAttrArrByTemp(record);
  return AttributeUtil.addColor(lines.join("\n")) || Language.getString("attr_sheet_empty");
}
