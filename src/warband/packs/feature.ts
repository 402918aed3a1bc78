/*
 * Registers the window of the band's packs with the app: as a frame, a named red-point check, a
 * link and an entry among the band's modes. The link and the mode share one `open`, and the named
 * check and `packsDot` share one test, so neither pair can drift apart.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens, isInBand } from "../model/bandScreens";
import { BAND_PACKS_JUMP, BandSwitch } from "../model/rules";
import { checkBattleTPackRed, packsDot } from "./packs";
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
    bandScreens.add("BattleTeamPackFrame");
    // Outside a band the `&&` stops here, so neither the link nor the mode entry opens the window.
    const open = () => isInBand() && void App.ui.open("BattleTeamPackFrame");
    addRedPointChecks({ checkBattleTPackRed });
    addJump(BAND_PACKS_JUMP, open, { openType: BandSwitch.Packs });
    bandModes.register(BandMode.Packs, {
      label: "band_packs",
      open,
      dot: packsDot,
    });
  },
});
