/*
 * Lays out the set view from top to bottom: the strip of sets, the stage with the picture, the
 * shelf, the attributes with the progress line, and the button. Several parts are deliberately
 * incomplete here, and `SetView` finishes them: it sizes the picture, fills one of the two groups
 * for pieces, and hides what a system does not need.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { CENTER, FILL, group, list, row, scroller, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  glow,
  goldPanel,
  insetPanel,
  page,
  primaryButton,
  roundButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { SetCard } from "./SetCard";

export const setViewSkin = skin("SetView", () => {
  const setList = list({ renderer: SetCard, horizontal: true, requireSelection: true, gap: spacing.md });
  // The scroller is a part in its own right so that the view can hide the whole strip when there
  // is a single set.
  const sets = scroller({ height: CARD_CELL.height }, setList);
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const setImg = iconView(CENTER);
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  // Stays empty unless the system is flanked; its children are then placed by offsets from the
  // centre, which is why it fills the stage.
  const sideGroup = group(FILL);
  const stage = group({ flex: 1 }, glow(CENTER), setImg, sideGroup, nameLab, attrBtn, power);
  // Holds the pieces of systems that are not flanked, spread by the row itself without offsets.
  const shelfGroup = row({ justify: "evenly" });
  const shelf = insetPanel(shelfGroup);
  const attrs = attrComparison();
  const proLab = bodyText({ textAlign: "center" });
  const upBtn = primaryButton("public012");
  return {
    root: page({ gap: spacing.sm }, sets, stage, shelf, goldPanel(attrs, proLab), footer(upBtn)),
    parts: { sets, setList, nameLab, setImg, attrBtn, power, sideGroup, shelf, shelfGroup, attrs, proLab, upBtn },
  };
});
