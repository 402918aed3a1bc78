/*
 * A square toggle with a picture, a highlight and a red dot. Only the highlight is driven here, by
 * the `selected` state, while the picture and the dot are parts for the owner to set.
 */
import { alter, CENTER, group, type PartsOf, skin, ToggleButton } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { DOT_CORNER, redDot, slotHighlight } from "@/widgets/theme";

const SIDE = 78;

const buttonSkin = skin("GoddessTrialButton", () => {
  // 78 - 8 = 70, which leaves a margin of 4 on each side.
  const picture = iconView({ ...CENTER, width: SIDE - 8, height: SIDE - 8 });
  const highlight = slotHighlight({ ...CENTER, width: SIDE, height: SIDE, visible: false });
  const dot = redDot(DOT_CORNER);
  return {
    root: group({ width: SIDE, height: SIDE }, picture, highlight, dot),
    parts: { picture, highlight, dot },
    states: { selected: [alter(highlight, { visible: true })] },
  };
});

/** Stands for one of the trials that win a goddess. */
export class GoddessTrialButton extends ToggleButton<PartsOf<typeof buttonSkin>> {
  constructor() {
    super(buttonSkin);
  }
}
