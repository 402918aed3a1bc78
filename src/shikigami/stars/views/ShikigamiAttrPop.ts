/*
 * Looks up the card by the popup's subtype and shows its attributes; without a row, showAttr is
 * not called.
 */
import { App } from "@/core/App";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { cardRow } from "../../model/rules";

/** What a companion's card gives the player. */
export class ShikigamiAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const card = cardRow(this.subtype);
    if (card) this.showAttr(App.shikigami.shownAttrs(card));
  }
}
