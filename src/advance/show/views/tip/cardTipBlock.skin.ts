/*
 * Builds the block of a card's tip: a stage 254 high that holds the figure, power and two corner
 * pieces, with the rate line and the abilities stacked below. The parts are handed out by name
 * beside the root, so whoever fills the block need not search the tree.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { column, group, image, row, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { gainText, heading, spacing } from "@/widgets/theme";

/** Leaves room above for the leap with which a companion presents itself, as the tip clips what it scrolls. */
const FIGURE = { horizontalCenter: 0, top: 34, scaleX: 0.62, scaleY: 0.62 };

export const cardTipBlockSkin = skin("CardTipBlock", () => {
  const figure = cardFigure(FIGURE);
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const godForce = godForceAttrView({ right: 4, top: 8 });
  const elementImg = image({ left: 4, top: 8 });
  const rateLab = gainText({ textAlign: "center" });
  const abilityRow = row({ justify: "evenly" });
  // The heading lies inside the group, so hiding `abilityGroup` takes the title away along with
  // the row.
  const abilityGroup = column({ gap: spacing.sm }, heading("shikigami58"), abilityRow);
  const stage = group({ height: 254 }, figure, power, godForce, elementImg);
  return {
    root: column({ gap: spacing.xs }, stage, rateLab, abilityGroup),
    parts: { figure, power, godForce, elementImg, rateLab, abilityRow, abilityGroup },
  };
});
