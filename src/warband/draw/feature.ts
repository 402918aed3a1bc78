/*
 * Makes the band's draw reachable from several places through one shared `open`: the draw pages
 * under `BAND_LUCK`, the jump `VAULT_JUMP` and the band's list of modes. The frame is loaded by a
 * dynamic import, and its type-only import adds nothing at run time.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { UIConst } from "@/core/ui/UIConst";
import { drawPages } from "@/draw/shared/drawPages";
import { BandMode, bandModes } from "../model/bandModes";
import { bandScreens, isInBand } from "../model/bandScreens";
import { BandSwitch } from "../model/rules";
import { BAND_LUCK, VAULT_JUMP } from "./protocol";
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
    // Outside a band `isInBand()` is false and `open` isn't called, so the jump does nothing.
    addJump(VAULT_JUMP, () => isInBand() && open(), { openType: BandSwitch.Band });
    bandModes.register(BandMode.Draw, { label: "band_draw", open, dot: vaultDot });
  },
});
