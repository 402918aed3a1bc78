/*
 * Turns a rune's attributes into lines of text for the rune views, random ones entry by entry and
 * fixed ones from a set of values.
 */
import type { AttrValues } from "@/core/attributes/attributeKeys";
import { attrLines, attrName } from "@/core/attributes/attributeLines";
import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";
import { type RandomAttr, randomAttrsOf, randomAttrValue } from "../attributes";
import type { Rune } from "../rules";

export function randomAttrText(entry: RandomAttr, textKey = "rune082"): string {
  const name = attrName(entry.key);
  // The text splits into pairs of attribute name and label. A name without a pair gets an empty
  // label.
  const [, label = ""] = StringUtil.getArrBySplit(Language.getString("rune081")).find(([key]) => key === name) ?? [];
  return Language.getString(textKey, label, entry.grade, name, randomAttrValue(entry));
}

export function randomAttrLines(rune: Rune): string[] {
  // Passing randomAttrText straight to map would hand it the index as its text key.
  return randomAttrsOf(rune).map((entry) => randomAttrText(entry));
}

export function fixedAttrLines(attrs: AttrValues | undefined): string[] {
  return attrLines(attrs).map(({ name, shown, isRate }) =>
    Language.getString("441", name, isRate ? `${shown}%` : shown),
  );
}
