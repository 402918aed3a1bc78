/*
 * Shows how far the selected formation has been raised, and sends the requests for the next
 * upgrade or break. `updateView` reads grade, step and stage from `App.zhenfa` and passes them to
 * the nodes, the attribute comparison and the cost. Which button is offered follows from whether a
 * break is due or the formation is complete. Success is not taken from a reply: `celebrate`
 * compares the new grade and step with those in `shown`, so it has to run at every update.
 */
import { advanceArt } from "@/advance/shared/advanceArt";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { App } from "@/core/App";
import type { UpgradeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import { UIConst } from "@/core/ui/UIConst";
import { sequence } from "@/core/utils/lists";
import { CENTER, column, FILL, group, image, type PartsOf, row, skin, Tween } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { caption, footer, goldPanel, primaryButton, roundButton, spacing, stamp } from "@/widgets/theme";
import { ZhenFaType } from "../protocol";
import { SkgmZhenFaMsgProxy } from "../SkgmZhenFaMsgProxy";
import { SMALL_STEPS, stepBonus } from "../ZhenFaState";
import { zhenFaIcons, zhenFaPicture } from "../zhenFaArt";
import { BaseAdvanceSkillTip4 } from "./BaseAdvanceSkillTip4";
import { FormationPage, formationCircle, formationTabs, SkgmZfUpgradeTopItem } from "./FormationPage";
import { SkgmZfAttrPop } from "./SkgmZfAttrPop";
import { StageNode } from "./StageNode";

const BIG = { side: 52, radius: 106 } as const;
const CIRCLE = 226;
const SMALL_SIDE = 30;
/** It stands within the ring of trigrams, however many digits it has. */
const POWER_SCALE = 0.64;
const TURN_MS = 6000;
/** The banner of an upgrade. */
const UPGRADED = 5;

/** The trigrams, from the top round. */
const ringOf = (count: number): StageNode[] =>
  sequence(count).map((index) => {
    // The angle runs clockwise from the top, hence sine for x and minus cosine for y. With 8
    // nodes, index 0 lies at (0, -106), index 1 at (75, -75) and index 2 at (106, 0).
    const angle = (2 * Math.PI * index) / count;
    // Places count from 1, because `show` compares them with the number of stages done.
    return new StageNode("b", index + 1, BIG.side).set({
      horizontalCenter: Math.round(BIG.radius * Math.sin(angle)),
      verticalCenter: -Math.round(BIG.radius * Math.cos(angle)),
    });
  });

const upgradeViewSkin = skin("SkgmZfUpgradeView", () => {
  const btnList = formationTabs(SkgmZfUpgradeTopItem);
  const stepBadge = stepView();
  const circleImg = formationCircle(CIRCLE);
  const selImg = image({ source: zhenFaPicture("zf_sel_big"), width: 96, height: 96, x: 48, y: 48 });
  // The anchor is the middle of the 96-wide picture, so that it turns on the spot. As the anchor
  // lands on x and y, these are 48 too, and the picture just fills its group.
  selImg.set({ anchorOffsetX: 48, anchorOffsetY: 48 });
  const selGroup = group({ ...CENTER, width: 96, height: 96 }, selImg);
  const bigNodes = ringOf(SMALL_STEPS);
  // One more than the trigrams: the extra bead at the end stands for the break.
  const smallNodes = sequence(SMALL_STEPS + 1).map((index) => new StageNode("s", index + 1, SMALL_SIDE));
  const attrBtn = roundButton(advanceArt("attrs"), "advance_attrs", { right: 0, top: 0 });
  const power = centredPower({ ...CENTER, scaleX: POWER_SCALE, scaleY: POWER_SCALE });
  const stage = group(
    { flex: 1, minHeight: 268 },
    circleImg,
    selGroup,
    ...bigNodes,
    row({ left: 0, top: 0 }, stepBadge),
    attrBtn,
    power,
  );
  const attrs = attrComparison();
  const stepTxt = caption({ textAlign: "center" });
  const costGroup = costLine();
  const upBtn = primaryButton("zhenfa_4");
  const breakBtn = primaryButton("familycollege02");
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  return {
    root: group(
      FILL,
      column(
        { ...FILL, top: spacing.sm, gap: spacing.sm },
        row({ justify: "center" }, btnList),
        stage,
        row({ justify: "center", gap: 6 }, ...smallNodes),
        goldPanel({ gap: 4 }, attrs, stepTxt),
        column({ height: 112, justify: "center", gap: spacing.sm }, costGroup, footer(upBtn, breakBtn), maxImg),
      ),
    ),
    parts: {
      btnList,
      stepBadge,
      circleImg,
      selImg,
      selGroup,
      bigNodes,
      smallNodes,
      attrBtn,
      power,
      attrs,
      stepTxt,
      costGroup,
      upBtn,
      breakBtn,
      maxImg,
    },
  };
});

/** Raises the formations: eight upgrades light eight nodes, and then a break is due. */
export class SkgmZfUpgradeView extends FormationPage<PartsOf<typeof upgradeViewSkin>> {
  /**
   * What the last update showed. Formation 0 at the start keeps the first drawing of a real
   * formation from being celebrated.
   */
  private shown = { formation: 0, grade: 0, step: 0 };

  constructor() {
    super("SkgmZfUpgradeView", upgradeViewSkin);
  }

  protected override listed(): UpgradeTemp[] {
    return App.zhenfa.raisedFormations();
  }

  protected override initEvent(): void {
    super.initEvent();
    const { costGroup, upBtn, breakBtn, attrBtn, selImg } = this.parts;
    // The formation is read at the tap, so these bindings hold for whichever tab is selected then.
    costGroup.bind(upBtn, () => SkgmZhenFaMsgProxy.upGrade(this.formation));
    costGroup.bind(breakBtn, () => SkgmZhenFaMsgProxy.upStep(this.formation));
    this.onTap(attrBtn, () => App.ui.popup(UIConst.SHIKIGAMI, SkgmZfAttrPop, null, this.formation));
    // The turning starts once and loops at six seconds a turn; `updateView` merely shows or hides
    // the group round the picture.
    Tween.get(selImg, { loop: true }).to({ rotation: 360 }, TURN_MS);
  }

  protected override updateView(): void {
    const { formation } = this;
    const { zhenfa } = App;
    const { stepBadge, circleImg, selGroup, bigNodes, smallNodes, power, attrs, stepTxt } = this.parts;
    this.celebrate(formation);
    const [grade, step] = [zhenfa.getZhenFaGrade(formation), zhenfa.getZhenFaStep(formation)];
    const isDue = zhenfa.isBreakDue(formation);
    const isComplete = zhenfa.isComplete(formation);
    stepBadge.visible = step > 0;
    stepBadge.updateStep(step);
    circleImg.source = zhenFaIcons.getSkgmZfCircleImg(formation);
    selGroup.visible = isDue;
    power.update(zhenfa.getCapByStype(formation));
    // There is no next grade to compare with when the top is reached or a break has to come first.
    const next = isComplete || isDue ? undefined : zhenfa.gradeAttrs(formation, grade + 1);
    attrs.compare(zhenfa.gradeAttrs(formation), next);
    // The line tells of the next step, held at the highest. With a maximum of 10, step 4 shows 5
    // and step 10 stays at 10. Without a row the present step is shown.
    const nextStep = Math.min(step + 1, rowOf(ZhenFaType.Step, formation)?.maxgrade ?? step);
    stepTxt.richText = Language.getString("zhenfa_7", nextStep, stepBonus(formation, nextStep));
    // After the last stage no break is left to mark.
    const done = isComplete ? smallNodes.length : zhenfa.getSmallStepByStype(formation);
    // Both sets get the same count. At 3 done, the first three of each are lit and the fourth is
    // marked. At 8, all trigrams are lit and just the ninth bead is marked. At 9, no node is left
    // to mark.
    for (const node of [...bigNodes, ...smallNodes]) node.show(done);
    this.updateCostGroup(isDue, isComplete);
  }

  /** A break that is due comes before the notice that the top is reached. */
  private updateCostGroup(isDue: boolean, isComplete: boolean): void {
    const { costGroup, upBtn, breakBtn, maxImg } = this.parts;
    const grade = App.zhenfa.gradeCost(this.formation);
    const costs = [grade, isDue ? App.zhenfa.breakCost(this.formation) : undefined];
    // Either cost may be absent, and `flatMap` drops it while joining the rest into one list. A
    // due break adds its own cost to whatever the grade asks for.
    costGroup.cost = isComplete ? undefined : costs.flatMap((cost) => cost ?? []);
    upBtn.visible = !isDue && !isComplete;
    breakBtn.visible = isDue;
    maxImg.visible = isComplete;
  }

  private celebrate(formation: number): void {
    const before = this.shown;
    const [grade, step] = [App.zhenfa.getZhenFaGrade(formation), App.zhenfa.getZhenFaStep(formation)];
    // Recorded before any return, so that a change of tab becomes the new base for comparison.
    this.shown = { formation, grade, step };
    // Another formation's figures say nothing about progress. Going from one at grade 3 to one at
    // grade 20 must not look like an upgrade.
    if (formation !== before.formation) return;
    if (grade > before.grade) App.tool.playSuccessEff(UPGRADED);
    const row = rowOf(ZhenFaType.Step, formation);
    // The row and step end up in the pop-up's `preData`. A step above the recorded one is at least
    // 1, so the step before it is never negative.
    if (row && step > before.step) App.ui.popup(UIConst.SHIKIGAMI, BaseAdvanceSkillTip4, null, row, step);
  }
}
