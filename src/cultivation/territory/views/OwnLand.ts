import { IconManager } from "@/core/resources/IconManager";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";

const SCALE = 0.7;

/** The territory that somebody has made his own, behind his figure. */
export class OwnLand extends BonesDisplay {
  constructor() {
    super();
    this.set({ scaleX: SCALE, scaleY: SCALE });
  }

  /** Its skeletal model, if he has any land. */
  set model(model: string | undefined) {
    this.source = model ? IconManager.getBonesByName(model) : "";
    if (model) this.play("show");
  }
}
