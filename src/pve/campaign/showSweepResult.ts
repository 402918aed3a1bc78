/*
 * Turns the answer to a sweep into the result of a won map and shows it in the popup of its camp
 * type. The awards are settled first, since the Maze shows nothing without them, while other camps
 * open their frame even with an empty list.
 */
import { App } from "@/core/App";
import { goodsByCounts } from "@/core/goods/goodsList";
import type { PopupId } from "@/core/ui/screens/screenTypes";
import { MapOutcome, type MapResult } from "@/world/map/protocol";
import { CampType } from "./camps";
import type { SweepResult } from "./protocol";

/** Any other camp gets the plain victory frame. */
const SWEEP_FRAMES: Record<number, PopupId> = {
  [CampType.RideTower]: "FloorWinFrame",
  [CampType.BladeTower]: "FloorWinFrame",
  [CampType.TalismanTower]: "FloorWinFrame",
  [CampType.God]: "FloorWinFrame",
  [CampType.Suit]: "FloorWinFrame",
  [CampType.Activity]: "FloorWinFrame",
  [CampType.DarkShadow]: "FloorWinFrame",
  [CampType.GodsSpace]: "FloorWinFrame",
  [CampType.DemonDisplay]: "FloorWinFrame",
  [CampType.DemonDefence]: "FloorWinFrame",
  [CampType.NewYear]: "FloorWinFrame",
  [CampType.TimeSpace]: "FloorWinFrame",
  [CampType.InfiniteExperience]: "InfiniteExpWinFrame",
  [CampType.InfiniteGold]: "InfiniteGoldWinFrame",
  [CampType.InfiniteBatch]: "InfiniteBatchWinFrame",
  [CampType.Maze]: "StarOceanWinFrame",
  [CampType.StarOcean]: "StarOceanWinFrame",
  [CampType.Chaos]: "CpTrialWinFrame",
  [CampType.TimeBoss]: "CpTrialWinFrame",
};

/** Some camps tell what a sweep has brought only by counts. */
export function showSweepResult({ stype = 0, ...sweep }: SweepResult): void {
  // A missing stype counts as 0, and then nothing is shown.
  if (!stype) return;
  const awards = sweep.awards?.length ? sweep.awards : goodsByCounts(sweep.item);
  if (stype === CampType.Maze && awards.length === 0) return;
  // awards stands last, so that the settled list replaces the sweep's own, which may be empty.
  const result: MapResult = { stype, r: MapOutcome.Win, ...sweep, awards };
  void App.ui.showPopupByName(SWEEP_FRAMES[stype] ?? "ResultWinFrame", [result]);
}
