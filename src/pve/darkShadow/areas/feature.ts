/*
 * Wires the areas of the dark shadow into the game: the camp frame, two kinds of map, red dots,
 * the road tab, a jump, conditions and result screens. The jump and the function entries lead to
 * the road tab, while openDarkShadowAreaFuc picks the screen of a single area. The outcome of the
 * duel with the king goes back to the server through DarkShadowMsgProxy.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import { addRoadTab } from "@/fairy/road/addRoadTab";
import { RoadSwitch, RoadTab } from "@/fairy/road/protocol";
import { lazyPage } from "@/widgets/kit/Tab";
import { MapOutcome } from "@/world/map/protocol";
import { CampType } from "../../campaign/camps";
import { RobotKind } from "../../campaign/robots";
import { bossScene } from "../../modes/boss/bossMaps";
import { floorOpener } from "../../modes/floors/MapFloorObiter";
import { MapMirrorObiter } from "../../modes/mirror/MapMirrorObiter";
import { mirrorOutcomes } from "../../modes/mirror/mirrorOutcomes";
import { DarkShadowMsgProxy } from "../DarkShadowMsgProxy";
import { MapShadowCampObiter } from "./MapShadowCampObiter";
import {
  AREA_SWITCHES,
  CAMPS_BEFORE,
  KING_SCENE,
  SHADOW_JUMP,
  ShadowArea,
  ShadowCondition,
  ShadowOp,
} from "./protocol";
import { SHADOW_EVENTS, shadowChecks } from "./redPoints";
import { tellCampBefore } from "./tellCampBefore";
import type { DarkShadowCampFrame } from "./views/DarkShadowCampFrame";

type ShadowChecks = typeof shadowChecks;

declare module "@/core/events/GEvent" {
  interface GameEvents {
    HARMONY_PANEL_INFO: [];
    /** The king can be challenged again. */
    HARMONY_RP: [];
  }
}
/**
 * Merging in the type of shadowChecks keeps the declared checks in step with what register adds.
 */
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends ShadowChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** Into an area of the dark shadow's map. */
    openDarkShadowAreaFuc(area: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    DarkShadowCampFrame: DarkShadowCampFrame;
  }
}

function openDarkShadowAreaFuc(area: number): void {
  // Camp areas start at 3, so area 3 is chapter 1 and area 7 is chapter 5.
  const chapter = area - CAMPS_BEFORE;
  // The draw and the boss go straight to their own screens. A camp needs its switch open first;
  // after that it opens if its seal is broken or its chapter is reached, and otherwise a tip names
  // the camp to clear.
  if (area === ShadowArea.Draw) SwitchHelps.openHarmonyDraw(0);
  else if (area === ShadowArea.Boss) SwitchHelps.openHarmonyBoss();
  else if (!isopen(AREA_SWITCHES[area] ?? 0)) return;
  else if (!App.dsa.checkIsActive(area) || App.dsa.isReached(chapter)) {
    void App.ui.open(UIConst.DARKSHADOWCAMP, chapter);
  } else tellCampBefore(chapter);
}

export default defineFeature({
  frames: { [UIConst.DARKSHADOWCAMP]: () => import("./views/DarkShadowCampFrame") },
  maps: {
    [CampType.DarkShadow]: bossScene(MapShadowCampObiter),
    [KING_SCENE]: bossScene(MapMirrorObiter, { clientPvP: true }),
  },
  register() {
    const open = () => SwitchHelps.openFairyRoad(RoadTab.DarkShadow);
    addRedPointChecks(shadowChecks);
    addOpenHelpers({ openDarkShadowAreaFuc });
    // Object keys are strings, so they are turned back into numbers before being compared with
    // ShadowArea.
    for (const area of Object.keys(AREA_SWITCHES).map(Number)) {
      // The boss is left out, so its switch gets no entry to the road tab from this loop.
      if (area !== ShadowArea.Boss) functionEntries.register(AREA_SWITCHES[area] ?? 0, open);
    }
    addJump(SHADOW_JUMP, open, { openType: RoadSwitch.DarkShadow });
    addRoadTab({
      key: RoadTab.DarkShadow,
      name: "shadowBtn",
      label: "dark_shadow",
      page: lazyPage("DarkShadowAreaView", () => import("./views/DarkShadowAreaView")),
      redDot: { check: shadowChecks.checkDarkShadowRP, events: SHADOW_EVENTS },
    });
    // Progress is a number, so the flag counts as 0 or 1.
    addCondition(ShadowCondition.Activated, { progress: () => Number(App.dsa.activeDsa), text: "dsa_23" });
    addCondition(ShadowCondition.Camps, { progress: () => App.dsa.getHmChapterPro(), text: "dsa_camps_cleared" });
    addCondition(ShadowCondition.Fairies, { progress: () => App.ff.getActiveNum(), text: "dsa_fairies" });
    addResultOpener([CampType.DarkShadow], floorOpener("FloorWinFrame"));
    addResultOpener([KING_SCENE], byOutcome("ShikigamiResultWinFrame"));
    mirrorOutcomes.register(RobotKind.DarkShadow, {
      // Report takes 1 for a victory and 2 for a defeat, so the MapOutcome values have to match.
      report: (won) => DarkShadowMsgProxy.reqDarkShadowInfo(ShadowOp.Report, won ? MapOutcome.Win : MapOutcome.Loss),
      serverResult: true,
      showsBars: true,
    });
  },
});
