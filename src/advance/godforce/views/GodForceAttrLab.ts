/*
 * Shows a god force as centred text under an effect that starts with the label. The builder at the
 * end lets skins place it like their other parts.
 */
import { App } from "@/core/App";
import { CENTER, Component, group, type PartsOf, skin } from "@/engine";
import { builder } from "@/widgets/builder";
import { heading } from "@/widgets/theme";
import { GodForceEffect } from "../godForceArt";

const labSkin = skin("GodForceAttrLab", () => {
  const valueLab = heading({ ...CENTER, wordWrap: false });
  const effGroup = group({ ...CENTER, width: 0, height: 0 });
  return { root: group({ height: 32, minWidth: 120 }, valueLab, effGroup), parts: { valueLab, effGroup } };
});

/** A god force as plain text, with a light that runs over it. */
export class GodForceAttrLab extends Component<PartsOf<typeof labSkin>> {
  constructor() {
    super(labSkin);
    this.parts.effGroup.addChild(App.uiEffFactory.getMovieEffect()).play(GodForceEffect.Scan);
  }

  /**
   * Writes the number as it comes, without rounding, so a caller with a fractional value must
   * round it first.
   */
  set godForce(value: number) {
    this.parts.valueLab.text = String(value);
  }
}

export const godForceAttrLab = builder(GodForceAttrLab);
