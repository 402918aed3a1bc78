import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import { drawPages } from "@/draw/shared/drawPages";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens } from "../model/bandScreens";
import { BAND_LUCK } from "./protocol";
import { vaultDot } from "./redPoints";
import type { BattleTeamDrawFrame } from "./views/BattleTeamDrawFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    BattleTeamDrawFrame: BattleTeamDrawFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.BATTLE_TEAM_DRAW]: () => import("./views/BattleTeamDrawFrame") },
  register() {
    bandScreens.add(UIConst.BATTLE_TEAM_DRAW);
    const open = () => void App.ui.open(UIConst.BATTLE_TEAM_DRAW);
    drawPages.register(BAND_LUCK, open);
    bandModes.register(BandMode.Draw, { label: "band_draw", open, dot: vaultDot });
  },
});
