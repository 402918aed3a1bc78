/*
 * Draws a button with a seal, a star row, a moon view and a label. The skin builds these once, and
 * `show` then switches them by the number of awakenings and the highest number there can be.
 */
import { Language } from "@/core/text/Language";
import { Button, column, group, image, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { insetPanel, starRow, textSizes, valueText } from "@/widgets/theme";
import { advanceArt } from "../../advanceArt";
import { awakeMoons } from "./AwakeMoons";

const STARS = 5;

const awakeBtnSkin = skin("SkgAwakeBtn", () => {
  // The row is created with all five stars lit and `show` never changes its value, only whether it
  // is seen.
  const starView = starRow({ maximum: STARS, value: STARS, scaleX: 0.7, scaleY: 0.7 });
  const moons = awakeMoons({ alignSelf: "center" });
  const labelDisplay = valueText({ textAlign: "center", size: textSizes.heading });
  const iconDisplay = image({ right: 6, top: 6 });
  const seal = image({ source: advanceArt("awake"), width: 76, height: 76, alignSelf: "center" });
  return {
    root: group(
      insetPanel(
        { left: 0, right: 0, top: 0, bottom: 0, justify: "center" },
        seal,
        column(starView, moons),
        labelDisplay,
      ),
      iconDisplay,
    ),
    parts: { starView, moons, labelDisplay, iconDisplay },
  };
});

/** Takes the place of the star button at a card's last star: the five stars give way to a moon for each awakening. */
export class SkgAwakeBtn extends Button<PartsOf<typeof awakeBtnSkin>> {
  constructor() {
    super(awakeBtnSkin);
  }

  /**
   * With `last` at 3, `show(0, 3)` keeps the stars and takes the label "fetter1"; `show(3, 3)`
   * hides the stars and takes "public014".
   */
  show(awakeStar: number, last: number): void {
    const { starView, moons } = this.parts;
    this.label = Language.getString(awakeStar < last ? "fetter1" : "public014");
    starView.visible = awakeStar === 0;
    moons.awakeStar = awakeStar;
  }
}

export const awakeButton = builder(SkgAwakeBtn);
