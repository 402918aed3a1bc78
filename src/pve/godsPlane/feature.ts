/*
 * Plugs the gods' plane into the rest of the app. The declarations merge its model, events,
 * checks, helper and screens into shared interfaces, so that other code can use them with types.
 * `register` then hands over the matching behaviour: red points, ways in, the road tab, growth and
 * condition lookups, and one mode of Olympus. Nearly all of these are callbacks that read
 * `App.godsplane` when asked, so their answers follow the model's current state.
 */
import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { App } from "@/core/App";
import { addCondition } from "@/core/conditions/addCondition";
import type { EventName } from "@/core/events/DispatcherManager";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks, RedPointUtils } from "@/core/redpoint/RedPointUtils";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { Language } from "@/core/text/Language";
import { addRoadTab } from "@/fairy/road/addRoadTab";
import { RoadTab } from "@/fairy/road/protocol";
import { TabButton } from "@/widgets/frame/TabButton";
import { lazyPage } from "@/widgets/kit/Tab";
import { ensureOlympus } from "./ensureOlympus";
import { GodsPlaneManager } from "./GodsPlaneManager";
import { GodsPlaneMsgProxy } from "./GodsPlaneMsgProxy";
import { OlympusMode, olympusModes } from "./olympusModes";
import { PLANE_JUMP, PlaneArea, PlaneCondition, PlaneSwitch, PlaneTrack } from "./protocol";
import { planeChecks, planeEvents } from "./redPoints";
import type { GodsPlaneFrame } from "./views/GodsPlaneFrame";
import type { GodsPlanePRFrame } from "./views/GodsPlanePRFrame";
import type { GodsPlaneTaskPop } from "./views/GodsPlaneTaskPop";
import type { OlympusFrame } from "./views/OlympusFrame";

type PlaneChecks = typeof planeChecks;

declare module "@/core/App" {
  interface AppMembers {
    godsplane: GodsPlaneManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /**
     * The empty tuples mean that these events carry no data: a listener has to read the new state
     * for itself.
     */
    GODSPLANE_ACT_INFO: [];
    PLANES_ACHV: [];
    ATHENAACTINFO: [];
    ATHENAFAVORINFO: [];
    ATHENAWEAPON_INFO: [];
    GOLDCLOTHES_INFO: [];
    STARSIGN_INFO: [];
    ZODIAC_UPDATE: [];
    MINOTAOS_MAZE_UPDATE: [];
    /** The temple of a mode has been tapped. */
    OLYMPUS_BTN_CLICK: [mode: number];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  // Takes its members from `planeChecks`, so a check added to that object is typed here without
  // another edit.
  interface RedPointChecks extends PlaneChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    /** The frame of an area; without one, that of Olympus. */
    openGodsPlaneByType(area?: number): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    OlympusFrame: OlympusFrame;
    GodsPlaneFrame: GodsPlaneFrame;
    GodsPlanePRFrame: GodsPlanePRFrame;
  }
  interface Popups {
    GodsPlaneTaskPop: GodsPlaneTaskPop;
  }
}

const PHANTOM_EVENTS: readonly EventName[] = ["PHANTOM_XIAN_STAR", "TASK_BATTLE_UPDATE", "GOODS_UPDATE"];

/**
 * Only a missing area falls back to Olympus (1). Area 3, for example, goes to `GodsPlanePRFrame`
 * with 3 as its argument; the switch and `ensureOlympus` are consulted for area 1 alone.
 */
function openGodsPlaneByType(area: number = PlaneArea.Olympus): void {
  if (area !== PlaneArea.Olympus) App.ui.open("GodsPlanePRFrame", area);
  else if (!isopen(PlaneSwitch.Plane)) return;
  else if (ensureOlympus()) App.ui.open("OlympusFrame");
}

