import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import { AttrKind, attrKind, isAttrKey } from "@/core/attributes/attributeKeys";
import { Language } from "@/core/text/Language";
import { beastLines, beastRow, lineValue, skinRow } from "./rules";

/** A line of what the guardian beast gives. */
export interface BeastAttribute {
  /** An effect of its own, which has an icon; 0 for a plain attribute. */
  attrType: number;
  /** Rich text. */
  attrValue: string;
  /** Not in force yet. */
  noActive: boolean;
}

const OPENING = "<font color='#41ff28'>";

/** What a skin, or without one the beast itself, does for the band at a grade. */
export function effectLines(skin: number, grade = 0, showsInactive = true): BeastAttribute[] {
  const row = skin > 0 ? skinRow(skin) : beastRow();
  if (!row) return [];
  const noActive = grade === 0 && showsInactive;
  const texts = (row.desc ?? "").split("\n");
  return beastLines(row).map((line, index) => {
    const percent = `${(lineValue(line, noActive ? 1 : grade) * 0.1).toFixed(1)}%`;
    const text = (texts[index] ?? "").replace("{}", percent).replace("{", OPENING).replace("}", "</font>");
    return { attrType: line.effect, attrValue: text, noActive };
  });
}

/** The flat attributes that every member has from the beast, then what it does for the band. */
export function baseAttributes(grade: number): BeastAttribute[] {
  const row = beastRow();
  if (!row) return [];
  const record = AttributeUtil.getAttrTempByAttrId((row.attrid ?? 0) + 1, grade || 1);
  const plain = Object.entries(record ?? {}).flatMap(([key, value]): BeastAttribute[] => {
    if (!isAttrKey(key) || attrKind(key) !== AttrKind.Flat || !value || key === "god_force") return [];
    const shown = Language.getString("attr011", grade === 0 ? 0 : value);
    const name = Language.getString(`attr_name_${key}`);
    return [{ attrType: 0, attrValue: Language.getString("public242_1", name, shown), noActive: false }];
  });
  return [...plain, ...effectLines(0, grade, false)];
}
