/*
 * Lets the player pick a treasure and infuse it one grade at a time. The selected list item
 * decides which treasure is shown; a tap sends the request, and the popup redraws when one of
 * TREASURE_EVENTS arrives. updateView is the single path for redrawing: it reads the grade,
 * compares it with the last one shown to notice a gain, then passes it on to figure, attributes
 * and cost.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { attrText } from "@/advance/shared/attrText";
import { countHeld } from "@/advance/shared/cardTabs";
import { GRADES_PER_STEP, starWithinStep } from "@/advance/shared/rules/curves";
import { costOf, rowOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { column, group, list, type PartsOf, scroller, skin } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import { popGroup } from "@/widgets/frame/PopGroup";
import { costLine } from "@/widgets/kit/CostLine";
import { betweenSideArrows } from "@/widgets/lists/betweenArrows";
import { sealedName } from "@/widgets/names/SealedName";
import { centredPower } from "@/widgets/numbers/FightView";
import { lampBar } from "@/widgets/progress/LightLampProgress";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { bodyText, footer, insetPanel, primaryButton, roundButton, spacing, stamp } from "@/widgets/theme";
import { skgmFormulas } from "../../growth/formulas";
import { bonusesAt } from "../../growth/state/grownAttrs";
import { SkgmType } from "../../model/protocol";
import { ShikigamiMsgProxy } from "../../model/ShikigamiMsgProxy";
import { TREASURE_EVENTS } from "../redPoints";
import { SkgTZhuLingItem } from "./SkgTZhuLingItem";
import { SkgTreaZhuLingAttrPop } from "./treasureAttrPops";

/**
 * Holds the foot at one height, so the popup doesn't change size when cost and button are replaced
 * by the stamp.
 */
const FOOT_HEIGHT = 106;

