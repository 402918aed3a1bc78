/*
 * Puts the towers side by side as sub tabs of one page, each with its own switch, dot and view.
 */
import { App } from "@/core/App";
import { GuideView } from "@/core/guide/GuideView";
import type { Tab } from "@/widgets/kit/Tab";
import { CampTabView } from "../../camps/views/CampTabView";
import { TOWERS } from "../protocol";
import { TOWER_EVENTS, towerDot } from "../redPoints";
import { TowerBaseView } from "./TowerBaseView";

const VIEWS = { ride: "TowerRideView", blade: "TowerBladeView", talisman: "TowerTailsmanView" };

/**
 * The list is built once on load, but a tower's view is made only when its page function is
 * called.
 */
const tabs = TOWERS.map(
  (tower, key): Tab => ({
    key,
    label: `tower_${tower.name}`,
    name: `${tower.name}TowerTab`,
    switchId: tower.switchId,
    teaser: true,
    page: () => new TowerBaseView(VIEWS[tower.name], tower),
    redDot: { check: () => towerDot(tower), events: TOWER_EVENTS },
  }),
);

/** The three growth towers. */
export class TowerCampView extends CampTabView {
  constructor() {
    super(
      "TowerCampView",
      tabs,
      TOWERS.map(({ title }) => title),
    );
  }

  /**
   * Reports the tab buttons in the order of TOWERS, on which the guide relies to find a tower's
   * button.
   */
  override pageShown(): void {
    super.pageShown();
    App.guide.execute(GuideView.Tower, 2, ...TOWERS.map((_, key) => this.pager.buttonOf(key)));
  }
}
