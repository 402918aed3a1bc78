import { PopUI } from "@/core/ui/views/PopUI";
import { type ActivePackParts, activePackSkin } from "./BaseActivePackPopUI.skin";

/** The pop-up of an activity's pack: two titled lines of goods, a limit and the buy button. */
export abstract class BaseActivePackPopUI extends PopUI<ActivePackParts> {
  constructor(id = "BaseActivePackPopUI") {
    super(id, activePackSkin);
  }

  protected override initEvent(): void {
    this.onTap(this.parts.buyBtn, this.__buyHandler);
  }

  protected override initData(): void {
    this.updateView();
  }

  protected abstract updateView(): void;

  protected abstract __buyHandler(): void;
}
