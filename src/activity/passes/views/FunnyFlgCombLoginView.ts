import { addBtnEff } from "@/widgets/effects/addBtnEff";
import { ActivityPassView } from "./ActivityPassView";

/** The pass that advances with every day on which the player comes. */
export class FunnyFlgCombLoginView extends ActivityPassView {
  constructor() {
    super("FunnyFlgCombLoginView", "flg_17");
  }

  protected override initView(): void {
    addBtnEff(this.parts.getAllBtn);
  }
}
