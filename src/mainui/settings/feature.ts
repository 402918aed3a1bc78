import { defineFeature } from "@/core/features/defineFeature";
import { UIConst } from "@/core/ui/UIConst";
import type { GameQuaSetPopUI } from "./GameQuaSetPopUI";
import type { GameSetFrame } from "./GameSetFrame";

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
});
