/*
 * Lays out the ray page from top to bottom: a flexible area with the art, name, badge, power and
 * ray list, then the skill box, then a foot with condition, button and stamp. It holds no game
 * state; the view fills the returned parts and decides which of them are visible.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { slotButton } from "@/advance/shared/views/parts/SlotButton";
import { column, group, image, list, row, scroller, skin } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { betweenArrows } from "@/widgets/lists/betweenArrows";
import { shortNameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, goldPanel, heading, page, panel, spacing, stamp } from "@/widgets/theme";
import { FindFairyFiveRayItem } from "./FindFairyFiveRayItem";

const ART_SIZE = 340;
/**
 * The scroller has this fixed height, so a longer list scrolls between its arrows instead of
 * pushing the page apart.
 */
const LIST_HEIGHT = 400;
/**
 * The children of the foot are placed by their centres, so the height is set here and stays the
 * same whichever of them is visible.
 */
const FOOT_HEIGHT = 90;

export const fiveRaySkin = skin("FindFairyFiveRayView", () => {
  // The art, the badge row and the power all sit 40 right of the centre, because the list takes
  // the left edge. Move the three together.
  const bgImg = image({ horizontalCenter: 40, verticalCenter: -10, width: ART_SIZE, height: ART_SIZE });
  const nameGroup = shortNameGroup({ right: 0, top: 30 });
  const stepBadge = stepView();
  const godForce = godForceAttrView();
  const power = centredPower({ horizontalCenter: 40, bottom: 0 });
  // The view takes selectedItem as the current ray, so a selection is required; with an empty list
  // there is still none.
  const rayList = list({ renderer: FindFairyFiveRayItem, requireSelection: true, gap: spacing.xs });
  const skillIcon = slotButton();
  const skillName = heading({ textAlign: "left" });
  const skillDesc = bodyText();
  const skillBox = goldPanel(
    row({ gap: spacing.md }, skillIcon, column({ flex: 1, gap: spacing.xs }, skillName, skillDesc)),
  );
  // Text, button and stamp share the same spot in the foot. The view shows the text only while the
  // button is hidden, so these two do not overlap.
  const conditionTxt = bodyText({ left: 0, right: 0, verticalCenter: 0, textAlign: "center" });
  const upgradeBtn = effectButton("public088", { horizontalCenter: 0, verticalCenter: 0 });
  const maxImg = stamp("public014", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  return {
    root: page(
      { gap: spacing.sm },
      group(
        { flex: 1 },
        bgImg,
        nameGroup,
        row({ horizontalCenter: 40, top: 0, gap: spacing.md }, stepBadge, godForce),
        betweenArrows(scroller({ height: LIST_HEIGHT }, rayList), { left: 0, verticalCenter: 0 }),
        power,
      ),
      skillBox,
      panel(group({ height: FOOT_HEIGHT }, conditionTxt, upgradeBtn, maxImg)),
    ),
    parts: {
      bgImg,
      nameGroup,
      stepView: stepBadge,
      godForce,
      power,
      rayList,
      skillBox,
      skillIcon,
      skillName,
      skillDesc,
      conditionTxt,
      upgradeBtn,
      maxImg,
    },
  };
});
