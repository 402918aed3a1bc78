/*
 * Lays out the equipment page from top to bottom: the strip of sets, the stage with the chosen
 * set, its pieces, the attribute comparison with its progress line, and the button. The view
 * reaches the widgets through the returned `parts`, whose type it derives from this skin, so a
 * renamed part must be renamed there too.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { CENTER, group, list, row, scroller, skin, tileList } from "@/engine";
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
import { EnlivenerEquipCard } from "./EnlivenerEquipCard";
import { EnlivenerEquipItem } from "./EnlivenerEquipItem";

/**
 * Six pieces fill two rows, one of four and one of two.
 */
const PIECES_IN_A_ROW = 4;

export const equipViewSkin = skin("EnlivenerEquipView", () => {
  // A selection is required because the rest of the page shows the selected set.
  const setList = list({ renderer: EnlivenerEquipCard, horizontal: true, requireSelection: true, gap: spacing.md });
  // Takes its height from the card cell, so that a change to the card's size carries over to the
  // strip.
  const sets = scroller({ height: CARD_CELL.height }, setList);
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const setImg = iconView({ ...CENTER, width: 150, height: 200 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  // The stage takes the height that the other parts leave. The glow comes first, so it lies behind
  // the picture.
  const stage = group({ flex: 1 }, glow(CENTER), setImg, nameLab, attrBtn, power);
  const pieceList = tileList({ renderer: EnlivenerEquipItem, columns: PIECES_IN_A_ROW, gap: spacing.md });
  const attrs = attrComparison();
  const proLab = bodyText({ textAlign: "center" });
  const upBtn = primaryButton("public012");
  return {
    root: page(
      { gap: spacing.sm },
      sets,
      stage,
      insetPanel(row({ justify: "center" }, pieceList)),
      goldPanel(attrs, proLab),
      footer(upBtn),
    ),
    parts: { setList, nameLab, setImg, attrBtn, power, pieceList, attrs, proLab, upBtn },
  };
});
