import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { AppellTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { extraTitleAttrs, titleAttrs } from "../rules";

/** What a title gives at a grade, its second record on lines of their own. */
export function titleAttrText(title: AppellTemp, grade: number | undefined): string {
  const lines = AttributeUtil.getAttrArrByTemp(titleAttrs(title, grade)).join("\t");
  const extra = AttributeUtil.getAttrArrByTemp(extraTitleAttrs(title, grade));
  return Language.getString("shikigami131", Color.s41ff28, [lines, ...extra].join("\n"));
}
