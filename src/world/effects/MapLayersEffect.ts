import { StageManager } from "@/core/StageManager";
import { CountBanner } from "./CountBanner";

const ABOVE_CENTRE = 250;
/** On a screen it stands right below the page's head, above what the first player of a race says there. */
const SCREEN_TOP = 150;

/** The banner of a floor. */
export class MapLayersEffect extends CountBanner {
  constructor(background = "bs_t4_bg") {
    super({ background, glyphPrefix: "bs_t4_n_", fadeMs: 300, holdMs: 600 });
  }

  /** @param flag What is counted: "c" for floors, "b" for waves, "g" for stages. */
  show(floor = 1, flag = "c"): void {
    this.announce(`d${floor || 1}${flag}`);
  }

  /** For floors that were skipped: from where to where. */
  showJump(from: number, to: number): void {
    this.announce(`d${from}ctd${to}c`);
  }

  private announce(text: string): void {
    void this.present(text, () => (this.isOfScreen ? SCREEN_TOP : StageManager.stageHeightHalf - ABOVE_CENTRE));
  }
}
