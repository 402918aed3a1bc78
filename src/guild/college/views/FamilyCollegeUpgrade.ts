/*
 * Fills the upgrade page, on which a discipline gains levels and advances. nextStep decides which
 * of the two is due, and offerOf builds the matching cost, verdict and request. updateView shows
 * the number of advances and a constellation of stars, which is replaced only when the advance
 * calls for another form.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import { column, type List } from "@/engine";
import { NumberFont } from "@/widgets/numbers/glyphNames";
import { NumberView } from "@/widgets/numbers/NumberView";
import { heading } from "@/widgets/theme";
import type { Discipline } from "../../model/college";
import { FamilyMsgProxy } from "../../model/FamilyMsgProxy";
import {
  advanceCost,
  advanceVerdict,
  CollegePage,
  levelCost,
  levelVerdict,
  nextStep,
  Step,
  UpgradeKind,
} from "../rules";
import { BaseCollegePage, type CollegeOffer } from "./BaseCollegePage";
import { FamilyCollegeAdvanceTips } from "./FamilyCollegeAdvanceTips";
import type { FamilyCollegeCard } from "./FamilyCollegeCard";
import { constellationOf, FamilyCollegeUpgradeView } from "./FamilyCollegeUpgradeView";

const BODY_PLACE = { horizontalCenter: 0, top: 34 };
const GRADE_PLACE = { right: 0, top: 0, align: "center" } as const;

/** The levels of a discipline, and the advances that fall due between them. */
export class FamilyCollegeUpgrade extends BaseCollegePage {
  /**
   * One view is kept for the life of the page and passed to getView on each update to be filled
   * anew.
   */
  private readonly gradeNum = new NumberView();
  private readonly gradeGroup = column(GRADE_PLACE, this.gradeNum, heading("family_college_advance"));
  private body: FamilyCollegeUpgradeView | undefined;

  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeUpgrade", CollegePage.Upgrade, cards);
    this.parts.positions.visible = false;
    this.parts.stage.addChild(this.gradeGroup);
  }

  protected override updateView(): void {
    super.updateView();
    const discipline = this.discipline;
    // With no discipline selected, the grade and the constellation stay as they were.
    if (!discipline) return;
    this.gradeGroup.visible = discipline.advance > 0;
    App.bitmapNum.getView(NumberFont.Grade, discipline.advance, 0, this.gradeNum);
    const form = constellationOf(discipline.advance);
    // The first update finds no body and so builds one. Advances 0 and 1 share form 1 and keep the
    // same view, while going from advance 5 to 6 changes form 5 back to 1 and builds a new one.
    if (this.body?.form !== form) {
      // The old view must go before the field is overwritten, as nothing else here refers to it.
      this.body?.dispose();
      this.body = new FamilyCollegeUpgradeView(form).set(BODY_PLACE);
      // Its lines pass behind the emblem.
      this.parts.stage.addChildAt(this.body, 1);
    }
    this.body.show(discipline);
  }

  /**
   * The step doubles as the label of the offer. When nextStep gives none, there is nothing to
   * offer.
   */
  protected override offerOf(discipline: Discipline): CollegeOffer | undefined {
    const label = nextStep(discipline);
    if (!label) return undefined;
    if (label === Step.Level) {
      // The discipline is bound when the offer is made, so a later change of card does not
      // redirect this request.
      const send = () => FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Level, discipline.subtype);
      return { label, cost: levelCost(discipline), verdict: levelVerdict(discipline, countHeld), send };
    }
    // The popup is called before the request goes out, so the discipline it receives cannot yet
    // have been changed by the answer.
    const send = () => {
      App.ui.popup(null, FamilyCollegeAdvanceTips, null, discipline);
      FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Advance, discipline.subtype);
    };
    return { label, cost: advanceCost(discipline), verdict: advanceVerdict(discipline, countHeld), send };
  }
}
