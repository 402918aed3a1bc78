import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { BattleTeamMsgProxy } from "../model/BattleTeamMsgProxy";
import { BandMode, bandModes } from "../model/bandModes";
import { BandOp } from "../model/protocol";
import type { BTeamRecordFrame } from "./views/BTeamRecordFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BTeamRecordFrame: BTeamRecordFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.BTEAM_RECORD]: () => import("./views/BTeamRecordFrame") },
  register() {
    bandModes.register(BandMode.Records, {
      label: "band_records",
      open: () => void App.ui.open(UIConst.BTEAM_RECORD),
      dot: {
        check: () => App.bt.btAchieveListmentList.some(({ taskId = 0 }) => !App.bt.teamInfo.rr?.includes(taskId)),
        events: [GEvent.BT_RECORD_LIST, GEvent.MY_BT_INFO_UPDATE],
      },
      refresh: () => BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Deeds),
    });
  },
});
