import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { defineFeature } from "@/core/features/defineFeature";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { BandMode, bandModes } from "../model/bandModes";
import { checkBattleTPackRed } from "./packs";
import type { BattleTeamPackFrame } from "./views/BattleTeamPackFrame";

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks {
    checkBattleTPackRed(): boolean;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamPackFrame: BattleTeamPackFrame;
  }
}

export default defineFeature({
  frames: { BattleTeamPackFrame: () => import("./views/BattleTeamPackFrame") },
  register() {
    addRedPointChecks({ checkBattleTPackRed });
    bandModes.register(BandMode.Packs, {
      label: "band_packs",
      open: () => void App.ui.open("BattleTeamPackFrame"),
      dot: {
        check: checkBattleTPackRed,
        events: [GEvent.GOODPACKAGE_UPDATE, GEvent.GOODS_UPDATE, GEvent.MY_BT_INFO_UPDATE],
      },
    });
  },
});
