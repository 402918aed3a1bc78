import { App } from "@/core/App";
import type { RedDot } from "@/core/redpoint/RedDot";

/** A deed of the band has a box that the player has not opened. */
export const recordsDot: RedDot = {
  check: () => App.bt.btAchieveListmentList.some(({ taskId = 0 }) => !App.bt.teamInfo.rr?.includes(taskId)),
  events: ["BT_RECORD_LIST", "MY_BT_INFO_UPDATE"],
};