const zhuLingSkin = skin("SkgTZhuLingPopUI", () => {
  const treasureList = list({ renderer: SkgTZhuLingItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const namePlate = sealedName({ horizontalCenter: 0, top: 0 });
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { right: 0, top: 0 });
  const proView = lampBar();
  const attrs = attrComparison();
  const stepLab = bodyText();
  const costItem = costLine();
  const upBtn = primaryButton("pinion2");
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  const frameGroup = popGroup(
    "pinion2",
    betweenSideArrows(scroller({ height: 88 }, treasureList)),
    group({ height: 290 }, figure, namePlate, power, attrBtn),
    proView,
    insetPanel(attrs, stepLab),
    column({ height: FOOT_HEIGHT, gap: spacing.sm, justify: "center" }, costItem, footer(upBtn), maxImg),
  );
  return {
    root: frameGroup,
    parts: {
      frameGroup,
      treasureList,
      namePlate,
      figure,
      power,
      attrBtn,
      proView,
      attrs,
      stepLab,
      costItem,
      upBtn,
      maxImg,
    },
  };
});

/** Infuses the player's treasures, grade by grade. Every ten grades add a bonus. */
export class SkgTZhuLingPopUI extends BasePopFrame<PartsOf<typeof zhuLingSkin>> {
  /**
   * The treasure and grade of the last redraw. Both are needed, since a higher grade counts as a
   * gain just when the treasure is the same.
   */
  private shown = { treasure: 0, grade: 0 };

  constructor() {
    super("SkgTZhuLingPopUI", zhuLingSkin);
  }

  /**
   * With nothing selected this is 0, as when the player has no treasure to list.
   */
  private get _subType(): number {
    return this.parts.treasureList.selectedItem ?? 0;
  }

  override preData(treasure = 0): void {
    const treasures = App.shikigami.getSkgTreaAllActSub();
    // A treasure that isn't in the list gives -1, which becomes 0, so the first one is selected.
    // The default argument of 0 normally ends there too.
    const index = Math.max(0, treasures.indexOf(treasure));
    this.parts.treasureList.set({ items: treasures, selectedIndex: index }).scrollToIndex(index);
  }

  protected override initEvent(): void {
    const { treasureList, attrBtn, upBtn, costItem } = this.parts;
    this.addEnginEvent(treasureList, "change", this.updateView);
    this.onTap(attrBtn, () => App.ui.popup(UIConst.SHIKIGAMI, SkgTreaZhuLingAttrPop, null, this._subType));
    // The treasure is read on the tap and on each check of the dot, so the button needs no new
    // binding when the selection changes.
    costItem.bind(upBtn, () => ShikigamiMsgProxy.requseSkgTreaZhuLing(this._subType), {
      redDot: () => App.shikigami.infuseVerdict(this._subType, countHeld).ok,
    });
    this.refreshOn(TREASURE_EVENTS, this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const infusion = rowOf(SkgmType.Infusion, this._subType);
    const treasure = rowOf(SkgmType.Treasure, this._subType);
    // The infusion row supplies the top grade and the cost item, the treasure row the name and
    // figure. If either is missing, the popup and its memory stay as they were.
    if (!infusion || !treasure) return;
    const grade = App.shikigami.getSkgZhuLingGrade(this._subType);
    // The old record is kept aside before it is overwritten, because the next check compares
    // against it. Going from grade 4 to 5 on one treasure plays the effect; selecting another
    // treasure at grade 5 does not.
    const { shown } = this;
    this.shown = { treasure: this._subType, grade };
    if (shown.treasure === this._subType && grade > shown.grade) SuccessTips.playEffect(SuccessTips.zhuling);
    this.updateBaseView(treasure, grade, grade >= infusion.maxgrade);
    this.updateAttrs(infusion, grade);
    this.updateCostView(infusion, grade);
  }

  private updateBaseView(treasure: UpgradeTemp, grade: number, isComplete: boolean): void {
    const { namePlate, figure, power, proView } = this.parts;
    // A complete treasure lights the whole bar without asking for its place within the step.
    const lit = isComplete ? GRADES_PER_STEP : starWithinStep(grade);
    namePlate.show(treasure);
    figure.showCard(treasure);
    power.update(App.shikigami.getSkgTZhuLingCap(treasure.sonType));
    // The bar runs between the lamps, so it has one part fewer than there are lamps. With ten
    // grades to a step, 4 lit lamps give a bar of 3 out of 9, and 10 lit ones fill it.
    proView.set({ maximum: GRADES_PER_STEP - 1, proVal: lit - 1, value: lit });
  }

  private updateAttrs({ sonType, maxgrade }: UpgradeTemp, grade: number): void {
    const { attrs, stepLab } = this.parts;
    const { shikigami } = App;
    const isComplete = grade >= maxgrade;
    // The next grade is at least 1, so testing it for truth below is the same as testing for
    // undefined.
    const next = isComplete ? undefined : grade + 1;
    attrs.compare(
      shikigami.infusionGradeAttrs(sonType, grade),
      next ? shikigami.infusionGradeAttrs(sonType, next) : undefined,
    );
    const level = { name: Language.getString("shikigami183"), now: String(grade), next: next?.toString(), trend: 1 };
    // Has to follow compare, as the row for the grade is put in front of the rows attrs holds at
    // that moment.
    attrs.items = [level, ...attrs.items];
    // This is the number of the bonus still to come, one past those already gained. With two
    // gained it is 3, and with ten grades to a step the text names grade 10 * 3 + 1 = 31.
    const bonuses = bonusesAt(grade) + 1;
    // The line breaks become commas, so the bonus reads on in the same sentence.
    const bonus = attrText(shikigami.infusionBonusAttrs(sonType, bonuses)).replaceAll("\n", "，");
    const at = GRADES_PER_STEP * bonuses + 1;
    stepLab.richText = isComplete ? "" : Language.getString("shikigami182", at) + bonus;
  }

  private updateCostView(infusion: UpgradeTemp, grade: number): void {
    const { costItem, upBtn, maxImg } = this.parts;
    const isComplete = grade >= infusion.maxgrade;
    costItem.visible = upBtn.visible = !isComplete;
    maxImg.visible = isComplete;
    // The item comes from the infusion row but its count from the formula, asked for the grade to
    // be reached. At the top grade it is still set, though the line is hidden.
    costItem.cost = { tid: costOf(infusion).tid, count: skgmFormulas.getSkgTreaZhuLingCost(grade + 1) };
  }
}
