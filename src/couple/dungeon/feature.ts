/*
 * Adds the couples' dungeon to the game: its message proxy, its scene with the class that runs it,
 * its popup, its result screen and its door in the couple's frame.
 */
import { addFormulas } from "@/battle/formulas/ComputeFormula";
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { bossScene } from "@/pve/modes/boss/bossMaps";
import { coupleArt } from "../coupleArt";
import { coupleDoors } from "../frame/coupleDoors";
import { CpCopyMsgProxy } from "./CpCopyMsgProxy";
import { MapCpCopyObiter } from "./MapCpCopyObiter";
import { COPY_SCENE } from "./protocol";
import { cpSkipPass } from "./rules";
import type { CpCopyPop } from "./views/CpCopyPop";

declare module "@/core/ui/screens/screenTypes" {
  interface Popups {
    CpCopyPop: CpCopyPop;
  }
}

const isMarried = () => App.cp.cpInfo.isMarried;

export default defineFeature({
  proxies: [CpCopyMsgProxy],
  maps: { [COPY_SCENE]: bossScene(MapCpCopyObiter, { sharedMoves: true, tellsDamage: true }) },
  popups: { CpCopyPop: () => import("./views/CpCopyPop") },
  register() {
    // Makes the same skip rule available among the battle formulas, so both uses stay in step when
    // it changes.
    addFormulas({ cpSkipPass });
    addResultOpener([COPY_SCENE], byOutcome("FloorWinFrame"));
    // The red dot needs a marriage as well as a visit left, and is bound to the events of both.
    // Order 15 lies between the chat door's 10 and the token door's 20.
    coupleDoors.register("copyBtn", {
      label: "cp_cam",
      picture: coupleArt("dungeon"),
      side: "right",
      order: 15,
      shown: isMarried,
      open: () => void App.ui.showPopup("CpCopyPop"),
      redDot: { check: () => isMarried() && App.cp.cpCopyCount > 0, events: ["CP_COPY_FREQUENCY", "CP_CPINFO"] },
    });
  },
});
