import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { column, group, list, scroller, skin } from "@/engine";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import {
  bodyText,
  footer,
  gainText,
  goldPanel,
  heading,
  page,
  primaryButton,
  secondaryButton,
  spacing,
  textSizes,
} from "@/widgets/theme";
import { TurnSuitTopItem } from "./TurnSuitTopItem";

export const turnSuitSkin = skin("TurnSuitPopUI", () => {
  const suitList = list({ renderer: TurnSuitTopItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false, horizontalCenter: 0, top: 0 });
  const figure = cardFigure({ horizontalCenter: -30, verticalCenter: 12, scaleX: 0.9, scaleY: 0.9 });
  const memberGroup = column({ right: 0, verticalCenter: 0, gap: spacing.xs, scaleX: 0.9, scaleY: 0.9 });
  const power = centredPower({ horizontalCenter: -30, bottom: -10 });
  const godForce = godForceAttrView({ left: 0, top: 0 });
  const rateLab = gainText(undefined, { left: 0, top: 40, wordWrap: false });
  const stage = group({ flex: 1 }, figure, nameLab, memberGroup, power, godForce, rateLab);
  const attrs = attrComparison();
  const proLab = bodyText({ textAlign: "center" });
  const mainBtn = primaryButton("public012");
  const turnBtn = secondaryButton("turnsuit_wear");
  const maxLab = heading("devour18", { textAlign: "center" });
  return {
    root: page(
      { gap: spacing.sm },
      scroller({ height: CARD_CELL.height }, suitList),
      stage,
      goldPanel(attrs, proLab),
      footer(turnBtn, mainBtn, maxLab),
    ),
    parts: {
      suitList,
      nameLab,
      figure,
      memberGroup,
      power,
      godForce,
      rateLab,
      attrs,
      proLab,
      mainBtn,
      turnBtn,
      maxLab,
    },
  };
});
