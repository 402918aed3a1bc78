/*
 * Lays out the inheritance page: the tabs on top, a stage with the companion in the middle, a note
 * below it, and the entries in a scroller at the foot. The skin holds no rules; SkgmInheritedView
 * fills the named parts and reacts to both lists. The stage takes the height that the fixed rows
 * leave.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { qualitySeal } from "@/advance/shared/views/parts/skeletons";
import { CENTER, COVER, FILL, group, image, list, row, scroller, skin } from "@/engine";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, insetPanel, page, roundButton, spacing, textSizes } from "@/widgets/theme";
import { SkgmInheritBItem } from "./SkgmInheritBItem";
import { SkgmInheritTopItem } from "./SkgmInheritTopItem";

/**
 * Scales the companion down, which leaves room for the parts placed at its sides.
 */
const BETWEEN_PARTS = 0.86;

export const inheritedSkin = skin("SkgmInheritedView", () => {
  const bgImg = image(COVER);
  // One tab is meant to be selected at any time, as the entries below depend on it. The same holds
  // for itemList, whose selection decides what the stage shows.
  const suitList = list({ renderer: SkgmInheritTopItem, horizontal: true, requireSelection: true, gap: spacing.md });
  const nameLab = qualityLabel({ size: textSizes.large, wordWrap: false });
  const quaImg = qualityBadge();
  const seal = qualitySeal(CENTER);
  const figure = cardFigure({ ...CENTER, zoom: BETWEEN_PARTS });
  // Starts empty. The view fills it with the parts of the selected entry and clears it again at
  // the next selection.
  const partGroup = group(FILL);
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { right: 0, top: 0 });
  // Leads to the entry that must come first; the view hides it when there is none.
  const beforeBtn = slotButton({ left: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -4 });
  const godForce = godForceAttrView({ left: 0, bottom: 0 });
  const noteLab = bodyText({ textAlign: "center" });
  const itemList = list({ renderer: SkgmInheritBItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  // Later children lie above earlier ones, so the seal stays behind the figure, and the parts and
  // buttons stay in front of it. The stage is also a named part, so that the view can move it as a
  // whole.
  const stage = group(
    { flex: 1 },
    seal,
    figure,
    row({ horizontalCenter: 0, top: 0, gap: spacing.sm }, nameLab, quaImg),
    partGroup,
    attrBtn,
    beforeBtn,
    power,
    godForce,
  );
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.md },
        row({ justify: "center" }, suitList),
        stage,
        insetPanel(noteLab),
        scroller({ height: 130 }, itemList),
      ),
    ),
    parts: {
      bgImg,
      seal,
      stage,
      suitList,
      nameLab,
      quaImg,
      figure,
      partGroup,
      attrBtn,
      beforeBtn,
      power,
      godForce,
      noteLab,
      itemList,
    },
  };
});
