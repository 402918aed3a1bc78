/*
 * Opens the plane and its Olympus area, and counts the trials that lead there. Everything is kept
 * in panel_info: at for the moment the plane was activated, mat for the moment each area was
 * opened, and tfm for the claimed tasks. The plane must be active before the area can be opened.
 * Each change is made in place and then sent with pushPlane, which also refreshes the tasks that
 * depend on it.
 */
import { ensureOpen, isOpen } from "@sandbox/server/core/switches";
import { refreshTasks, taskClaimed } from "@sandbox/server/guide/tasks/taskBook";
import { defineServerFeature, ensure, on, type Player, when } from "@sandbox/server/runtime";
import { TaskType } from "@/guide/task/protocol";
import { emptyPlaneRecords } from "@/pve/godsPlane/GodsPlane";
import { OpenOp, PlaneCondition, type PlaneFacet, PlaneRequest, PlaneSwitch } from "@/pve/godsPlane/protocol";
import { canActivatePlane } from "@/pve/godsPlane/rules/activation";
import { finishedBy } from "./finishedBy";
import { areaOpened, planeOf, pushPlane } from "./planes";

/**
 * Object.keys gives plain strings. This narrows them to the facets that pushPlane accepts.
 */
const isFacet = (name: string): name is PlaneFacet => name in emptyPlaneRecords();

function activatePlane(player: Player): void {
  ensureOpen(player, PlaneSwitch.Plane);
  const plane = planeOf(player);
  ensure(canActivatePlane(plane, finishedBy(player)), "not all trials are done");
  plane.panel_info.at = player.second;
  pushPlane(player, "panel_info");
  refreshTasks(player);
}

function activateArea(player: Player): void {
  ensureOpen(player, PlaneSwitch.Olympus);
  const plane = planeOf(player);
  // Refusing an area that is already open keeps its first opening time and stops areaOpened from
  // being emitted twice.
  ensure(plane.isAct() && !plane.checkActByType(PlaneSwitch.Olympus), "not to be activated");
  openOlympus(player);
  pushPlane(player, "panel_info");
  // Emitted last, so listeners find the area already open in the records.
  areaOpened.emit(player);
}

function openOlympus(player: Player): void {
  const { panel_info } = planeOf(player);
  panel_info.mat[PlaneSwitch.Olympus] = player.second;
  // The number of areas is counted from mat after the new entry is in, not raised by one, so it
  // can't drift from the entries. With Olympus as the only entry it is 1.
  Object.assign(panel_info, { mp: PlaneSwitch.Olympus, as: Object.keys(panel_info.mat).length });
}

/**
 * Runs once for each claimed task of this type. The first one starts from a missing entry, which
 * counts as 0.
 */
function countTrial(player: Player): void {
  const { tfm } = planeOf(player).panel_info;
  tfm[PlaneSwitch.Plane] = (tfm[PlaneSwitch.Plane] ?? 0) + 1;
  pushPlane(player, "panel_info");
}

export default defineServerFeature({
  requests: [
    on(PlaneRequest.open, [OpenOp.Plane, PlaneSwitch.Plane], activatePlane),
    on(PlaneRequest.open, [OpenOp.Area, PlaneSwitch.Olympus], activateArea),
  ],
  taskLists: {
    [TaskType.GodsPlane]: { isOn: (player) => isOpen(player, PlaneSwitch.Plane) },
  },
  listeners: [when(taskClaimed, (player, { tt }) => tt === TaskType.GodsPlane && countTrial(player))],
  conditions: {
    [PlaneCondition.Trials]: (player) => planeOf(player).panel_info.tfm[PlaneSwitch.Plane] ?? 0,
    // Conditions are compared as numbers, so active is 1 and inactive 0.
    [PlaneCondition.Activated]: (player) => Number(planeOf(player).isAct()),
    [PlaneCondition.Areas]: (player) => planeOf(player).panel_info.as,
  },
  onLogin(player) {
    for (const facet of Object.keys(emptyPlaneRecords()).filter(isFacet)) pushPlane(player, facet);
  },
  // Writes the records directly, without the checks, the pushes or the areaOpened event of the
  // normal way.
  seedVeteran(player) {
    planeOf(player).panel_info.at = player.second;
    openOlympus(player);
  },
});
