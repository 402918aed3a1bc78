/*
 * Builds the widget tree of the treasure page and hands the view the parts it fills. From top to
 * bottom stand the slot selector, the stage with the figure and its buttons, the skill panel
 * beside the star button, the strip of cards and the text for a slot without treasures. The stage
 * alone stretches, since the skill row has a fixed height of 182 and the strip that of a card
 * cell.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { CARD_CELL } from "@/advance/shared/views/cards/BaseCardItem.skin";
import { capUpTip } from "@/advance/shared/views/parts/CapUpTipPP";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { COVER, column, FILL, group, image, list, row, scroller, skin } from "@/engine";
import { awardBox } from "@/widgets/buttons/AwardBoxView";
import { starUpButton } from "@/widgets/buttons/CircleUpStarBtn";
import { iconView } from "@/widgets/items/BaseIconView";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, caption, heading, insetPanel, page, roundButton, spacing } from "@/widgets/theme";
import { skgmPicture } from "../../frame/shikigamiPictures";
import { SkgTreasureCardItem } from "./SkgTreasureCardItem";
import { SkgTSelectTogGroup } from "./SkgTSelectTogGroup";

export const treasurePageSkin = skin("SkgTreasureView", () => {
  const bgImg = image(COVER);
  const outFightView = new SkgTSelectTogGroup();
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const godForce = godForceAttrView({ left: 0, bottom: 0 });
  const capUp = capUpTip({ right: 0, bottom: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs");
  const showBtn = roundButton(advanceArt("show"), "advance_show");
  // Placed on the stage by itself and not in the column of attrBtn and showBtn, so that showing or
  // hiding it moves neither of them.
  const boxBtn = awardBox({ left: 76, top: 40 });
  const soulBtn = roundButton(skgmPicture("skgm_infuse"), "pinion2");
  const useBtn = roundButton(skgmPicture("skgm_lineup"), "shikigami_treasure_fight");
  // One group for everything that describes the selected treasure, so that the view can hide it
  // with a single flag. The children are placed against the edges or the centre of the stage and
  // follow its size.
  const stage = group(
    { flex: 1 },
    frameBone({ horizontalCenter: 0, verticalCenter: 0 }),
    figure,
    namePlate,
    column({ left: 0, top: 0, gap: spacing.sm }, attrBtn, showBtn),
    boxBtn,
    column({ right: 0, top: 0, gap: spacing.sm }, soulBtn, useBtn),
    power,
    godForce,
    capUp,
  );
  const skillIcon = iconView({ width: 62, height: 62 });
  const skillNameLab = heading({ flex: 1 });
  const levelLab = caption({ wordWrap: false });
  const skillLab = bodyText();
  // The name takes the free width of its row and the level does not wrap, so a long name gives way
  // to the level and not the other way round.
  const skillGroup = insetPanel(
    { flex: 1, justify: "center" },
    row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: spacing.xs }, row(skillNameLab, levelLab), skillLab)),
  );
  const upstarBtn = starUpButton();
  // The selection of this list is what the view takes as the current treasure, which is why one is
  // required.
  const cardList = list({ renderer: SkgTreasureCardItem, horizontal: true, requireSelection: true, gap: spacing.xs });
  // Shares the page with the stage, the skill panel and the star button, but the view shows it
  // only while those are hidden.
  const emptyTxt = caption("shikigami_treasure_closed", { textAlign: "center" });
  // The frame bone, the scroller and the layout rows are not among the parts, as they are the same
  // for every treasure and the view has nothing to set on them.
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        outFightView,
        stage,
        row({ height: 182, gap: spacing.sm, align: "stretch" }, skillGroup, upstarBtn),
        scroller({ height: CARD_CELL.height }, cardList),
        emptyTxt,
      ),
    ),
    parts: {
      bgImg,
      outFightView,
      stage,
      namePlate,
      figure,
      power,
      godForce,
      capUp,
      attrBtn,
      showBtn,
      boxBtn,
      soulBtn,
      useBtn,
      skillIcon,
      skillNameLab,
      levelLab,
      skillLab,
      skillGroup,
      upstarBtn,
      cardList,
      emptyTxt,
    },
  };
});
