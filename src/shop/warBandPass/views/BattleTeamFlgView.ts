import { GEvent } from "@/core/events/GEvent";
import { RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { TaskType } from "@/guide/task/protocol";
import { passBanner } from "@/shop/passes/passArt";
import { PassType } from "@/shop/passes/rules";
import { PassTaskView } from "@/shop/passes/views/PassTaskView";
import { PassView } from "@/shop/passes/views/PassView";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { hasPassTask, WarBandPassPart } from "../redPoints";

/** The track of the war band's pass, and the tasks that advance it. */
export class BattleTeamFlgView extends SubTabView {
  constructor() {
    super("BattleTeamFlgView", [
      {
        key: WarBandPassPart.Track,
        label: "flg_106",
        name: "passTrack",
        page: () => new PassView(PassType.WarBand),
        redDot: { check: () => RedPointUtils.checkFLGRewardEnterRed(PassType.WarBand), events: [GEvent.FU_LI_GUAN] },
      },
      {
        key: WarBandPassPart.Tasks,
        label: "flg_93",
        name: "passTasks",
        page: () => new PassTaskView(TaskType.WarBandPass, passBanner(PassType.WarBand)),
        redDot: { check: hasPassTask, events: [GEvent.BT_FLG_TASK] },
      },
    ]);
  }
}
