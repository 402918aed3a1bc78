import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { isClaimable } from "@/guide/task/TaskRecord";
import { olympusModes } from "./olympusModes";
import { PlaneSwitch } from "./protocol";
import { templeDot } from "./templeDots";

const ACT_EVENTS: readonly EventName[] = ["GODSPLANE_ACT_INFO", "TASK_GODSPLANE_ACT"];

const templeDots = () => olympusModes.values().map(templeDot);

/** A mode of Olympus calls. */
const checkOlympusRp = (): boolean =>
  App.godsplane.checkActByType(PlaneSwitch.Olympus) && templeDots().some((dot) => dot.check());

/** The plane can be activated, or a task towards it handed in. */
const checkPlaneActRp = (): boolean =>
  !App.godsplane.isAct() &&
  (App.godsplane.isCanAct() || Object.values(App.task.getTasksByType(TaskType.GodsPlane)).some(isClaimable));

/** The first area waits to be opened. */
const checkAreaActRp = (): boolean =>
  App.godsplane.isAct() && !App.godsplane.checkActByType(PlaneSwitch.Olympus) && isopen(PlaneSwitch.Olympus, false);

export const planeChecks = {
  checkOlympusRp,
  checkGodsplaneRp: (): boolean =>
    App.godsplane.isCanShow() && (checkPlaneActRp() || checkAreaActRp() || checkOlympusRp()),
};

/** When the dot of the plane may change. Ask once all modes have registered. */
export const planeEvents = (): EventName[] => [
  ...new Set([...ACT_EVENTS, ...templeDots().flatMap(({ events }) => events)]),
];
