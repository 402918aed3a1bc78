/*
 * Fills the shared attribute popup for the sword in subtype, at the player's own grade since none
 * is passed; without a row for it only the title is set.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";
import { NINE_SWORDS } from "../protocol";

/** What a sword gives at its grade. */
export class NineFSwordAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    const sword = rowOf(NINE_SWORDS, this.subtype);
    this.parts.titleLab.text = Language.getString("nfs_10");
    if (sword) this.showAttr([App.nfs.swordAttrs(sword)]);
  }
}
