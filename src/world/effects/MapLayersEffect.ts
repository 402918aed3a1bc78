import { StageManager } from "@/core/StageManager";
import { CountBanner } from "./CountBanner";

const ABOVE_CENTRE = 250;

/** The banner of a floor. */
export class MapLayersEffect extends CountBanner {
  constructor(background = "bs_t4_bg") {
    super({ background, glyphPrefix: "bs_t4_n_", fadeMs: 300, holdMs: 600 });
  }

  /** @param flag What is counted: "c" for floors, "b" for waves, "g" for stages. */
  show(floor = 1, flag = "c"): void {
    void this.present(`d${floor || 1}${flag}`, () => StageManager.stageHeightHalf - ABOVE_CENTRE);
  }
}
