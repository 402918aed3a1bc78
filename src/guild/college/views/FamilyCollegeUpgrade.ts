import { countHeld } from "@/advance/shared/cardTabs";
import type { List } from "@/engine";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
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
import type { FamilyCollegeCard } from "./FamilyCollegeCard";

/** The levels of a discipline, and the advances that fall due between them. */
export class FamilyCollegeUpgrade extends BaseCollegePage {
  constructor(cards: List<Discipline, FamilyCollegeCard>) {
    super("FamilyCollegeUpgrade", CollegePage.Upgrade, cards);
    this.parts.positions.visible = false;
  }

  protected override offerOf(discipline: Discipline): CollegeOffer | undefined {
    const label = nextStep(discipline);
    if (!label) return undefined;
    if (label === Step.Level) {
      const send = () => FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Level, discipline.subtype);
      return { label, cost: levelCost(discipline), verdict: levelVerdict(discipline, countHeld), send };
    }
    const send = () => {
      SuccessTips.playEffect(label === Step.Activate ? SuccessTips.jihuo : SuccessTips.jinjie);
      FamilyMsgProxy.sendCollegeUpgrade(UpgradeKind.Advance, discipline.subtype);
    };
    return { label, cost: advanceCost(discipline), verdict: advanceVerdict(discipline, countHeld), send };
  }
}
