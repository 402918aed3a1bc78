import { AttributeUtil } from "@/core/attributes/AttributeUtil";
import type { MaybeAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";

export const inColor = (color: string, text: string): string => Language.getString("store159", color, text);

/** A line for each attribute: with its value in colour, or all in grey while it is not in force. */
export function attrText(record: MaybeAttrs, active = true): string {
  const lines = AttributeUtil.getAttrArrByTemp(record).join("\n");
  return active ? (AttributeUtil.addColor(lines) ?? "") : inColor(Color.s989898, lines);
}

export const goalColor = (reached: boolean): string => (reached ? Color.s4eff28 : Color.sff2d2d);

export const memberColor = (reached: boolean): string => (reached ? Color.s4eff28 : Color.s989898);

/** The same on one line. */
export const attrRow = (record: MaybeAttrs, active = true): string => attrText(record, active).replaceAll("\n", "　");
