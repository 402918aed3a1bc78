/*
 * A line of text with a tick box that states a mine's demand. The box takes no touches: the caller
 * works out whether the terms are met and passes that to show().
 */
import type { TriggerEventTemp } from "@/core/config/rows";
import { Component, type PartsOf, row, skin } from "@/engine";
import { bodyText, checkBox, colors } from "@/widgets/theme";
import { conditionText } from "../mineTexts";

const termsSkin = skin("MineTerms", () => {
  const metBox = checkBox({ touchEnabled: false, touchChildren: false });
  const wordsTxt = bodyText({ wordWrap: false });
  return { root: row({ justify: "center", gap: 0 }, metBox, wordsTxt), parts: { metBox, wordsTxt } };
});

/** Whom a mine wants, ticked once they are chosen. */
export class MineTerms extends Component<PartsOf<typeof termsSkin>> {
  constructor() {
    super(termsSkin);
  }

  show(mine: TriggerEventTemp, areMet: boolean): void {
    const text = conditionText(mine);
    // Set anew by every call, so a caller that wants the line hidden for its own reasons must do
    // so after show().
    this.visible = text !== "";
    this.parts.metBox.selected = areMet;
    this.parts.wordsTxt.set({ text, textColor: areMet ? colors.gain : colors.textSoft });
  }
}
