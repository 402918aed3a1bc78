/*
 * Holds the text styles and side colours that the plates share, and the helpers that make and
 * centre their texts.
 */
import { Color } from "@/core/utils/Color";
import { type DisplayObject, TextField } from "@/engine";

const OUTLINE = { blue: 0x025291, nearBlack: 0x010016, darkBlue: 0x0c152d, darkRed: 0x6a0000 };

export const plateStyles = {
  name: { size: 14, textColor: Color.DQ3, strokeColor: OUTLINE.blue },
  follower: { size: 16, textColor: Color.B, strokeColor: OUTLINE.nearBlack },
  relation: { size: 17, textColor: Color.F, strokeColor: OUTLINE.darkBlue },
};

export const sideColors = {
  red: { textColor: Color.xff2d2d, strokeColor: OUTLINE.darkRed },
  blue: { textColor: Color.x48deff, strokeColor: OUTLINE.blue },
};

/** A line of text that ends at the plate's origin. */
export function plateText(style: Pick<TextField, "size" | "textColor" | "strokeColor">) {
  // A size of 14 puts the top at -14.
  return new TextField().set({ ...style, bold: true, stroke: 2, y: -style.size });
}

/**
 * Must be called again whenever the width changes. Rounding down keeps x whole: a width of 45
 * gives -23.
 */
export function centre(item: DisplayObject): void {
  item.x = Math.floor(-item.width / 2);
}
