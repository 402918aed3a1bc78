/*
 * Renders attribute lines two to a row, and cuts a flat list of lines into the pairs that the rows
 * take.
 */
import { type PartsOf, row, skin } from "@/engine";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { bodyText, ONE_LINE } from "@/widgets/theme";

export interface AttributePair {
  value1: string;
  value2?: string;
}

const pairSkin = skin("PlayerAttributItemSkin", () => {
  const half = () => bodyText({ ...ONE_LINE, textAlign: "left", flex: 1 });
  const parts = { leftTxt: half(), rightTxt: half() };
  return { root: row({ height: 36, gap: 12, padding: { left: 28 } }, parts.leftTxt, parts.rightTxt), parts };
});

/** Two attributes side by side, in rich text. */
export class PlayerAttributItem extends BaseItemRenderer<AttributePair, PartsOf<typeof pairSkin>> {
  constructor() {
    super(pairSkin);
  }

  /**
   * The default blanks the right half of a row with one line, so no earlier text stays there.
   */
  protected override dataChanged({ value1, value2 = "" }: AttributePair): void {
    this.parts.leftTxt.richText = value1;
    this.parts.rightTxt.richText = value2;
  }
}

/**
 * Even indexes start a pair and odd ones add nothing. Lines a, b, c give a with b, then c with an
 * undefined second value.
 */
export function inPairs(lines: readonly string[]): AttributePair[] {
  return lines.flatMap((value1, index) => (index % 2 === 0 ? { value1, value2: lines[index + 1] } : []));
}