/** The map or, until the plane is activated, what leads to it. */
function openPlane(): void {
  if (!isopen(PlaneSwitch.Plane)) return;
  // Serves both the function entry and the jump, so the two lead to the same place. The road tab
  // opened before activation is the one registered below.
  if (App.godsplane.isAct()) App.ui.open("GodsPlaneFrame");
  else SwitchHelps.openFairyRoad(RoadTab.GodsPlane);
}

/** A tap on the tab leads on to the area that the player was in last. */
function tabButton(): TabButton {
  const button = new TabButton().set({ label: Language.getString("gods_plane") });
  button.on("tap", () => {
    const { openDefaultIndex } = App.godsplane;
    // Read at the tap, not when the button is built. An index of 0 opens nothing further, 1 leads
    // to Olympus and 2 to `GodsPlanePRFrame`.
    if (openDefaultIndex > 0) SwitchHelps.openGodsPlaneByType(openDefaultIndex);
  });
  return button;
}

export default defineFeature({
  models: () => ({ godsplane: GodsPlaneManager.instance }),
  proxies: [GodsPlaneMsgProxy],
  frames: {
    // Views load on demand through these imports. The imports of the same views at the top are
    // type-only and must stay so, or the views would load together with this module.
    OlympusFrame: () => import("./views/OlympusFrame"),
    GodsPlaneFrame: () => import("./views/GodsPlaneFrame"),
    GodsPlanePRFrame: () => import("./views/GodsPlanePRFrame"),
  },
  popups: { GodsPlaneTaskPop: () => import("./views/GodsPlaneTaskPop") },
  register() {
    addRedPointChecks(planeChecks);
    addOpenHelpers({ openGodsPlaneByType });
    functionEntries.register(PlaneSwitch.Plane, openPlane);
    addJump(PLANE_JUMP, openPlane, { openType: PlaneSwitch.Plane });
    addRoadTab({
      key: RoadTab.GodsPlane,
      name: "godsplaneBtn",
      label: "gods_plane",
      button: tabButton,
      page: lazyPage("GodsplaneMainView", () => import("./views/GodsplaneMainView")),
      redDot: {
        check: planeChecks.checkGodsplaneRp,
        // A getter, because `planeEvents` collects the events of the modes registered so far. A
        // plain value would be computed here, before `PhantomSpace` is registered below, and would
        // lack its events.
        get events() {
          return planeEvents();
        },
      },
      // `checkGodsplaneRp` starts with the same test, so a hidden tab has no dot either.
      shown: () => App.godsplane.isCanShow(),
    });
    addGrowthOwner(PlaneTrack.ClothesPart, { star: (part) => App.godsplane.getGoldClothesPartGrade(part) });
    addGrowthOwner(PlaneTrack.StarSign, { star: (sign) => App.godsplane.getStarSignStepByStype(sign) });
    addGrowthOwner(PlaneTrack.Zodiac, { star: (sign) => App.godsplane.getZodiacGrade(sign) });
    // Counts the finished trials stored under function 556; with no entry yet the progress is 0.
    addCondition(PlaneCondition.Trials, { progress: () => App.godsplane.panel_info.tfm[PlaneSwitch.Plane] ?? 0 });
    // Progress is a number, so an activated plane counts as 1 and any other as 0.
    addCondition(PlaneCondition.Activated, { progress: () => Number(App.godsplane.isAct()) });
    addCondition(PlaneCondition.Areas, { progress: () => App.godsplane.panel_info.as });
    addCondition(PlaneCondition.WeaponPart, {
      progress: (part) => App.godsplane.getAthenaWeaponPartGrade(Number(part)),
    });
    // Without a `closed` test, `canUnveil` falls back on whether function 565 is open. The dot
    // below also feeds `checkOlympusRp`, and through it the dot of the road tab.
    olympusModes.register(OlympusMode.PhantomSpace, {
      switchId: PlaneSwitch.PhantomSpace,
      open: () => SwitchHelps.openPhantomGodsSpace(),
      redDot: { check: () => RedPointUtils.checkPhdGodsSpaceRp(), events: PHANTOM_EVENTS },
    });
  },
});
