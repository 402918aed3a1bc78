/*
 * Lets the player raise the lines of the beast's blood. The list's selection is the only choice
 * the page keeps; `updateView` reads it along with the grades in `App.family` and runs on opening,
 * on a new selection and on `BLOOD_EVENTS`. `raise` sends a request and doesn't touch the grade
 * itself, so the new one appears with a later event.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { capOf, levelAttrs } from "@/advance/shared/rules/cardAttrs";
import { actOn } from "@/advance/shared/views/actOn";
import { stepView } from "@/advance/shared/views/parts/BaseStepView";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { App } from "@/core/App";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { ConstraintLayout, column, FILL, group, list, type PartsOf, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { TapGuard } from "@/widgets/kit/TapGuard";
import { centredPower } from "@/widgets/numbers/FightView";
import { attrComparison } from "@/widgets/rows/AttrComparison";
import { caption, footer, frameMetrics, goldPanel, heading, primaryButton, spacing, stamp } from "@/widgets/theme";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import { bloodAttrs, bloodCap, bloodCost, bloodLines, bloodVerdict } from "../blood";
import { BLOOD_EVENTS } from "../redPoints";
import { beastRow } from "../rules";
import { FamilyMonsterBloodItem } from "./FamilyMonsterBloodItem";

const BETWEEN_LINES = 0.84;

const bloodSkin = skin("FamilyMonsterBloodView", () => {
  const figure = cardFigure({ horizontalCenter: 0, verticalCenter: 0, zoom: BETWEEN_LINES });
  const stage = stepView({ horizontalCenter: 0, top: 0 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  // Its rows place themselves round the beast.
  const lines = list({ ...FILL, renderer: FamilyMonsterBloodItem, requireSelection: true });
  // The cells carry their own `horizontalCenter` and `verticalCenter`, which a layout in rows or
  // columns would not follow.
  lines.layout = new ConstraintLayout();
  const nameLab = heading();
  const capLab = caption({ textAlign: "center" });
  const attrs = attrComparison();
  const costItem = costLine();
  const upBtn = primaryButton("public008");
  const maxImg = stamp("public014");
  return {
    root: column(
      { ...FILL, gap: spacing.sm, padding: [0, frameMetrics.margin] },
      group({ flex: 1 }, figure, stage, power, lines),
      goldPanel(nameLab, attrs, capLab),
      costItem,
      footer(upBtn, maxImg),
    ),
    parts: { figure, stage, power, lines, nameLab, capLab, attrs, costItem, upBtn, maxImg },
  };
});

/** The lines of the beast's blood, in each of which the player grows for himself. */
export class FamilyMonsterBloodView extends BaseUI<PartsOf<typeof bloodSkin>> {
  private readonly guard = new TapGuard();

  constructor() {
    super("FamilyMonsterBloodView", bloodSkin);
  }

  protected override initEvent(): void {
    this.addEnginEvent(this.parts.lines, "change", this.updateView);
    this.onTap(this.parts.upBtn, this.raise);
    this.refreshOn(BLOOD_EVENTS, this.updateView);
  }

  /**
   * The items and the first selection are set before `updateView`, which reads `selectedItem`.
   * Without a beast row the figure isn't shown, but the rest is still drawn.
   */
  protected override initData(): void {
    const beast = beastRow();
    if (beast) this.parts.figure.show({ look: { part: "b" } }, beast);
    this.parts.lines.set({ items: bloodLines(), selectedIndex: 0 });
    this.updateView();
  }

  private updateView(): void {
    const { stage, power, lines, nameLab, capLab, attrs, costItem, upBtn, maxImg } = this.parts;
    const line = lines.selectedItem;
    stage.updateStep(App.family.fmaGrade);
    // The sum covers all lines, not just the chosen one, so it is updated before the check for a
    // selection.
    power.update(capOf(bloodAttrs((sonType) => App.family.getBloodGrade(sonType))));
    if (!line) return;
    const grade = App.family.getBloodGrade(line.sonType);
    // `atTop` looks at the line's own maximum, not at `bloodCap`. With a maximum of 100, a cap of
    // 40 and grade 40, the cost and the button stay visible, and the verdict refuses the raise
    // with "family168".
    const atTop = grade >= line.maxgrade;
    nameLab.text = `${line.name ?? ""} ${Language.getString("public028", grade)}`;
    capLab.text = Language.getString("family167", bloodCap());
    // At the top there is no next grade, so undefined is passed in place of the gains at `grade +
    // 1`.
    attrs.compare(levelAttrs(line, grade), atTop ? undefined : levelAttrs(line, grade + 1));
    costItem.set({ cost: bloodCost(line, grade), visible: !atTop });
    maxImg.visible = atTop;
    upBtn.set({ label: Language.getString(grade > 0 ? "public008" : "public012"), visible: !atTop });
    showRedPoint(upBtn, bloodVerdict(line, grade, countHeld).ok);
  }

  /**
   * The verdict is worked out afresh at the tap from the current grade and goods. A tap that the
   * guard turns down ends before that. `actOn` gets the verdict together with the request as a
   * callback.
   */
  private raise(): void {
    const line = this.parts.lines.selectedItem;
    if (!line || !this.guard.accept()) return;
    const verdict = bloodVerdict(line, App.family.getBloodGrade(line.sonType), countHeld);
    actOn(verdict, () => FamilyMsgProxy.sendFamilyBlood(line.sonType));
  }
}
