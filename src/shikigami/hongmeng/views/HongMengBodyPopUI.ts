/*
 * Shows one card's hongmeng body and lets the player raise its grade. The skin builds the widgets
 * once, and updateView fills them from the card's current grade, from which the step, the lamps
 * and the texts are derived. An undefined cost stands for the highest grade and switches the whole
 * view to its finished look. The popup also remembers the grade it drew last, so that a redraw
 * with a different grade can be celebrated, by a small effect within a step or a popup at a new
 * one.
 */
import { godForceAttrView } from "@/advance/godforce/views/GodForceAttrView";
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { RefreshingPop } from "@/advance/shared/views/popups/RefreshingPop";
import { App } from "@/core/App";
import { sumAttrs } from "@/core/attributes/attributeMath";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { COVER, column, group, image, type PartsOf, Rectangle, row, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  footer,
  heading,
  insetPanel,
  primaryButton,
  roundButton,
  spacing,
  stamp,
  starRow,
} from "@/widgets/theme";
import { skgmPicture, slotScenery } from "../../frame/shikigamiPictures";
import { companionFigure } from "../../frame/views/CompanionFigure";
import { bonusesAt, grownAttrs } from "../../growth/state/grownAttrs";
import { SkgmType } from "../../model/protocol";
import { cardRow, presentRow, slotOf } from "../../model/rules";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { gradeInStep } from "../hongmengStep";
import { HongMengBodyAttrTips } from "./HongMengBodyAttrTips";
import { HongMengUpTipPop } from "./HongMengUpTipPop";

/**
 * Has to equal the grades in a step, since gradeInStep counts up to that number and a full row
 * marks the end of the step.
 */
const LAMPS = 10;
/**
 * Shared by the figure and the bone effect, so that the two stay aligned when the position
 * changes.
 */
const ABOVE_POWER = { horizontalCenter: 0, verticalCenter: -14 } as const;

const hongmengSkin = skin("HongMengBodyPopUI", () => {
  const bgImg = image(COVER);
  const figure = companionFigure(ABOVE_POWER);
  const stepBadge = stepView();
  const nameLab = heading({ wordWrap: false });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { left: 8, top: 8 });
  const godForce = godForceAttrView({ right: 8, bottom: 8 });
  const power = centredPower({ horizontalCenter: 0, bottom: -4 });
  const lamps = starRow({
    alignSelf: "center",
    maximum: LAMPS,
    pictures: [skgmPicture("skgm_lamp"), skgmPicture("skgm_lamp_off")],
  });
  const attrLab = bodyText({ textAlign: "center" });
  const costItem = costLine();
  const upBtn = primaryButton("linggen01");
  const maxLab = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "shikigami185",
    group(
      { height: 330, scrollRect: new Rectangle(0, 0, 440, 330) },
      bgImg,
      frameBone(ABOVE_POWER),
      figure,
      row({ horizontalCenter: 0, top: 8, gap: spacing.sm }, stepBadge, nameLab),
      attrBtn,
      godForce,
      power,
    ),
    lamps,
    insetPanel(attrLab),
    column({ gap: spacing.sm }, costItem, footer(upBtn), maxLab),
  );
  // Only the widgets named in parts can be reached from the class; the rest of the layout stays
  // fixed after it is built.
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      bgImg,
      figure,
      stepBadge,
      nameLab,
      attrBtn,
      godForce,
      power,
      lamps,
      attrLab,
      costItem,
      upBtn,
      maxLab,
    },
  };
});

/** The hongmeng body of a card: ten grades light its lamps, and the next begins a step. */
export class HongMengBodyPopUI extends RefreshingPop<PartsOf<typeof hongmengSkin>, [card: number]> {
  /**
   * Undefined until the first draw, which therefore sets the baseline and celebrates nothing.
   */
  private shownGrade: number | undefined;

  constructor() {
    super("HongMengBodyPopUI", hongmengSkin);
  }

  protected override eventsOf() {
    return ["HONG_MENG_BODY"] as const;
  }

  protected override initEvent(): void {
    const { costItem, upBtn, attrBtn } = this.parts;
    costItem.bind(upBtn, () => this.withParams(ShikigamiMsgProxy.requestHongmengBody));
    // The tips are opened with the card of this popup, which they use as their subtype to look up
    // the attributes.
    this.onTap(attrBtn, () =>
      this.withParams((card) => void App.ui.popup(UIConst.SHIKIGAMI, HongMengBodyAttrTips, null, card)),
    );
  }

  protected override updateView(subType: number): void {
    const { shikigami } = App;
    const { parts } = this;
    const card = cardRow(subType);
    const row = rowOf(SkgmType.Hongmeng, subType);
    // Leaves before the grade is remembered, so a missing row changes neither the view nor the
    // baseline for celebrating.
    if (!card || !row) return;
    const grade = shikigami.getHongmengGrade(subType);
    // Counts the steps already completed, from 0: grades 1 to 10 give 0 and grade 11 gives 1. The
    // badge shows one more, so grade 11 reads as step 2.
    const step = bonusesAt(grade);
    const cost = shikigami.hongmengCost(subType);
    this.celebrate(subType, grade);

    parts.bgImg.source = slotScenery(slotOf(card));
    parts.figure.showCard(presentRow(card, shikigami.getLegendSKgmGrade(subType)));
    parts.stepBadge.updateStep(step + 1);
    parts.nameLab.text = Language.getString(`hongmeng_body_${step}`);
    // At grade 10 all ten lamps are lit, and at grade 11 just one, as a new step has begun. At the
    // top there is no next step to count towards, so the row is shown full whatever the grade.
    parts.lamps.value = cost ? gradeInStep(grade) : LAMPS;
    parts.godForce.value = sumAttrs(shikigami.hongmengAttrs(subType)).god_force;
    parts.power.update(shikigami.getHongmengCap(subType));
    // Each step adds the same record once more.
    const gains = attrText(grownAttrs(row.attrid2, 1)).replaceAll("\n", "，");
    // The text names the step after the one on the badge: at grade 5 the count is 0, the badge
    // shows 1 and the text speaks of step 2.
    parts.attrLab.richText = cost
      ? Language.getString("shikigami186", step + 2, gains)
      : Language.getString("public014");
    // The cost and the button go together, and the label for the highest grade takes their place;
    // exactly one of the two sides is visible.
    parts.costItem.set({ cost, visible: cost !== undefined });
    parts.upBtn.visible = cost !== undefined;
    parts.maxLab.visible = cost === undefined;
  }

  /**
   * Compares the grade with the one drawn before and stores it ahead of the early return, so a
   * later redraw at the same grade stays quiet. From 4 to 5 the bonus count stays 0 and the effect
   * plays; from 10 to 11 it goes from 0 to 1 and the popup opens with step 1.
   */
  private celebrate(card: number, grade: number): void {
    const before = this.shownGrade;
    this.shownGrade = grade;
    if (before === undefined || grade === before) return;
    if (bonusesAt(grade) === bonusesAt(before)) SuccessTips.playEffect(SuccessTips.xiulian);
    else App.ui.popup(UIConst.SHIKIGAMI, HongMengUpTipPop, null, card, bonusesAt(grade));
  }
}
