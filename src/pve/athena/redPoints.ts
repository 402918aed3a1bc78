import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { isopen } from "@/core/switches/switchTests";
import { TaskType } from "@/guide/task/protocol";
import { HELD_COUNT_EVENTS } from "@/widgets/items/heldCountEvents";
import { ATHENA, PlaneSwitch } from "../godsPlane/protocol";
import { goddessTasks } from "../godsPlane/rules/activation";
import { favourGifts, giftVerdict } from "../godsPlane/rules/favour";

const held = (tid: number): number => App.goods.getCountByTId(tid);

export const ATHENA_ACT_EVENTS: readonly EventName[] = ["TASK_GODSPLANE_ACT", "ATHENAACTINFO", "GODSPLANE_ACT_INFO"];
export const FAVOUR_EVENTS: readonly EventName[] = ["ATHENAFAVORINFO", ...HELD_COUNT_EVENTS];

/** A gift waits for her. */
const checkAthenaGiftRp = (): boolean =>
  favourGifts(ATHENA).some((tid) => giftVerdict(App.godsplane.athenaFavorInfo, ATHENA, tid, held).ok);

export const athenaChecks = {
  checkAthenaGiftRp,
  /** Athena can be won, or a trial towards it handed in. */
  checkAthenaActRp: (): boolean =>
    isopen(PlaneSwitch.Athena, false) &&
    !App.godsplane.checkGoddessAct(PlaneSwitch.Athena) &&
    (goddessTasks().some((tid) => App.task.checkTaskRp(tid, TaskType.Athena)) || App.godsplane.isCanActAthena()),
};
