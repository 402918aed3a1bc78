/*
 * Joins a pass's track and its tasks as two tabs, each with its own red dot and events. The pages
 * are given as functions, so this constructor builds neither view.
 */
import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { passBanner } from "../passArt";
import { hasPassTask, PassPart } from "../passParts";
import { PassTaskView } from "./PassTaskView";
import { PassView } from "./PassView";

/** The track of a pass, and the tasks that advance it. */
export class TaskedPassView extends SubTabView {
  /**
   * The two types are separate keys: passType picks the track and the banner of both pages,
   * taskType only the tasks.
   */
  constructor(id: string, passType: number, taskType: number) {
    super(id, [
      {
        key: PassPart.Track,
        label: "flg_106",
        name: "passTrack",
        page: () => new PassView(passType),
        redDot: { check: () => RedPointUtils.checkFLGRewardEnterRed(passType), events: [GEvent.FU_LI_GUAN] },
      },
      {
        key: PassPart.Tasks,
        label: "flg_93",
        name: "passTasks",
        page: () => new PassTaskView(taskType, passBanner(passType)),
        redDot: { check: () => hasPassTask(taskType), events: [GEvent.TASK_UPDATE] },
      },
    ]);
  }
}
