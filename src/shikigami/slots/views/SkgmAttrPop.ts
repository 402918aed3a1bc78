import { App } from "@/core/App";
import { AttrbutBaseFrame } from "@/widgets/tips/AttrbutBaseFrame";

/** What a slot and its cards give the player. */
export class SkgmAttrPop extends AttrbutBaseFrame {
  protected override updateView(): void {
    this.showAttr(App.shikigami.attrsOfSlot(this.subtype));
  }
}
