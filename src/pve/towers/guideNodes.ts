/*
 * Builds the guide routes that lead a player to the challenge button of a tower. The three
 * exported classes differ only in their tower; TowerRoute lays out the steps, and the last one
 * works from what the tower pages have reported to the guide.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import { above, controlOf, enterByRightBar, type GuideStep, leftOf, NoviceRoute, onlyIf, viaTab } from "@/guide/route";
import { CampTab } from "../camps/protocol";
import { TOWERS, type Tower } from "./protocol";

/** Points at the tower's sub tab until it shows, and then at its challenge. */
const challenge =
  ({ type }: Tower): GuideStep =>
  (reports) => {
    // Index 1 holds the tower type, which follows the button in the report of step 1. Another
    // tower's page may have reported last, so the type is compared too.
    const isShown = reports.of(GuideView.Tower, 1)?.[1] === type;
    if (isShown) return { target: controlOf(reports, GuideView.Tower, 1), tip: above("novice5") };
    // Step 2 reports the sub tab buttons in the order of TOWERS, so the tower's place there finds
    // its button.
    const place = TOWERS.findIndex((tower) => tower.type === type);
    return { target: controlOf(reports, GuideView.Tower, 2, place), tip: above("novice7"), detour: true };
  };

/** Leads up to a tower's next floor. */
abstract class TowerRoute extends NoviceRoute {
  protected override readonly screens = [GuideView.Campaign];

  protected abstract readonly tower: Tower;

  /**
   * The condition holds while the tower has no floor on record or a zero. The tower is a field of
   * the subclass, set only after the base constructors have run, so this must not be called from
   * one of them.
   */
  protected route(): GuideStep[] {
    return [
      onlyIf(() => !App.challenge.challengeInfo.floors?.[this.tower.type]),
      enterByRightBar("challengeBtn", leftOf("novice4")),
      viaTab(GuideView.Campaign, CampTab.Towers, challenge(this.tower)),
    ];
  }
}

/**
 * The towers are picked by place, so a new order of TOWERS would move these guides as well.
 */
export class NoviceNodeRideMap extends TowerRoute {
  protected override readonly tower = TOWERS[0];
}

export class NoviceNodeBladeMap extends TowerRoute {
  protected override readonly tower = TOWERS[1];
}

export class NoviceNodeTalismanTower extends TowerRoute {
  protected override readonly tower = TOWERS[2];
}
