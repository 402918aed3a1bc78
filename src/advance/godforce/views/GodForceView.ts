import { App } from "@/core/App";
import { Group } from "@/engine";
import { builder } from "@/widgets/builder";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";

/** A god force in picture digits; nothing while it has no value. */
export class GodForceView extends Group {
  /** Set it before the value. */
  font: number = NumberFont.Power;
  private readonly digits = this.addChild(new NumberView());

  set value(godForce: number | undefined) {
    const text = godForce === undefined ? "" : String(Math.round(godForce));
    this.digits.setTextureArr(App.bitmapNum.getTextures(this.font, text), -2);
    this.set({ width: this.digits.width, height: this.digits.height });
  }
}

export const godForceView = builder(GodForceView);
