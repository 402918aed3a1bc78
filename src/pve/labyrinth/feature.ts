/*
 * Registers the labyrinth with the systems that lead to it or serve it: its screen, map
 * controller, red point checks, result screen, rank mode, links and its place among the Olympus
 * modes. The declarations extend shared interfaces for the type checker, and register supplies the
 * matching values at run time, so the two halves must be changed together. The jump and the
 * Olympus mode both open the screen through the same helper.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import { FIGHT_MAP_BARS } from "@/mainui/BarType";
import { RankType } from "@/social/ranks/RankType";
import { addRankMode } from "@/social/ranks/rankModes";
import { CampType } from "../campaign/camps";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { PlaneSwitch } from "../godsPlane/protocol";
import { MapMinoTaosMazeObiter } from "./MapMinoTaosMazeObiter";
import { LABYRINTH_JUMP } from "./protocol";
import { labyrinthChecks, labyrinthDot } from "./redPoints";
import type { MinoTaosMazeFrame } from "./views/MinoTaosMazeFrame";

type LabyrinthChecks = typeof labyrinthChecks;

/**
 * Takes its members from the type of labyrinthChecks, so a check added to that object is typed
 * here without a second list.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends LabyrinthChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openMinoTaosMaze(): void;
  }
}
/**
 * The frame is imported as a type, which vanishes at run time; a value import would load it with
 * this module and defeat the dynamic import below.
 */
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    MinoTaosMazeFrame: MinoTaosMazeFrame;
  }
}

export default defineFeature({
  frames: { [UIConst.MINOTAOS_MAZE]: () => import("./views/MinoTaosMazeFrame") },
  maps: { [CampType.Maze]: { controller: MapMinoTaosMazeObiter, huituRebirth: true, hiddenBars: FIGHT_MAP_BARS } },
  register() {
    addRedPointChecks(labyrinthChecks);
    addResultOpener([CampType.Maze], byOutcome("StarOceanWinFrame"));
    addRankMode(RankType.MAZE_RANK, { title: "labyrinth", power: "11", score: "tower_floor" });
    addOpenHelpers({
      openMinoTaosMaze: openHelper({
        screen: UIConst.MINOTAOS_MAZE,
        switches: [PlaneSwitch.Labyrinth],
        allows: ensureOlympus,
      }),
    });
    functionEntries.register(PlaneSwitch.Labyrinth, () => SwitchHelps.openGodsPlaneByType());
    addJump(LABYRINTH_JUMP, () => SwitchHelps.openMinoTaosMaze(), {
      openType: PlaneSwitch.Labyrinth,
      page: UIConst.MINOTAOS_MAZE,
    });
    olympusModes.register(OlympusMode.Labyrinth, {
      switchId: PlaneSwitch.Labyrinth,
      // Wrapped in a function, so the helper is looked up when the mode is opened, not while
      // registering.
      open: () => SwitchHelps.openMinoTaosMaze(),
      redDot: labyrinthDot,
    });
  },
});
