/*
 * Plugs the gods' space into the game. The declarations extend shared interfaces with its manager,
 * events, checks, opener and frames, so that other code can use them with types. The definition
 * below supplies the matching values, and register adds what lives in shared registries: red
 * points, openers, links, the condition, battle results and the temple on Olympus.
 */
import { addResultOpener } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { CampType } from "../campaign/camps";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { PlaneSwitch } from "../godsPlane/protocol";
import { bossScene } from "../modes/boss/bossMaps";
import { floorOpener } from "../modes/floors/MapFloorObiter";
import { GodsSpaceManager } from "./GodsSpaceManager";
import { GodsSpaceMsgProxy } from "./GodsSpaceMsgProxy";
import { MapGodsSpaceObiter } from "./MapGodsSpaceObiter";
import { CLEARED_CAMPS, SPACE_JUMP, SpaceArea } from "./protocol";
import { EXPEDITION_EVENTS, spaceChecks } from "./redPoints";
import type { GodsSpaceExpeditionCampFrame } from "./views/GodsSpaceExpeditionCampFrame";
import type { GodsSpaceExpeditionPlayFrame } from "./views/GodsSpaceExpeditionPlayFrame";

type SpaceChecks = typeof spaceChecks;

declare module "@/core/App" {
  // The key has to match the one under models below, where the value comes from.
  interface AppMembers {
    gsm: GodsSpaceManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    GODS_SPACE_EXPEDITION: [];
    GODS_SPACE_DRAW_UPDATE: [];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Taken from the type of spaceChecks, so a check added there is known here without a second
  // list.
  interface RedPointChecks extends SpaceChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openGodsSpaceExpedition(tab?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  // These names have to agree with the keys under frames. The classes are imported as types, which
  // leaves loading the views to the import calls below.
  interface Frames {
    GodsSpaceExpeditionCampFrame: GodsSpaceExpeditionCampFrame;
    GodsSpaceExpeditionPlayFrame: GodsSpaceExpeditionPlayFrame;
  }
}

export default defineFeature({
  // A function, so the manager is not created when this module loads but when models is called.
  models: () => ({ gsm: GodsSpaceManager.instance }),
  proxies: [GodsSpaceMsgProxy],
  frames: {
    GodsSpaceExpeditionCampFrame: () => import("./views/GodsSpaceExpeditionCampFrame"),
    GodsSpaceExpeditionPlayFrame: () => import("./views/GodsSpaceExpeditionPlayFrame"),
  },
  maps: { [CampType.GodsSpace]: bossScene(MapGodsSpaceObiter) },
  register() {
    // Looks the opener up at the moment of the call, so it may be defined before addOpenHelpers
    // registers it. It also drops whatever arguments a caller passes, so no tab is chosen by
    // accident.
    const open = () => SwitchHelps.openGodsSpaceExpedition();
    addRedPointChecks(spaceChecks);
    addOpenHelpers({
      openGodsSpaceExpedition: openHelper({
        screen: "GodsSpaceExpeditionCampFrame",
        switches: [PlaneSwitch.GodsSpace],
        allows: ensureOlympus,
      }),
    });
    // The function entry leads to the plane, whereas the link and the temple below go straight to
    // the camps.
    functionEntries.register(PlaneSwitch.GodsSpace, () => SwitchHelps.openGodsPlaneByType());
    addJump(SPACE_JUMP, open, { openType: PlaneSwitch.GodsSpace });
    addCondition(CLEARED_CAMPS, {
      // Counts cleared camps of the first area, so the condition ignores camps of any area added
      // later.
      progress: () => App.gsm.getFinishCampNum(SpaceArea.First),
      text: "gods_space_cleared",
    });
    addResultOpener([CampType.GodsSpace], floorOpener("FloorWinFrame"));
    olympusModes.register(OlympusMode.Camps, {
      switchId: PlaneSwitch.GodsSpace,
      open,
      redDot: {
        // The temple's point covers the whole first area: output that is due, or a camp with a
        // floor to clear.
        check: () => spaceChecks.checkGodsSpaceExpeditionEntryRed(SpaceArea.First),
        events: EXPEDITION_EVENTS,
      },
    });
  },
});
