import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { List } from "@/engine";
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

/** The levels of a discipline, and the advances that fall due between them. */
export class FamilyCollegeUpgrade extends BaseCollegePage {
  private body: FamilyCollegeUpgradeView | undefined;

  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeUpgrade", CollegePage.Upgrade, cards);
    this.parts.positions.visible = false;
  }

  protected override updateView(): void {
    super.updateView();
    const discipline = this.discipline;
    if (!discipline) return;
    const form = constellationOf(discipline.advance);
    if (this.body?.form !== form) {
      this.body?.dispose();
      this.body = this.parts.stage.addChild(new FamilyCollegeUpgradeView(form)).set(BODY_PLACE);
    }
    this.body.show(discipline);
  }

  protected override offerOf(discipline: Discipline): CollegeOffer | undefined {
    const label = nextStep(discipline);
    if (!label) return undefined;
    if (label === Step.Level) {
      const send = () => FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Level, discipline.subtype);
      return { label, cost: levelCost(discipline), verdict: levelVerdict(discipline, countHeld), send };
    }
    const send = () => {
      App.ui.popup(null, FamilyCollegeAdvanceTips, null, discipline);
      FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Advance, discipline.subtype);
    };
    return { label, cost: advanceCost(discipline), verdict: advanceVerdict(discipline, countHeld), send };
  }
}
