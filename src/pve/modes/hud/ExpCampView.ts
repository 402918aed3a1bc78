import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Layer } from "@/core/ui/layers/Layer";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { bodyText, caption, glassPanel, spacing } from "@/widgets/theme";

const expCampSkin = skin("ExpCampView", () => {
  const floorTxt = bodyText({ wordWrap: false });
  const passedTxt = caption({ wordWrap: false });
  return {
    root: glassPanel({ left: 10, top: 190, padding: spacing.sm }, floorTxt, passedTxt),
    parts: { floorTxt, passedTxt },
  };
});

/** The floor of a camp, and how many the visit has left behind. */
export class ExpCampView extends BaseUI<PartsOf<typeof expCampSkin>> {
  constructor() {
    super("ExpCampView", expCampSkin);
    this.updateFloor(0, 0);
  }

  show(): void {
    App.layer.addToLayer(this, Layer.MapOverlay);
  }

  updateFloor(floor: number, passed: number): void {
    this.parts.floorTxt.richText = Language.getString("campaign23", Math.max(1, floor));
    this.parts.passedTxt.richText = Language.getString("camp_passed", passed);
  }
}
