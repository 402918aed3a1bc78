/*
 * Lays out the god rule page: a wheel with the rule buttons around it and the chosen rule's name
 * and power in its middle, then two boxes side by side for the present and the next grade, then a
 * foot with condition, button and stamp. The buttons are made here, but they stay hidden until the
 * view gives them their rules.
 */
import { group, image, row, skin } from "@/engine";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  goldPanel,
  heading,
  ONE_LINE,
  page,
  panel,
  smallButton,
  spacing,
  stamp,
  valueText,
} from "@/widgets/theme";
import { ruleWheelIcon } from "../growthArt";
import { FindFairyGodRuleItem } from "./FindFairyGodRuleItem";

/**
 * PLACES is measured from the same middle and fits this size: the side places lie 188 out, close
 * to the half width of 190, so those buttons are centred near the rim. Change both together.
 */
const WHEEL_SIZE = 380;
/**
 * Fixed, because the children of the foot are placed by their centres and shown or hidden by the
 * view.
 */
const FOOT_HEIGHT = 84;
/**
 * Both boxes have this height, so they stay level although their texts differ in length.
 */
const ATTR_HEIGHT = 184;
/** Two above, one at each side and two below, from the middle of the wheel. */
const PLACES = [
  { horizontalCenter: -92, verticalCenter: -138 },
  { horizontalCenter: 92, verticalCenter: -138 },
  { horizontalCenter: -188, verticalCenter: 0 },
  { horizontalCenter: 188, verticalCenter: 0 },
  { horizontalCenter: -92, verticalCenter: 138 },
  { horizontalCenter: 92, verticalCenter: 138 },
];

export const godRuleSkin = skin("FindFairyGodRuleView", () => {
  // The number of places sets how many rules the page can show. Their order matters too: the view
  // hands out the sorted rules in the same order, so the first goes to the upper left and the last
  // to the lower right.
  const slots = PLACES.map((place) => new FindFairyGodRuleItem().set(place));
  const nameImg = image({ horizontalCenter: 0, verticalCenter: -24 });
  const power = centredPower({ horizontalCenter: 0, verticalCenter: 26 });
  const attrBtn = smallButton("advance_attrs", { right: 0, top: 0 });
  // Without wrapping, the grade stays on one line beside the heading of its box.
  const [gradeLab, nextGradeLab] = [valueText({ wordWrap: false }), valueText({ wordWrap: false })];
  const [attrLab, nextAttrLab] = [bodyText(), bodyText()];
  // Makes one of the two boxes. Both have flex 1 and so share the width equally; the labels are
  // passed in because the view needs them as parts.
  const side = (title: string, grade: typeof gradeLab, attrs: typeof attrLab) =>
    goldPanel(
      { flex: 1, height: ATTR_HEIGHT, gap: spacing.xs },
      row({ gap: spacing.sm, justify: "center" }, heading(title, ONE_LINE), grade),
      attrs,
    );
  // The view shows this text only while the button is hidden, as both sit in the middle of the
  // foot.
  const conditionTxt = bodyText({ left: 0, right: 0, verticalCenter: 0, textAlign: "center" });
  const upgradeBtn = effectButton("public088", { horizontalCenter: 0, verticalCenter: 0 });
  const maxImg = stamp("public014", "jade", { horizontalCenter: 0, verticalCenter: 0 });
  return {
    root: page(
      { gap: spacing.sm },
      group(
        { flex: 1 },
        image({
          source: ruleWheelIcon,
          horizontalCenter: 0,
          verticalCenter: 0,
          width: WHEEL_SIZE,
          height: WHEEL_SIZE,
        }),
        ...slots,
        nameImg,
        power,
        attrBtn,
      ),
      row({ gap: spacing.sm }, side("ff_rule_now", gradeLab, attrLab), side("ff_rule_next", nextGradeLab, nextAttrLab)),
      panel(group({ height: FOOT_HEIGHT }, conditionTxt, upgradeBtn, maxImg)),
    ),
    parts: {
      slots,
      nameImg,
      power,
      attrBtn,
      gradeLab,
      nextGradeLab,
      attrLab,
      nextAttrLab,
      conditionTxt,
      upgradeBtn,
      maxImg,
    },
  };
});
