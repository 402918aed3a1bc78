import { builder } from "@/widgets/builder";
import { PictureNumber } from "@/widgets/numbers/PictureNumber";

/** A god force in picture digits; nothing while it has no value. */
export class GodForceView extends PictureNumber {
  override spacing = -2;

  set value(godForce: number | undefined) {
    this.text = godForce === undefined ? "" : Math.round(godForce);
  }
}

export const godForceView = builder(GodForceView);
