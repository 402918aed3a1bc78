/*
 * Lists the attributes a sword has from its stars or from its grades. The kind is kept here and
 * the sword goes to the base class, and both are needed once the view is drawn.
 */
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { SwordType } from "../protocol";

/** All that a sword gives by its stars, or by its grades. */
export class NewSwordAttrPopUI extends AttrbutBaseFrame {
  private masType = 0;

  override preData(masType = 0, sword = 0): void {
    // Set before the base class takes over, so that the kind is in place whenever the view is
    // drawn.
    this.masType = masType;
    super.preData(sword);
  }

  protected override updateView(): void {
    const { ns } = App;
    this.parts.titleLab.text = Language.getString("trump01");
    if (this.masType === SwordType.Star) this.showAttr(ns.starPieces(this.subtype));
    else this.showAttr(this.masType === SwordType.Up ? ns.upPieces(this.subtype) : []);
  }
}
