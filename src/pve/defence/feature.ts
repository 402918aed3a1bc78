/*
 * Plugs the defence into the app. The exported definition names its model, message proxy, screens
 * and map, and `register` ties it to red points, results, links, conditions and the Olympus modes.
 * The module declarations add the matching types, so other code can use `App.towerDefend`, the
 * events and the popups by name. Views and the map controller are imported only as types here and
 * loaded by dynamic import when they are asked for.
 */
import { addResultOpener, byOutcome } from "@/battle/results/resultOpeners";
import { SKILL_BARS } from "@/battle/skills/bar/skillBars";
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { addCondition } from "@/core/conditions/addCondition";
import { defineFeature } from "@/core/features/defineFeature";
import { addJump } from "@/core/links/addJump";
import { addRedPointChecks } from "@/core/redpoint/RedPointUtils";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers, functionEntries, SwitchHelps } from "@/core/switches/SwitchHelps";
import { isopen } from "@/core/switches/switchTests";
import { UIConst } from "@/core/ui/UIConst";
import type { XY } from "@/core/utils/GMath";
import { BarType } from "@/mainui/BarType";
import { CampType } from "../campaign/camps";
import { ensureOlympus } from "../godsPlane/ensureOlympus";
import { OlympusMode, olympusModes } from "../godsPlane/olympusModes";
import { PlaneSwitch } from "../godsPlane/protocol";
import { DefenceMsgProxy } from "./DefenceMsgProxy";
import { DEFENCE_CONDITION, DEFENCE_JUMP } from "./protocol";
import { DEFENCE_EVENTS, defenceChecks } from "./redPoints";
import { TowerDefenceManager } from "./TowerDefenceManager";
import type { AthenaDefendFrame } from "./views/AthenaDefendFrame";
import type { AthenaDefendGiftPop } from "./views/AthenaDefendGiftPop";
import type { AthenaDefendLoseFrame } from "./views/AthenaDefendLoseFrame";
import type { AthenaDefendWinFrame2 } from "./views/AthenaDefendWinFrame2";

/**
 * Derived from the object itself, so a check added there is known to `RedPointChecks` without
 * being listed twice.
 */
type DefenceChecks = typeof defenceChecks;

declare module "@/core/App" {
  interface AppMembers {
    /**
     * Declares the type only; the instance comes from `models` below, and the two names must
     * match.
     */
    towerDefend: TowerDefenceManager;
  }
}
declare module "@/core/events/GEvent" {
  interface GameEvents {
    /** What a run has yielded, or the highest waves, have changed. */
    ATHENA_DEFEND_INFO: [];
    /** A wave is about to come. */
    ATHENA_DEFEND_WAVE: [];
    UPDATE_ATHENA_HP: [];
    /** Athena has fallen, or the time is up. */
    ATHENA_DEFEND_GAMEOVER: [];
    /** The last monster of a wave has fallen at this point of the stage. */
    ATHENA_DEFEND_FLY_POINT: [point: XY, hasBoss: boolean];
  }
}
declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends DefenceChecks {}
}
declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openAthenaDefendFrame(): void;
  }
}
declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    AthenaDefendFrame: AthenaDefendFrame;
  }
  interface Popups {
    AthenaDefendGiftPop: AthenaDefendGiftPop;
    AthenaDefendWinFrame2: AthenaDefendWinFrame2;
    AthenaDefendLoseFrame: AthenaDefendLoseFrame;
  }
}

/** The whole screen belongs to the defence; its own panel has the way out. */
const ALL_BARS = Object.values(BarType).reduce<number>((bits, bit) => bits | bit, SKILL_BARS);

/**
 * Tells the player by a tip when the saints are missing, so it suits an attempt to open the screen
 * and not a silent test.
 */
function ensureSaints(): boolean {
  const hasSaints = App.godsplane.zodiacActive();
  if (!hasSaints) showTip("athenadf_9");
  return hasSaints;
}

/**
 * Picks the class out of its module, which is fetched at the first call.
 */
const loadDefenceMap = async () => (await import("./MapAthenaDefendObiter")).MapAthenaDefendObiter;

export default defineFeature({
  models: () => ({ towerDefend: TowerDefenceManager.instance }),
  proxies: [DefenceMsgProxy],
  frames: { [UIConst.ATHENA_DEFEND]: () => import("./views/AthenaDefendFrame") },
  popups: {
    AthenaDefendGiftPop: () => import("./views/AthenaDefendGiftPop"),
    AthenaDefendWinFrame2: () => import("./views/AthenaDefendWinFrame2"),
    AthenaDefendLoseFrame: () => import("./views/AthenaDefendLoseFrame"),
  },
  maps: { [CampType.AthenaDefence]: { loadController: loadDefenceMap, stand: true, hiddenBars: ALL_BARS } },
  register() {
    addRedPointChecks(defenceChecks);
    // The victory popup comes first, the one for a loss second. `showResult` in the map controller
    // reaches them through the same camp type.
    addResultOpener([CampType.AthenaDefence], byOutcome("AthenaDefendWinFrame2", "AthenaDefendLoseFrame"));
    addOpenHelpers({
      openAthenaDefendFrame: openHelper({
        screen: UIConst.ATHENA_DEFEND,
        switches: [PlaneSwitch.AthenaDefend],
        // The order matters: if Olympus is refused, the saints are not checked and their tip does
        // not appear on top.
        allows: () => ensureOlympus() && ensureSaints(),
      }),
    });
    // This entry leads to the gods' plane, whereas the link below goes straight to the defence.
    functionEntries.register(PlaneSwitch.AthenaDefend, () => SwitchHelps.openGodsPlaneByType());
    addJump(DEFENCE_JUMP, () => SwitchHelps.openAthenaDefendFrame(), {
      openType: PlaneSwitch.AthenaDefend,
      page: UIConst.ATHENA_DEFEND,
    });
    addCondition(DEFENCE_CONDITION, {
      progress(index, row) {
        // An explicit index wins over the row's `sonType`; both count difficulties from 1. If
        // neither is given, the number is NaN, no camp is found and the progress is 0.
        const camp = App.towerDefend.getCampTempByIndex(Number(index ?? row?.sonType));
        return camp ? App.towerDefend.getHighestFloor(camp.mapid) : 0;
      },
    });
    olympusModes.register(OlympusMode.Defence, {
      switchId: PlaneSwitch.AthenaDefend,
      // Goes through the helper registered above, so the same switch and saint checks apply here.
      open: () => SwitchHelps.openAthenaDefendFrame(),
      // Asks `zodiacActive` directly, because `ensureSaints` would show a tip each time the state
      // is merely read.
      closed: () => !isopen(PlaneSwitch.AthenaDefend, false) || !App.godsplane.zodiacActive(),
      redDot: { check: defenceChecks.checkAthenaDefendRp, events: DEFENCE_EVENTS },
    });
  },
});
