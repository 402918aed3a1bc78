/*
 * Plugs the growth towers into the game's shared registries. The feature object hands over their
 * maps and guides, and register() adds the red dots, the hub tab and, in one loop over TOWERS,
 * each tower's result opener, rank mode, switch entry and jump link. TOWERS drives both the maps
 * and the loop, so a tower's place in that list decides its sub tab and its link.
 */
import { addResultOpener } from "@/battle/results/resultOpeners";
import { defineFeature } from "@/core/features/defineFeature";
import { GuideId } from "@/core/guide/GuideId";
import type { GuideView } from "@/core/guide/GuideView";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject } from "@/engine";
import { addRankMode } from "@/social/ranks/rankModes";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { addHubTab } from "@/widgets/kit/hubTabs";
import { lazyPage } from "@/widgets/kit/Tab";
import { CampTab } from "../camps/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { floorOpener } from "../modes/floors/MapFloorObiter";
import { NoviceNodeBladeMap, NoviceNodeRideMap, NoviceNodeTalismanTower } from "./guideNodes";
import { MapTowerObiter } from "./MapTowerObiter";
import { TOWER_JUMP, TOWERS } from "./protocol";
import { TOWER_EVENTS, towerChecks } from "./redPoints";

/**
 * An interface cannot extend a typeof expression directly, hence this alias.
 */
type TowerChecks = typeof towerChecks;

/**
 * Merges the names of the tower checks into the shared type. This has no effect at run time;
 * register() hands over the functions themselves.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends TowerChecks {}
}
/**
 * Step 1 is reported by a tower's own page and step 2 by the page that holds the sub tabs. The
 * routes in guideNodes read these values by position, so their order matters.
 */
declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Tower]:
      | [step: 1, challengeBtn: DisplayObject, towerType: number]
      | [step: 2, ...tabs: (DisplayObject | undefined)[]];
  }
}

export default defineFeature({
  maps: Object.fromEntries(TOWERS.map(({ type }) => [type, bossScene(MapTowerObiter)])),
  guides: {
    [GuideId.RideTower]: NoviceNodeRideMap,
    [GuideId.BladeTower]: NoviceNodeBladeMap,
    [GuideId.TalismanTower]: NoviceNodeTalismanTower,
  },
  register() {
    addRedPointChecks(towerChecks);
    // The tab hangs on the first tower's switch, while each sub tab inside has its own.
    addHubTab(UIConst.CAMPAIGN, {
      key: CampTab.Towers,
      order: CampTab.Towers,
      label: "tower_tab",
      name: "towersBtn",
      background: sceneryName("towers"),
      switchId: TOWERS[0].switchId,
      teaser: true,
      page: lazyPage("TowerCampView", () => import("./views/TowerCampView")),
      redDot: { check: towerChecks.checkTowerCampRedPoint, events: TOWER_EVENTS },
    });
    // The index serves as sub tab and as offset of the link: with TOWER_JUMP at 32305 the towers
    // answer to 32305, 32306 and 32307. Reordering TOWERS would send existing links to other
    // towers.
    for (const [index, { type, name, switchId, rank }] of TOWERS.entries()) {
      const go = () => SwitchHelps.openCampaignFrame(CampTab.Towers, index);
      addResultOpener([type], floorOpener("FloorWinFrame"));
      addRankMode(rank, { title: `tower_${name}`, power: "11", score: "tower_floor" });
      functionEntries.register(switchId, go);
      addJump(TOWER_JUMP + index, go, { openType: switchId, page: UIConst.CAMPAIGN });
    }
  },
});
