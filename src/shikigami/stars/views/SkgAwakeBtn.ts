/*
 * Builds a button that shows how often a card has been awakened, with its seal and label. The star
 * row and the moons share one column, and the star setter decides which of them is seen. The parts
 * are created once with the skin; later changes only switch their visibility.
 */
import { Language } from "@/core/text/Language";
import { Button, column, group, image, type PartsOf, row, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { insetPanel, starRow, textSizes, valueText } from "@/widgets/theme";
import { skgmPicture } from "../../frame/shikigamiPictures";

/**
 * Also the most that the button can show, since the setter lights moons from this fixed set and
 * adds none.
 */
const MAX_MOONS = 5;
const STARS = 5;
const MARK = { width: 24, height: 24 } as const;

const awakeBtnSkin = skin("SkgAwakeBtn", () => {
  const starView = starRow({ maximum: STARS, value: STARS, scaleX: 0.7, scaleY: 0.7 });
  const moons = Array.from({ length: MAX_MOONS }, () => image({ source: skgmPicture("skgm_moon"), ...MARK }));
  const moonGroup = row({ justify: "center", gap: -6 }, ...moons);
  const labelDisplay = valueText({ textAlign: "center", size: textSizes.heading });
  const iconDisplay = image({ right: 6, top: 6 });
  const seal = image({ source: skgmPicture("skgm_awake"), width: 76, height: 76, alignSelf: "center" });
  return {
    root: group(
      insetPanel(
        { left: 0, right: 0, top: 0, bottom: 0, justify: "center" },
        seal,
        column(starView, moonGroup),
        labelDisplay,
      ),
      iconDisplay,
    ),
    parts: { starView, moons, moonGroup, labelDisplay, iconDisplay },
  };
});

/** Takes the place of the star button at a card's last star: the five stars give way to a moon for each awakening. */
export class SkgAwakeBtn extends Button<PartsOf<typeof awakeBtnSkin>> {
  constructor() {
    super(awakeBtnSkin);
    this.label = Language.getString("fetter1");
  }

  /**
   * At 0 the full row of stars is shown and no moon. At 3 the stars go and the moons with index 0,
   * 1 and 2 appear. Each moon is set on every call, so a lower number also clears those lit
   * before.
   */
  set star(awakeStar: number) {
    const { starView, moons, moonGroup } = this.parts;
    starView.visible = awakeStar === 0;
    moonGroup.visible = awakeStar > 0;
    for (const [index, moon] of moons.entries()) moon.visible = index < awakeStar;
  }
}

export const skgmAwakeButton = builder(SkgAwakeBtn);
