/*
 * Registers the settings window and the quality popup, and makes the settings reachable through a
 * jump. The views are imported here as types only, so their code is loaded by the dynamic imports
 * and not with this module.
 */
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { UIConst } from "@/core/ui/UIConst";
import type { GameQuaSetPopUI } from "./GameQuaSetPopUI";
import type { GameSetFrame } from "./GameSetFrame";
import { SETTINGS_JUMP } from "./protocol";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    GameSetFrame: GameSetFrame;
  }
  interface Popups {
    GameQuaSetPopUI: GameQuaSetPopUI;
  }
}

export default defineFeature({
  frames: { [UIConst.GAMESET]: () => import("./GameSetFrame") },
  popups: { GameQuaSetPopUI: () => import("./GameQuaSetPopUI") },
  register() {
    addJump(SETTINGS_JUMP, () => App.ui.open(UIConst.GAMESET));
  },
});
