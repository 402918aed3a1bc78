/*
 * Registers the window of the band's records as a frame and as an entry among the band's modes,
 * where `recordsDot` marks boxes still to be opened.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { BattleTeamMsgProxy } from "../model/BattleTeamMsgProxy";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens } from "../model/bandScreens";
import { BandOp } from "../model/protocol";
import { recordsDot } from "./redPoints";
import type { BTeamRecordFrame } from "./views/BTeamRecordFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BTeamRecordFrame: BTeamRecordFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.BTEAM_RECORD]: () => import("./views/BTeamRecordFrame") },
  register() {
    bandScreens.add(UIConst.BTEAM_RECORD);
    bandModes.register(BandMode.Records, {
      label: "band_records",
      open: () => void App.ui.open(UIConst.BTEAM_RECORD),
      dot: recordsDot,
      // The dot depends on the deeds and not on the news, so only the deeds are asked for, without
      // opening the window.
      refresh: () => BattleTeamMsgProxy.reqBattleTeamInfo(BandOp.Deeds),
    });
  },
});
